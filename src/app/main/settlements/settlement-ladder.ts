/*
 * Builds the KivLadder that the edit, detail and list pages each hold for checking and approving
 * settlements.
 */
import { inject } from '@angular/core';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import { KivEnum } from '@kiv/enum/enum';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

type Settled = Pick<SettlementListDto, 'settlementType' | 'settlementTypeName' | 'receivableAmount' | 'payableAmount'>;

/** The check and the approvals of settlements. Their questions name the charge or cost. */
export function settlementLadder<T extends Checkable & Settled>() {
  // The service is injected during this call, so call it only in an injection context, such as a
  // field initializer.
  return new KivLadder<T>({
    entity: 'Settlement',
    // Only a null or undefined name falls back to the enum's display name; an empty one is kept.
    number: ({ settlementType, settlementTypeName }) =>
      settlementTypeName ?? KivEnum.getDisplayName(SettlementTypeEnum, settlementType),
    amounts: ({ receivableAmount, payableAmount }) => [receivableAmount, payableAmount],
    service: inject(SettlementServiceProxy),
  });
}
