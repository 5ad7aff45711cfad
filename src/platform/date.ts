import dayjs, { type Dayjs } from 'dayjs/esm';
import timezone from 'dayjs/esm/plugin/timezone';
import utc from 'dayjs/esm/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);

export type { Dayjs };

/** The tenant's time zone, when the server keeps its times in UTC; otherwise the phone's own zone holds. */
let zone: string | undefined;

export function setDefaultTimeZone(name: string | undefined): void {
  zone = name;
}

export function setDateLocale(name: string): void {
  dayjs.locale(name);
}

export function isDate(value: unknown): value is Dayjs {
  return dayjs.isDayjs(value);
}

/** An instant, read without moving it into the tenant's zone: that costs twenty times as much and only display needs it. */
export function readDate(value: string | number | Date | Dayjs): Dayjs {
  return dayjs(value);
}

/** The same instant with the wall-clock time that the user expects to see. */
export function inZone(value: string | number | Date | Dayjs): Dayjs {
  return zone ? dayjs(value).tz(zone) : dayjs(value);
}

/** The instant at which the user's clock shows this time ("2019-07-27T16:24"). */
export function fromWallClock(time: string): Dayjs {
  return zone ? dayjs.tz(time, zone) : dayjs(time);
}

export function now(): Dayjs {
  return inZone(new Date());
}
