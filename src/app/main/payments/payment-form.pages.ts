/*
 * Records and corrects incomes and outgoes through one form. The base class supplies the starting
 * values, the checks before sending and the messages afterwards; the two pages add their service,
 * their DTOs and the side of the settlement they look at. For a new payment that settles
 * something, mayBeSent reads the settlement again and asks the user if the open amount has changed
 * in a suspicious way. The answer is remembered while the page lives, so that a second attempt
 * need not ask the same thing.
 */
import { Component, Directive, inject, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { ObjectTypeEnum, PaymentTypeEnum, SettlementTypeEnum } from '@api/finance/enums';
import { CreateOrUpdateIncomeDto, EditIncomeDto } from '@api/finance/income-edit';
import type { IncomeListDto } from '@api/finance/income-records';
import { IncomeServiceProxy } from '@api/finance/income-service';
import { CreateOrUpdateOutgoDto, EditOutgoDto } from '@api/finance/outgo-edit';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { OutgoServiceProxy } from '@api/finance/outgo-service';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import type { KivFormDefinition } from '@kiv/form/definition';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { choice, longText, number, text, time } from '@kiv/form/rows';
import { now } from '@platform/date';
import { mayBeRecorded } from './recorded-money';

/**
 * The base class needs just these fields. The outgo DTO satisfies the type too, since TypeScript
 * compares shapes and not names.
 */
type Payment = Pick<EditIncomeDto, 'amount' | 'objectType' | 'objectId'>;

/**
 * The kind picks the customization setting, such as IncomeEdit, and the labels of the time and
 * type rows. The time row names its field because operationTime is the same for both kinds.
 */
const definitionOf = (kind: 'Income' | 'Outgo', update: string): KivFormDefinition => ({
  setting: CustomizedFormSettingEnum[`${kind}Edit`],
  update,
  settings: [
    time(kind + 'OperationTime', { field: 'operationTime' }),
    choice('PaymentType', PaymentTypeEnum),
    number('Amount', { required: true }),
    choice('SettlementType', SettlementTypeEnum, { readonly: true }),
    text(kind + 'Type'),
    text('AccountType'),
    text('RelatedPerson'),
    text('RelatedObject'),
    longText('Remark', { width: 10 }),
  ],
});

/** Money that came in or went out, to record or to correct. The inputs are what a new payment starts with. */
@Directive()
export abstract class PaymentFormPageBase<T extends Payment, Saved extends object> extends KivFormPageBase<T, Saved> {
  private readonly settlementServiceProxy = inject(SettlementServiceProxy);
  /** What is open of a settlement on this side of it. */
  protected abstract readonly open: 'unreceived' | 'unpaid';
  /** What the user has been told to be open by now, and the amount that was not to be stored beside it. */
  private told?: number;
  /**
   * Undefined after a confirmation, so that no amount matches it and the next attempt goes through
   * while the open amount stays the same.
   */
  private declined?: number;

  /** The record that the payment settles, where that has led here. */
  readonly objectType = input<ObjectTypeEnum>();
  readonly objectId = input<Id>();
  readonly settlementType = input<SettlementTypeEnum>();
  /**
   * Both the preset of the amount and the figure that mayBeSettled takes as open when the form was
   * offered.
   */
  readonly amount = input<number>();
  /** What the branch calls this kind of income or outgo. */
  readonly type = input<string>();
  readonly accountType = input<string>();
  readonly relatedObject = input<string>();

  /**
   * The type is missing here because its field differs: the pages add it as incomeType or
   * outgoType.
   */
  protected presets() {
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
    // Written as a negated comparison so that NaN is refused as well: a missing amount gives NaN,
    // and NaN > 0 is false.
    if (!(Number(this.kivDynamicForm.values.amount) > 0))
      return this.refuse('Amount', this.l('AmountMustBeGreaterThanZero'));
    // The cheap checks come first, and the settlement is read only if they pass. A payment that
    // already has a record id is a correction and skips that reading, as its own amount is already
    // counted in the settlement.
    return (await super.mayBeSent()) && (this.recordId() !== undefined || this.mayBeSettled());
  }

  /** Since the form was opened a colleague may have recorded the same money. */
  private async mayBeSettled(): Promise<boolean> {
    const id = this.settlementId;
    if (!id) return true;
    const read = () => firstValueFrom(this.settlementServiceProxy.getSettlementForList(id));
    // Without an answer the payment is held back, since nothing is known about what is open.
    const answer = await this.loading.reading(read, '正在保存');
    if (!answer) return false;
    const settlement = answer.result;
    // An empty answer must not go on: its missing open amount would count as 0 below and look like
    // a settlement already paid in full.
    if (!settlement?.id) throw new Error('The server sent no settlement.');
    // All three become numbers because the comparisons are strict, and text such as '60' would
    // never equal 60. What is missing counts as 0.
    const [offered, open, amount] = [this.amount(), settlement[this.open], this.kivDynamicForm.values.amount].map(
      (value) => Number(value ?? 0),
    );
    // Say 100 was offered, 60 is open and the user declines to store 100. Trying 100 again asks
    // again, while 80 passes without a question, because the user now knows of the 60. If the open
    // amount moves once more, told no longer matches and the question may return.
    const isKnown = this.told === open && this.declined !== amount;
    // With 100 offered and 60 open, entering 60 passes as the rest, but entering 100 leads to the
    // question.
    if (isKnown || !mayBeRecorded(amount, offered, open)) return true;
    const isMeant = await this.alert.confirm(`未结金额已从${offered}改变为${open}，仍要保存吗？`);
    // Remembered whatever the answer was, as the question itself has told the user the new open
    // amount.
    this.told = open;
    this.declined = isMeant ? undefined : amount;
    return isMeant;
  }

  /** What the payment settles. One that could not be read is known from the inputs. */
  private get settlementId(): Id | undefined {
    // The form values are spread last and win over the inputs wherever they have the key. The
    // inputs only fill in keys that the form lacks.
    const about = { objectType: this.objectType(), objectId: this.objectId(), ...this.kivDynamicForm.values };
    // A payment for another type of object yields undefined, which switches off both the question
    // and the news about settlements.
    return about.objectType === ObjectTypeEnum.Settlement ? about.objectId : undefined;
  }

  /** What is still open of a settlement has changed with the payment. */
  protected override announce(listed?: Saved | null): void {
    super.announce(listed);
    const id = this.settlementId;
    if (id) this.news.tell({ kind: 'Pages.Tenant.Settlements', id });
  }

  protected override saidOf(saved: Saved | null): string[] {
    // Goes by the input and not by the form values, so the extra message appears only if the page
    // was opened with a settlement, not for every payment that belongs to one.
    const isFromSettlement = this.objectType() === ObjectTypeEnum.Settlement;
    return [...super.saidOf(saved), ...(isFromSettlement ? [this.l('SettledSuccessfully')] : [])];
  }
}

@Component({
  selector: 'app-create-or-edit-income',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Income" [page]="this" />`,
})
export class CreateOrEditIncomePage extends PaymentFormPageBase<EditIncomeDto, IncomeListDto> {
  private readonly incomeServiceProxy = inject(IncomeServiceProxy);

  protected readonly rights = 'Pages.Tenant.Incomes';
  protected override readonly sentAs = CreateOrUpdateIncomeDto;
  /**
   * An income is measured against what the settlement has yet to receive; the outgo page looks at
   * unpaid instead.
   */
  protected readonly open = 'unreceived';
  protected readonly definition = definitionOf('Income', '2019-07-23T15:12:40+08:00');
  protected readonly read = (id: Id) => this.incomeServiceProxy.getIncomeForEdit(id);
  /**
   * A function, so the inputs are read when a new income is made. During construction they are not
   * set yet.
   */
  protected readonly create = () => new EditIncomeDto({ ...this.presets(), incomeType: this.type() });
  /**
   * New and corrected incomes go through the same call, wrapped in the DTO that it takes.
   */
  protected readonly store = (income: Partial<EditIncomeDto>) =>
    this.incomeServiceProxy.createOrUpdateIncome(new CreateOrUpdateIncomeDto(income));
}

@Component({
  selector: 'app-create-or-edit-outgo',
  imports: [KivFormFrameComponent],
  template: `<kiv-form-frame heading="Outgo" [page]="this" />`,
})
export class CreateOrEditOutgoPage extends PaymentFormPageBase<EditOutgoDto, OutgoListDto> {
  private readonly outgoServiceProxy = inject(OutgoServiceProxy);

  protected readonly rights = 'Pages.Tenant.Outgoes';
  protected override readonly sentAs = CreateOrUpdateOutgoDto;
  protected readonly open = 'unpaid';
  protected readonly definition = definitionOf('Outgo', '2018-12-14T15:12:40+08:00');
  protected readonly read = (id: Id) => this.outgoServiceProxy.getOutgoForEdit(id);
  /**
   * The same presets as for an income, with the type stored under outgoType.
   */
  protected readonly create = () => new EditOutgoDto({ ...this.presets(), outgoType: this.type() });
  protected readonly store = (outgo: Partial<EditOutgoDto>) =>
    this.outgoServiceProxy.createOrUpdateOutgo(new CreateOrUpdateOutgoDto(outgo));
}
