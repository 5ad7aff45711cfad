import { AppConstants } from '@core/constants';
import { now, type Dayjs } from '@platform/date';

/** How far back a period goes while the user has picked none. */
export interface Span {
  days?: number;
  months?: number;
}
export type Period<N extends string> = Record<`${N}From` | `${N}To`, Dayjs>;

/**
 * The period "…From", "…To" that a query asks for: the one that the user picked, else the last days or months to the end
 * of today. It is computed at each query, because a list lives for days and today's records must be in it.
 */
export function periodOf<N extends string>(record: object, name: N, span: Span): Period<N> {
  const { days = AppConstants.query?.defaultDays ?? 0, months } = span;
  const { [name + 'From']: from, [name + 'To']: to } = record as Record<string, Dayjs | undefined>;
  const start = months === undefined ? now().subtract(days, 'day') : now().subtract(months, 'month');
  const isPicked = from && to;
  return {
    [name + 'From']: isPicked ? from : start.startOf('day'),
    [name + 'To']: isPicked ? to : now().endOf('day'),
  } as Period<N>;
}
