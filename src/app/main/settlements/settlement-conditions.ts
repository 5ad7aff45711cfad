import type { SettlementStatusEnum } from '@api/finance/enums';
import { GetSettlementsInput } from '@api/finance/settlement-query';
import type { TenantSettings } from '@core/tenant-settings';
import type { Span } from '@kiv/format/period';

/** Conditions that leave out no settlement, or only those of another status. */
export function anySettlement(settlementStatus: SettlementStatusEnum = 0): GetSettlementsInput {
  return new GetSettlementsInput({ settlementTypes: [], paymentUnits: [], settlementStatus });
}

/** How far back the settlements of bills are looked for; a warning may be about older ones. */
export function billSpan(settings: TenantSettings, status?: SettlementStatusEnum): Span {
  return { ...settings.querySpan, months: status ? settings.int('WarningQueryTimeSpan') : undefined };
}
