import { inject } from '@angular/core';
import { SettlementTypeEnum } from '@api/finance/enums';
import { ReimbursementServiceProxy } from '@api/finance/reimbursement-service';
import { TenantSettings } from '@core/tenant-settings';
import { KivEnum } from '@kiv/enum/enum';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

interface CheckableReimbursement extends Checkable {
  relatedObject?: string;
  settlementType?: SettlementTypeEnum;
  settlementTypeName?: string;
  amount?: number;
}

/** The check and the approvals of reimbursements. They have no number: the questions name the expense and its amount. */
export function reimbursementLadder<T extends CheckableReimbursement>(): KivLadder<T> {
  const unit = inject(TenantSettings).text('MonetaryUnit');
  const typeOf = ({ settlementType, settlementTypeName }: T): string | undefined =>
    settlementType ? (settlementTypeName ?? KivEnum.getDisplayName(SettlementTypeEnum, settlementType)) : '';
  return new KivLadder<T>({
    entity: 'Reimbursement',
    number: (reimbursement) =>
      [reimbursement.relatedObject, typeOf(reimbursement), reimbursement.amount, unit].join(''),
    service: inject(ReimbursementServiceProxy),
  });
}
