/*
 * Checks dueDate with the default zone set to Asia/Shanghai, so the expected days don't depend on
 * the machine: 17:00 UTC is already 01:00 of the next day there.
 */
import { readDate, setDefaultTimeZone } from '@platform/date';
import { dueDate } from './due-date';

describe('dueDate', () => {
  afterEach(() => setDefaultTimeZone(undefined));

  it.each([
    ['2026-03-30T04:00:00Z', 5, '2026-04-04'],
    ['2026-03-30T17:00:00Z', 0, '2026-03-31'], // past midnight at the branch
    [undefined, 5, ''],
    ['2026-03-30T04:00:00Z', null, ''],
  ])('of an invoice from %s with %s days is %s', (time, days, expected) => {
    setDefaultTimeZone('Asia/Shanghai');
    expect(dueDate(time ? readDate(time) : undefined, days)).toBe(expected);
  });
});
