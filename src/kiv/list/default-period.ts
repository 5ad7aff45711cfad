import { AppConstants } from '@core/constants';
import { now, type Dayjs } from '@platform/date';

export interface Period {
  operationTimeFrom: Dayjs;
  operationTimeTo: Dayjs;
}

/**
 * The period that a query asks for: the one that the user picked, else so many days back to the end of today. It is
 * computed at each query, because a list lives for days and today's records must be in it.
 */
export function periodOf(input: Partial<Period>, days: number): Period {
  const { operationTimeFrom, operationTimeTo } = input;
  if (operationTimeFrom && operationTimeTo) return { operationTimeFrom, operationTimeTo };
  const back = isNaN(days) ? (AppConstants.query?.defaultDays ?? 0) : days;
  return { operationTimeFrom: now().subtract(back, 'day').startOf('day'), operationTimeTo: now().endOf('day') };
}
