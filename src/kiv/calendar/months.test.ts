/*
 * Checks the calendar's arithmetic without drawing anything: how taps build a period, how months
 * are laid out in weeks and pixels, and how days map to moments in a zone. Days are plain numbers
 * throughout, so expectations can be read directly as dates.
 */
import { setDefaultTimeZone } from '@platform/date';
import { dayOf, monthOf, monthsBetween, monthsFrom, startOf, tapDay, type Day, type Period } from './months';

describe('calendar', () => {
  // The default zone outlives a test, so it is reset for the next one.
  afterEach(() => setDefaultTimeZone(undefined));

  it.each<[Period, Day, Period]>([
    [{}, 20240305, { from: 20240305 }],
    [{ from: 20240305 }, 20240309, { from: 20240305, to: 20240309 }],
    [{ from: 20240305 }, 20240228, { from: 20240228, to: 20240305 }],
    [{ from: 20240305 }, 20240305, { from: 20240305, to: 20240305 }],
    [{ from: 20240305, to: 20240309 }, 20240307, { from: 20240307 }],
  ])('%j becomes by a tap on %i %j', (period, day, expected) => {
    expect(tapDay(period, day)).toEqual(expected);
  });

  it('lays months out by weeks from Monday', () => {
    // Starts in December so that the numbering has to cross a year.
    const months = monthsFrom(monthOf(20231231), 3);
    expect(months.map(({ title, blanks, days }) => [title, blanks, days.length, days.at(-1)])).toEqual([
      ['2023年12月', 4, 31, 20231231],
      ['2024年1月', 0, 31, 20240131],
      ['2024年2月', 3, 29, 20240229],
    ]);
    const [december, january] = months;
    expect(january.top).toBe(december.height);
    // Edges that merely touch don't count: December ends where the view starts, and February
    // starts where it ends.
    expect(monthsBetween(months, january.top, january.top + january.height)).toEqual({ first: 1, last: 1 });
    expect(monthsBetween(months, january.top - 1, 1e6)).toEqual({ first: 0, last: 2 });
  });

  it.each([
    [undefined, '2024-02-29T00:00:00'],
    ['Asia/Shanghai', '2024-02-28T16:00:00.000Z'],
    ['Pacific/Auckland', '2024-02-28T11:00:00.000Z'],
    ['America/New_York', '2024-02-29T05:00:00.000Z'],
  ])("a day is the one of the tenant's zone %s", (zone, start) => {
    setDefaultTimeZone(zone);
    const date = startOf(20240229);
    // The first row's text has no offset, so both sides use the machine's zone.
    expect(date.toISOString()).toBe(new Date(start).toISOString());
    const moments = [date, date.endOf('day'), date.subtract(1, 'ms')];
    expect(moments.map(dayOf)).toEqual([20240229, 20240229, 20240228]);
  });
});
