import { inZone, type Dayjs } from '@platform/date';

export type Time = Dayjs | Date | string | number;

/** A time on the user's clock; nothing for none. */
export function formatTime(time: Time | null | undefined, format = 'YYYY-MM-DD HH:mm:ss'): string {
  return time ? inZone(time).format(format) : '';
}

/** A time within a text, of which no line ends between year, month and day. */
export function timeInText(time: Time | null | undefined, format?: string): string {
  return formatTime(time, format).replaceAll('-', '-\u2060');
}

/** Who did it and when: "王小明 / 2026-12-30 09:12:44". */
export function personAndTime(person: string | null | undefined, time: Time | null | undefined): string {
  return [person, timeInText(time)].filter(Boolean).join(' / ');
}
