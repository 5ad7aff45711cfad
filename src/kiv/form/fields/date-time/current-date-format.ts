import type { Dayjs } from '@platform/date';

/** The wall-clock time in a pattern of "yyyy", "mm", "dd", "HH", "MM" (minutes) and "ss"; nothing without a date. */
export function currentDateFormat(date: Dayjs | undefined, format = 'yyyy-mm-dd HH:MM'): string {
  if (!date) return '';
  const parts = { yyyy: 'YYYY', mm: 'MM', dd: 'DD', HH: 'HH', MM: 'mm', ss: 'ss' };
  return Object.entries(parts).reduce((text, [part, pattern]) => text.replace(part, date.format(pattern)), format);
}
