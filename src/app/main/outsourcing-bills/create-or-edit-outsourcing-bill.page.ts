/*
 * Runs the form in which a branch hands a bill to a partner, for a new outsourcing bill as for a
 * stored one. Both ways of opening it also read the bill itself, and what arrives replaces the
 * list's row in one signal, from which the receivable, the shown bill values and the outsourcing
 * type are derived. Fees and costs are summed from what is entered and have to agree before a
 * save. Right before sending, the bill is read again, so that a receivable that has changed
 * meanwhile stops the save and is shown first.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { catchError, firstValueFrom, forkJoin, map, of, type Observable } from 'rxjs';
import { ApiException } from '@api/core/api-exception';
import type { Id } from '@api/core/record';
import { OutsourcingPaymentModeEnum } from '@api/finance/enums';
import { CreateOrUpdateOutsourcingBillDto, EditOutsourcingBillDto } from '@api/finance/outsourcing-bill-edit';
import { GetOutsourcingBillsInput } from '@api/finance/outsourcing-bill-query';
import type { OutsourcingBillListDto } from '@api/finance/outsourcing-bill-records';
import { OutsourcingBillServiceProxy } from '@api/finance/outsourcing-bill-service';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { ChargeUnitEnum, DeliveryModeEnum, TransportationModeEnum } from '@api/waybills/enums';
import { HeldRefusal } from '@core/held-refusal';
import { AppLocalizePipe } from '@core/localization';
import { PaymentMode } from '@freight/payment-mode';
import { KivEnum } from '@kiv/enum/enum';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { now } from '@platform/date';
import { fixedSection, OutsourcingBillEdit } from './outsourcing-bill.definition';
import {
  agentPositions,
  areSameAmounts,
  costTotal,
  feeFields,
  feeTotal,
  outsourcingTypeAt,
  receivableOf,
} from './outsourcing-rules';

/** Hands a bill to a partner, with what the partner asks and how that is paid. */
@Component({
  selector: 'app-create-or-edit-outsourcing-bill',
  imports: [AppLocalizePipe, KivFormFrameComponent, KivMoneyPipe, KivNamedTemplateDirective, KivTextRowComponent],
  template: `
    <kiv-form-frame heading="OutsourcingBill" [page]="this">
      <ng-template kivNamedTemplate name="billValue" let-item="item">
        <kiv-text-row [heading]="item.title" [text]="billValue(item.params)" />
      </ng-template>
      <ng-template kivNamedTemplate name="objectPositions">
        <button type="button" class="kiv-input-list-item" (click)="showObjectPosition()">
          <span class="ugc-auto kiv-input-list-item-select">{{ newest().cargoName }}</span>
          <span class="kiv-tag">位置</span>
        </button>
      </ng-template>
      <ng-template kivNamedTemplate name="feeSection" let-item="item">
        {{ item.title | localize }} ({{ 'Total' | localize }} {{ fees() | kivMoney }})
      </ng-template>
      <ng-template kivNamedTemplate name="costSection" let-item="item">
        {{ item.title | localize }} ({{ 'Total' | localize }} {{ costs() | kivMoney }})
        @if (!isBalanced()) {
          ({{ 'Tip' | localize }} {{ 'OutsourcingBillCostTip' | localize }})
        }
      </ng-template>
    </kiv-form-frame>
  `,
})
export class CreateOrEditOutsourcingBillPage extends KivFormPageBase<EditOutsourcingBillDto, OutsourcingBillListDto> {
  /** The bill that is handed on, as the list knows it. */
  readonly bill = input.required<BillListDto>();
  /** As it is stored by now. */
  protected readonly newest = linkedSignal(this.bill);
  /** Whoever has no right on bills goes by the list. */
  private mayReadBill = this.isGranted('Pages.Tenant.Bills');

  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly outsourcingBillServiceProxy = inject(OutsourcingBillServiceProxy);
  protected readonly definition = OutsourcingBillEdit;
  protected readonly rights = 'Pages.Tenant.OutsourcingBills';
  protected override readonly sentAs = CreateOrUpdateOutsourcingBillDto;

  protected readonly fees = computed(() => feeTotal(this.kivDynamicForm.values));
  protected readonly costs = computed(() => costTotal(this.kivDynamicForm.value));
  /**
   * Equal within a small tolerance: 0.3 against 0.1 + 0.2 is balanced, 100 against 99.99 is not.
   * The section title shows the tip and mayBeSent refuses as long as this is false.
   */
  protected readonly isBalanced = computed(() => areSameAmounts(this.fees(), this.costs()));

