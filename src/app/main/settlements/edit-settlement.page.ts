/*
 * Edits one settlement in a form whose rows come from SettlementEdit and whose values come from
 * getSettlementForEdit. Once a record is there, prepare ties the visibility and the buttons of the
 * amount and invoice rows to the form's current values. The buttons hand over to SettlementMoney,
 * which opens the screens for recorded or new money and reads the settlement again before new
 * money is entered. Receipt information arrives separately and only adds to the heading of the
 * invoice section.
 */
import { Component, inject, input, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import { CreateOrUpdateSettlementDto, EditSettlementDto } from '@api/finance/settlement-edit';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizePipe } from '@core/localization';
import type { KivRowAction } from '@kiv/form/definition';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import type { Marks } from '@kiv/form/marks';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { DateFormatPipe } from '@kiv/format/date.pipes';
import { now } from '@platform/date';
import { SettlementEdit } from './settlement-edit.definition';
import { settlementLadder } from './settlement-ladder';
import { SettlementMoney } from './settlement-money';
import { sides, type Side } from './settlement-sides';

/** The notes and the invoice of a settlement, with its amounts and the money that was recorded for it. */
@Component({
  selector: 'app-edit-settlement',
  imports: [AppLocalizePipe, DateFormatPipe, KivFormFrameComponent, KivNamedTemplateDirective, KivTextRowComponent],
  template: `
    <kiv-form-frame heading="Settlement" [page]="this">
      <ng-template kivNamedTemplate name="lastPaymentTime" let-form>
        <kiv-text-row heading="LastPaymentTime" [text]="form.get('lastPaymentTime') | dateFormat" />
      </ng-template>
      <ng-template kivNamedTemplate name="invoiceSection">
        {{ 'InvoiceSection' | localize }}
        @if (receiptInfo(); as info) {
          ({{ info }})
        }
      </ng-template>
    </kiv-form-frame>
  `,
})
export class EditSettlementPage extends KivFormPageBase<EditSettlementDto, SettlementListDto> {
  /** The name or number of what is settled. */
  readonly objectName = input('');
  private readonly settlementServiceProxy = inject(SettlementServiceProxy);
  private readonly billServiceProxy = inject(BillServiceProxy);
  /**
   * Null until the receipt information arrives. The heading of the invoice section shows no
   * brackets while this is null or empty.
   */
  protected readonly receiptInfo = signal<string | null>(null);

  protected readonly definition = SettlementEdit;
  protected readonly rights = 'Pages.Tenant.Settlements';
  protected override readonly sentAs = CreateOrUpdateSettlementDto;
  /**
   * Calls inject inside, as the constructor of SettlementMoney below does, so both have to be
   * created in field initializers or the constructor, not in a later method.
   */
  override readonly ladder = settlementLadder<EditSettlementDto>();
  /**
   * The id that SettlementMoney passes is dropped, because the page holds a single settlement and
   * reads just that one again.
   */
  private readonly money = new SettlementMoney(() => this.readAgain());

  protected readonly read = (id: Id) => this.settlementServiceProxy.getSettlementForEdit(id);
  protected readonly create = () => new EditSettlementDto({ branchId: this.kivBranch.current?.id });
  protected readonly store = (entered: Partial<EditSettlementDto>) =>
    this.settlementServiceProxy.createOrUpdateSettlement(entered);

  /**
   * The receipt request needs both a bill and a receivable amount above zero. The default of 0
   * covers an undefined amount, so a settlement that only has costs asks for nothing.
   */
  protected override prepare({ billId, receivableAmount = 0 }: EditSettlementDto): void {
    const form = this.kivDynamicForm;
    // Passes a function and not a finished object, so that the marks can be worked out anew from
    // the values of the moment. The merged keys can't overwrite each other between the two
    // sources, since one prefixes them with BascicSection and the other with InvoiceSection.
    form.mark(() => Object.assign({}, this.invoiceMarks(), ...sides.map((side) => this.amountMarks(side))));
    // Another invoice begins, or none is left.
    form.restart('isInvoiced', (isInvoiced) => ({
      lastInvoiceTime: isInvoiced ? now() : null,
      paymentDays: isInvoiced ? this.tenantSettings.int('SettlementInvoiceAmountPaymentDays') : null,
      invoiceAmount: null,
      invoiceNumber: null,
      invoiceRemark: null,
    }));
    // The settlement can be worked on while this comes, and without it.
    if (billId && receivableAmount > 0)
      void firstValueFrom(this.billServiceProxy.getReceiptInformation(billId)).then((info) =>
        this.receiptInfo.set(info),
      );
  }

  /**
   * Marks the three rows of one side. With 100 receivable, 40 received and 60 unreceived, all
   * three rows show, the received row can open the list and the unreceived row can settle. With 0
   * received the list button is gone, and with 0 receivable the whole side is hidden.
   */
  private amountMarks(side: Side): Marks {
    const { values } = this.kivDynamicForm;
    // The id is used only by the tap handlers below, and a handler reaches the form only where an
    // amount is above zero and the right is held.
    const id = this.recordId()!;
    const { titles, rights, icon } = side;
    const invisible = !((values[side.amount] ?? 0) > 0);
    // Gives undefined instead of a button when the amount is missing, zero or negative, or when
    // the user lacks the right; the row then stands without an action.
    const button = (field: Side['done' | 'open'], right: string, action: Omit<KivRowAction, 'icon'>) =>
      (values[field] ?? 0) > 0 && this.isGranted(right) ? { icon, ...action } : undefined;
    // In the colours that they have on the card.
    const list = button(side.done, rights, {
      color: 'twitter',
      label: this.l(titles.list),
      run: () => this.money.showRecorded(side, id),
    });
    // Recording needs the Create right on top of the side's own name, while listing needs the
    // plain one. Holding one of them doesn't show the other button.
    const settle = button(side.open, rights + '.Create', {
      color: 'warning',
      label: this.l('Settle'),
      run: () => this.money.settle(side, id, { relatedObject: this.objectName() }),
    });
    // The keys join the name of the section and the name of the row with a hyphen. They have to
    // stay spelled as in SettlementEdit, or the marks miss their rows.
    return {
      ['BascicSection-' + titles.amount]: { invisible },
      ['BascicSection-' + titles.done]: { invisible, action: list },
      ['BascicSection-' + titles.open]: { invisible, action: settle },
    };
  }

  private invoiceMarks(): Marks {
    // One mark object serves all the rows below, so they appear and vanish together. IsInvoiced
    // itself is left out of them, as it must stay visible to be switched on again.
    const mark = { invisible: !this.kivDynamicForm.values.isInvoiced };
    const rows = ['LastInvoiceTime', 'InvoiceAmount', 'PaymentDays', 'InvoiceNumber', 'InvoiceRemark'];
    return Object.fromEntries(rows.map((row) => ['InvoiceSection-' + row, mark]));
  }
}
