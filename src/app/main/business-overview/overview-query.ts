import { dateTime, flag, record, text, type Field } from '@api/core/record';
import { now, type Dayjs } from '@platform/date';

export type OverviewPeriod = 'day' | 'yesterday' | 'week' | 'month' | 'custom';

/** What the overview tells of: a period, and the start station's or the end station's side of the business. */
export class OverviewQuery extends record({
  queryTimeRange: text as Field<OverviewPeriod>,
  esQuery: flag,
  /** The user's own period. */
  customFrom: dateTime,
  customTo: dateTime,
}) {}

/** The first and the last moment of a period. Until the user has picked one of their own, that is the month. */
export function boundsOf(
  period: OverviewPeriod = 'day',
  { customFrom, customTo }: Partial<OverviewQuery> = {},
): [Dayjs, Dayjs] {
  if (period === 'custom' && customFrom && customTo) return [customFrom, customTo];
  const today = now();
  const monday = today.subtract((today.day() + 6) % 7, 'day');
  const yesterday = today.subtract(1, 'day');
  const [first, last] = {
    day: [today, today],
    yesterday: [yesterday, yesterday],
    week: [monday, monday.add(6, 'day')],
    month: [today.startOf('month'), today.endOf('month')],
  }[period === 'custom' ? 'month' : period];
  return [first.startOf('day'), last.endOf('day')];
}