  /**
   * The total it goes by, feeAmount, is no row of the form. It is derived from the fees, by read
   * for a stored record and by the rule set up in prepare while fees are entered.
   */
  private readonly paymentMode = new PaymentMode(this.kivDynamicForm, {
    title: 'OutsourcingPaymentMode',
    modes: OutsourcingPaymentModeEnum,
    amount: 'cost',
    total: 'feeAmount',
    section: 'OutsourcingBillCostSection',
  });
  /**
   * Follows newest, so each successful readBill can change it. Undefined means that the tenant's
   * marks can't be used, while 0 is a real amount: no charge is marked.
   */
  private readonly receivable = computed(() =>
    receivableOf(this.newest(), this.tenantSettings.text('ChargesOfBillForReceiver')),
  );

  protected read(id: Id): Observable<EditOutsourcingBillDto | null> {
    const outsourcingBill = this.outsourcingBillServiceProxy.getOutsourcingBillForEdit(id);
    // The bill's own result is dropped, but waiting for it matters: newest is set before the
    // record reaches the form. If either request fails, the whole read fails. A missing record
    // stays as it is instead of becoming an object with nothing but feeAmount.
    return forkJoin([outsourcingBill, this.readBill()]).pipe(
      map(([record]) => record && { ...record, feeAmount: feeTotal(record) }),
    );
  }

  protected async create(): Promise<EditOutsourcingBillDto> {
    // Without a successful read no form is filled, since the error is thrown on after the
    // announcement. A missing right on bills doesn't count as a failure here, because readBill
    // answers it quietly.
    await firstValueFrom(this.readBill()).catch((error: unknown) => {
      new HeldRefusal().during(() => this.announce()); // somebody may have deleted it, and the list still offers it
      throw error;
    });
    const branchId = this.kivBranch.current?.id;
    const charge = this.receivable() ?? 0;
    // The setting is the number of a payment mode and picks the matching cost field: 2 gives
    // outsourcingPaymentMode 2 and cost2 0. With 0 or no setting, spreading the number 0 adds no
    // field at all.
    const mode = this.tenantSettings.int('AutoCompleteCostXFromFeeAmount') ?? 0;
    return new EditOutsourcingBillDto({
      branchId,
      billId: this.bill().id,
      operationTime: now(),
      outsourcingType: outsourcingTypeAt(branchId, this.newest()),
      transportationMode: TransportationModeEnum.None,
      chargeUnit: ChargeUnitEnum.None,
      charge1: charge,
      charge,
      outsourcingPaymentMode: mode,
      feeAmount: 0,
      ...(mode && { ['cost' + mode]: 0 }),
    });
  }

  protected readonly store = (entered: Partial<EditOutsourcingBillDto>) =>
    this.outsourcingBillServiceProxy.createOrUpdateOutsourcingBill(entered);

  /**
   * A record of another branch can be looked at but not changed. One that create has just made
   * carries the current branch and so stays open.
   */
  protected override isLocked({ branchId }: Partial<EditOutsourcingBillDto>): boolean {
    return branchId !== this.kivBranch.current?.id;
  }

  /** Since the list was read a colleague may have been quicker. */
  protected override async mayOpen(): Promise<boolean> {
    // Only a new outsourcing bill needs the question to the server, and only if the base class
    // agrees. isHandedOn itself tells the user why the form stays closed.
    return (await super.mayOpen()) && (this.recordId() !== undefined || !(await this.isHandedOn()));
  }

  protected override prepare(): void {
    const form = this.kivDynamicForm;
    // Put in front of the sections that are already there, so the bill number and the operation
    // time come first in every layout.
    form.items.update((sections) => [fixedSection, ...sections]);
    form.total([...feeFields], (values) => ({ feeAmount: feeTotal(values) }));
    this.paymentMode.init(this.l('MultiPaymentMode'));
    this.takeReceivable();
  }

  /**
   * The stored record may carry an older receivable than the bill has now, so the current one is
   * written over it after the base class has taken the record over.
   */
  protected override takeOver(outsourcingBill: EditOutsourcingBillDto): void {
    super.takeOver(outsourcingBill);
    this.takeReceivable();
  }

