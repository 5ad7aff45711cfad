import { Directive, inject, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { CreateOrUpdateIncomeDto } from '@api/finance/income-edit';
import { ObjectTypeEnum, PaymentTypeEnum, type SettlementTypeEnum } from '@api/finance/enums';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import type { Id } from '@api/core/record';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { now } from '@platform/date';

type Payment = Pick<CreateOrUpdateIncomeDto, 'amount' | 'objectType' | 'objectId'>;

/** Money that came in or went out, to record or to correct. The inputs are what a new payment starts with. */
@Directive()
export abstract class PaymentFormPageBase<T extends Payment, Saved extends object> extends KivFormPageBase<T, Saved> {
  private readonly settlementServiceProxy = inject(SettlementServiceProxy);

  /** The record that the payment settles. */
  readonly objectType = input<ObjectTypeEnum>();
  readonly objectId = input<Id>();
  readonly settlementType = input<SettlementTypeEnum>();
  readonly amount = input<number>();
  /** What the branch calls this kind of income or outgo. */
  readonly type = input<string>();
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

  protected override async mayBeSent(): Promise<boolean> {
    if (!(Number(this.kivDynamicForm.entries.amount) > 0))
      return this.refuse('Amount', this.l('AmountMustBeGreaterThanZero'));
    return (await super.mayBeSent()) && (this.recordId() !== undefined || this.mayBeSettled());
  }

  /** Since the form was opened a colleague may have recorded the same money. */
  private async mayBeSettled(): Promise<boolean> {
    const { objectId } = this.kivDynamicForm.entries;
    if (!this.settles || !objectId) return true;
    const settlement = await firstValueFrom(this.settlementServiceProxy.getSettlementForList(objectId));
    const open = (settlement?.unreceived || settlement?.unpaid) ?? 0;
    const offered = this.amount() ?? 0;
    return open === offered || this.alert.confirm(`未结金额已从${offered}改变为${open}，仍要保存吗？`);
  }

  private get settles(): boolean {
    return this.kivDynamicForm.entries.objectType === ObjectTypeEnum.Settlement;
  }

  /** What is still open of a settlement has changed with the payment. */
  protected override announce(listed?: Saved | null): void {
    super.announce(listed);
    if (this.settles) this.news.tell({ kind: 'Pages.Tenant.Settlements', id: this.kivDynamicForm.entries.objectId });
  }

  protected override saidOf(saved: Saved | null): string[] {
    return [...super.saidOf(saved), ...(this.settles ? [this.l('SettledSuccessfully')] : [])];
  }
}
