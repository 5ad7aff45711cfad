import { fromWallClock, inZone, readDate, type Dayjs } from '@platform/date';

/** In pixels: the place of every month is known before its days are drawn. */
export const TITLE_HEIGHT = 44;
export const WEEK_HEIGHT = 48;

/** A day as a number that sorts, such as 20240229. */
export type Day = number;
export interface Period {
  from?: Day;
  to?: Day;
}
interface Month {
  /** Months since the year 0. */
  number: number;
  title: string;
  /** Cells before the first day. */
  blanks: number;
  days: Day[];
  top: number;
  height: number;
}

/** The day that the moment has in the tenant's zone. */
export function dayOf(moment: Dayjs | Date | string): Day {
  const date = inZone(moment);
  return date.year() * 10000 + (date.month() + 1) * 100 + date.date();
}

export function startOf(day: Day): Dayjs {
  return fromWallClock(String(day).replace(/(..)(..)$/, '-$1-$2'));
}

export function monthOf(day: Day): number {
  return Math.floor(day / 10000) * 12 + (Math.floor(day / 100) % 100) - 1;
}

/** The months from `first` on, one under the other; weeks start on Monday. */
export function monthsFrom(first: number, count: number, top = 0): Month[] {
  return Array.from({ length: count }, (_, index) => {
    const number = first + index;
    const [year, month] = [Math.floor(number / 12), (number % 12) + 1];
    const firstDay = readDate(`${year}-${month}`);
    const blanks = (firstDay.day() + 6) % 7;
    const days = Array.from({ length: firstDay.daysInMonth() }, (_, day) => year * 10000 + month * 100 + day + 1);
    const height = TITLE_HEIGHT + Math.ceil((blanks + days.length) / 7) * WEEK_HEIGHT;
    top += height;
    return { number, title: `${year}年${month}月`, blanks, days, top: top - height, height };
  });
}

/** The first and the last month that have a part between these heights. */
export function monthsBetween(months: Month[], top: number, bottom: number): { first: number; last: number } {
  const first = months.findIndex((month) => month.top + month.height > top);
  const after = months.findIndex((month) => month.top >= bottom);
  return { first, last: (after < 0 ? months.length : after) - 1 };
}

/** A tap starts a period, and the next one completes it, whichever day is the earlier. */
export function tapDay({ from, to }: Period, day: Day): Period {
  if (from === undefined || to !== undefined) return { from: day };
  return { from: Math.min(from, day), to: Math.max(from, day) };
}
