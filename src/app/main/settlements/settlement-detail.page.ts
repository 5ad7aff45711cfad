/*
 * Shows one settlement as titled sections of read-only rows. It reads the same EditSettlementDto
 * as the edit page, and describe turns it into three sections, of which the basic and the invoice
 * rows are built by their own methods. Nothing is kept between calls: the rows depend on the
 * settlement that is passed in and on the user's language. The check and approvals come from the
 * shared settlement ladder.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { EditSettlementDto } from '@api/finance/settlement-edit';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import { PaymentUnitEnum } from '@api/waybills/enums';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { acts, row, type DetailRow } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { formatTime } from '@kiv/format/time';
import { settlementLadder } from './settlement-ladder';
import { sides } from './settlement-sides';

/** One settlement to read, with its check and approvals. */
@Component({
  selector: 'app-settlement-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame heading="结算详情" [page]="this" />`,
})
export class SettlementDetailPage extends KivDetailPageBase<EditSettlementDto> {
  private readonly settlementServiceProxy = inject(SettlementServiceProxy);
  private readonly money = inject(KivMoneyPipe);
  protected readonly rights = 'Pages.Tenant.Settlements';
  /**
   * Built in a field initializer because settlementLadder injects its service.
   */
  override readonly ladder = settlementLadder<EditSettlementDto>();

  protected readonly read = (id: Id) => this.settlementServiceProxy.getSettlementForEdit(id);

  /**
   * The order of the array is the order of the sections, and the order of the rows within each is
   * that of the arrays below.
   */
  protected describe(settlement: EditSettlementDto) {
    return [
      { heading: 'BascicSection', rows: this.basicRows(settlement) },
      {
        heading: 'ReimbursementSection',
        rows: [
          row('Partner', settlement.partner),
          row('Contact', settlement.contact),
          row('TransportationName', settlement.transportationName),
          row('TransportationCostRemark', settlement.costRemark),
          row('ReimbursementRemark', settlement.reimbursementRemark),
        ],
      },
      { heading: 'InvoiceSection', rows: this.invoiceRows(settlement) },
    ];
  }

  private basicRows(settlement: EditSettlementDto): DetailRow[] {
    // Each side with an amount above zero gives three rows: the whole amount, what is done and
    // what is open. For 100 receivable, 40 received and 60 unreceived with nothing payable, that
    // makes three rows, and the payable side adds none. The part names serve twice, as keys of the
    // titles and as keys of the side, which in turn name the field of the settlement.
    const amounts = sides
      .filter(({ amount }) => (settlement[amount] ?? 0) > 0)
      .flatMap((side) =>
        (['amount', 'done', 'open'] as const).map((part) =>
          row(side.titles[part], this.money.transform(settlement[side[part]])),
        ),
      );
    // Spread in, so a settlement without amounts goes straight from the payment unit to the last
    // payment time, with no empty rows between.
    return [
      row('SettlementType', KivEnum.getDisplayName(SettlementTypeEnum, settlement.settlementType)),
      row('PaymentUnit', KivEnum.getDisplayName(PaymentUnitEnum, settlement.paymentUnit)),
      ...amounts,
      row('LastPaymentTime', formatTime(settlement.lastPaymentTime)),
      row('BatchNumber', settlement.batchNumber),
      row('AttachNote', settlement.attachNote),
      row('Remark', settlement.remark),
      ...acts(settlement),
    ];
  }

  /**
   * Payment days are tested for being a number and not for being truthy: 0 still shows as 0 with
   * the unit, while null or undefined leaves the text empty and doesn't print a unit alone.
   */
  private invoiceRows(settlement: EditSettlementDto): DetailRow[] {
    const { isInvoiced, lastInvoiceTime, invoiceAmount, paymentDays, invoiceNumber, invoiceRemark } = settlement;
    // Without an invoice a single row says so, and leftover invoice values are not shown.
    if (!isInvoiced) return [row('未开发票', '')];
    return [
      row('LastInvoiceTime', formatTime(lastInvoiceTime)),
      row('InvoiceAmount', this.money.transform(invoiceAmount)),
      row('PaymentDays', typeof paymentDays === 'number' ? `${paymentDays} ${this.l('Day')}` : ''),
      row('InvoiceNumber', invoiceNumber),
      row('InvoiceRemark', invoiceRemark),
    ];
  }
}
