import type { TenantSettings } from '@core/tenant-settings';
import { markedNames } from '@freight/marked-names';
import { countTo } from '@kiv/format/count-to';

/** What the list asks for until the user says more, beside its period. */
export function startingConditions(settings: TenantSettings) {
  const reimbursementStatus = settings.int('DefaultReimbursementQueryConditionTabIndex') || undefined;
  return { settlementTypes: [], reimbursementStatus };
}

/** The statuses that the tenant offers: `{ "reimbursementStatus1": true, … }`. A broken setting offers none. */
export function offeredStatuses(setting: string): number[] {
  const offered = markedNames(setting) ?? [];
  return countTo(12).filter((status) => offered.includes('reimbursementStatus' + status));
}
