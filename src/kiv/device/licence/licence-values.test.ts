/*
 * Checks how recognised words become form values: texts keep their blanks, blank ones are left
 * out, and a day counts only when it is complete and exists in the calendar.
 */
import { setDefaultTimeZone, type Dayjs } from '@platform/date';
import { licenceValues } from './licence-values';

describe('what a licence says', () => {
  const fields = { texts: { 姓名: 'driverName', 住址: 'address' }, days: { 出生日期: 'dateOfBirth' } };
  const dayOf = (words: string) => {
    const { dateOfBirth } = licenceValues({ 出生日期: { words } }, fields);
    return (dateOfBirth as Dayjs | undefined)?.toJSON();
  };
  // The expected instants hang on this zone: midnight of 12 June 1985 in Shanghai is 16:00 UTC on
  // 11 June.
  beforeEach(() => setDefaultTimeZone('Asia/Shanghai'));
  afterEach(() => setDefaultTimeZone(undefined));

  it('is entered as it stands; what the picture does not show changes nothing', () => {
    const words = { 姓名: { words: ' 李建国' }, 住址: { words: ' ' }, 民族: { words: '汉' } };
    expect(licenceValues(words, fields)).toEqual({ driverName: ' 李建国' });
  });

  it.each([
    ['19850612', '1985-06-11T16:00:00.000Z'],
    ['1985-06-12', '1985-06-11T16:00:00.000Z'],
    ['20240229', '2024-02-28T16:00:00.000Z'],
    ['20230229', undefined],
    ['20191345', undefined],
    ['6', undefined],
    ['2019', undefined],
    ['长期', undefined],
    ['', undefined],
  ])('the day "%s" is %s', (text, day) => expect(dayOf(text)).toBe(day));
});
