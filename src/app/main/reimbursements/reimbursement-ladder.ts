/*
 * Sets up the check and approval steps for reimbursements by giving a KivLadder its entity,
 * wording, amounts and service.
 */
import { inject } from '@angular/core';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { ReimbursementListDto } from '@api/finance/reimbursement-records';
import { ReimbursementServiceProxy } from '@api/finance/reimbursement-service';
import { TenantSettings } from '@core/tenant-settings';
import { KivEnum } from '@kiv/enum/enum';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

type Named = Pick<ReimbursementListDto, 'relatedObject' | 'settlementType' | 'settlementTypeName' | 'amount'>;

/** The check and the approvals of reimbursements. They have no number: the questions name the expense and its amount. */
export function reimbursementLadder<T extends Checkable & Named>(readAgain?: () => Promise<Partial<T>>): KivLadder<T> {
  // inject needs an injection context, so call this function while a component's fields are being
  // set up, as the list page does, and not from a tap.
  const unit = inject(TenantSettings).text('MonetaryUnit');
  return new KivLadder<T>({
    entity: 'Reimbursement',
    number: ({ relatedObject, settlementType, settlementTypeName, amount }) => {
      const type = settlementTypeName ?? KivEnum.getDisplayName(SettlementTypeEnum, settlementType);
      // A settlement type of 0 or undefined leaves the name out, even if settlementTypeName is
      // filled. join writes null and undefined as nothing, so a missing object or amount does not
      // show up as a word.
      return [relatedObject, settlementType ? type : '', amount, unit].join('');
    },
    amounts: ({ amount }) => [amount],
    readAgain,
    service: inject(ReimbursementServiceProxy),
  });
}
