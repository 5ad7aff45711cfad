import type { TenantSettings } from '@core/tenant-settings';
import { countTo } from '@kiv/format/count-to';

/** What the list asks for until the user says more, beside its period. */
export function startingConditions(settings: TenantSettings) {
  const reimbursementStatus = settings.int('DefaultReimbursementQueryConditionTabIndex') || undefined;
  return { settlementTypes: [], reimbursementStatus };
}

/** The statuses that the tenant offers: `{ "reimbursementStatus1": true, … }`. A broken setting offers none. */
export function offeredStatuses(setting: string): number[] {
  try {
    const offers = JSON.parse(setting) as Record<string, unknown> | null;
    return countTo(12).filter((status) => offers?.['reimbursementStatus' + status]);
  } catch {
    return [];
  }
}