  /**
   * The checks that need no server come first. Then the bill is read again, and for a new record
   * the server is asked once more whether the branch has already handed the bill on. The user's
   * confirmation comes last and is asked for new records only.
   */
  protected override async mayBeSent(): Promise<boolean> {
    if (this.lacksValue()) return false;
    if (!this.isBalanced()) return this.refuse('OutsourcingPaymentMode', this.l('OutsourcingBillCostTip'));
    // The reading's wrapper is tested, not its result: readBill emits undefined even when it
    // succeeds. A falsy wrapper ends the save.
    if (!(await this.loading.reading(() => firstValueFrom(this.readBill()), '正在保存'))) return false;
    // Stops just once per change: if 80 became 95, this call writes 95 into the form and warns.
    // The next attempt finds 95 already entered and goes on.
    if (this.takeReceivable()) return false;
    if (this.recordId() !== undefined) return true;
    const isHandedOn = await this.loading.reading(() => this.isHandedOn(), '正在保存');
    if (!isHandedOn || isHandedOn.result) return false;
    // A bill that is neither taken in here nor arriving here has no type; the message then gets an
    // empty position.
    const position = agentPositions[this.kivDynamicForm.values.outsourcingType ?? 0];
    return this.alert.confirm(this.l('OutsourcingBillSaveWarningMessage', position ? this.l(position) : ''));
  }

  /** Where the bill's cargo has been. */
  @preventRepeatedTaps()
  async showObjectPosition(): Promise<void> {
    const screen = import('../stocks/object-position.component').then((m) => m.ObjectPositionComponent);
    await this.modal.open(screen, { billId: this.bill().id });
  }

  /**
   * The field's name comes from the params in the definition, such as hasReceipts. True shows as a
   * tick and false as nothing, the delivery mode by its display name, and other values as they
   * are.
   */
  protected billValue(field: unknown): unknown {
    const value: unknown = this.newest()[field as keyof BillListDto];
    if (field === 'deliveryMode') return KivEnum.getDisplayName(DeliveryModeEnum, value);
    return typeof value === 'boolean' ? (value ? '√' : '') : value;
  }

  /** Its charges may have changed since the list was read. */
  private readBill(): Observable<void> {
    // Emits once in either case, as forkJoin and firstValueFrom need a value. Without the right,
    // newest keeps what the list knew.
    if (!this.mayReadBill) return of(undefined);
    return this.billServiceProxy.getBillForEdit(this.bill().id).pipe(
      map((bill) => {
        // An answer without an id is treated as a failure, so that it can't replace the values
        // that newest already holds. The error passes through catchError below and is thrown on.
        if (!bill?.id) throw new Error('The server sent no bill.');
        this.newest.set(bill);
      }),
      catchError((error: unknown) => {
        // A 403 switches further reads off for as long as this page lives, and the form goes on
        // with the list's values. Every other error reaches the caller.
        this.mayReadBill = !ApiException.isApiException(error) || error.status !== 403;
        if (this.mayReadBill) throw error;
        return of(undefined);
      }),
    );
  }

  /**
   * Looks for outsourcing bills of this branch alone; one hit is enough, hence the page size of 1.
   * When there is one, it also warns and announces, so callers only have to stop.
   */
  private async isHandedOn(): Promise<boolean> {
    const branchId = this.kivBranch.current?.id;
    const input = new GetOutsourcingBillsInput({ billId: this.bill().id, branchId, skipCount: 0, maxResultCount: 1 });
    const page = await firstValueFrom(this.outsourcingBillServiceProxy.getOutsourcingBills(input));
    const [earlier] = page?.items ?? [];
    if (!earlier) return false;
    void this.alert.warn(`此运单已外包给“${earlier.partnerName || earlier.outsourcingBillNumber}”。`);
    this.announce();
    return true;
  }

  /** The bill's charges may have changed since it was handed on, or since the form was opened. Tells whether they have. */
  private takeReceivable(): boolean {
    const receivable = this.receivable();
    // Without usable marks there is nothing to compare with, and the charges in the form stay
    // untouched.
    if (receivable === undefined) return false;
    const { charge, charge1 } = this.kivDynamicForm.stored;
    // Has to be worked out before the patch below, which makes both amounts equal.
    const isNew = !areSameAmounts(this.kivDynamicForm.values.charge1, receivable);
    this.kivDynamicForm.patchValue({ charge1: receivable, charge: receivable });
    // Silent when the form already held the amount, when it can't be saved anyway, or when the
    // stored record has the same receivable. The charges are patched in all three cases.
    if (!isNew || this.readonly() || areSameAmounts(charge1, receivable)) return false;
    void this.alert.warn(`应收金额已从${charge ?? 0}改变为${receivable}，请及时保存。`);
    return true;
  }
}
