import { Directive, input } from '@angular/core';
import type { CreateOrUpdateIncomeDto } from '@api/finance/income-edit';
import { PaymentTypeEnum, type ObjectTypeEnum, type SettlementTypeEnum } from '@api/finance/enums';
import type { Id } from '@api/core/record';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { now } from '@platform/date';

/** Money that came in or went out, to record or to correct. The inputs are what a new payment starts with. */
@Directive()
export abstract class PaymentFormPageBase<T extends { amount?: number }, Saved> extends KivFormPageBase<T, Saved> {
  /** The record that the payment settles. */
  readonly objectType = input<ObjectTypeEnum>();
  readonly objectId = input<Id>();
  readonly settlementType = input<SettlementTypeEnum>();
  readonly amount = input<number>();
  readonly accountType = input<string>();
  readonly relatedObject = input<string>();

  protected presets(): Partial<CreateOrUpdateIncomeDto> {
    return {
      branchId: this.kivBranch.current?.id,
      operationTime: now(),
      paymentType: PaymentTypeEnum.None,
      objectType: this.objectType(),
      objectId: this.objectId(),
      settlementType: this.settlementType(),
      amount: this.amount(),
      accountType: this.accountType(),
      relatedObject: this.relatedObject(),
    };
  }

  protected override mayBeSent(): boolean | Promise<boolean> {
    if (Number(this.kivDynamicForm.entries.amount) > 0) return super.mayBeSent();
    void this.point('Amount', this.l('AmountMustBeGreaterThanZero'));
    return false;
  }
}
