/*
 * Shows a bill for reading, together with the offer it was made from. `read` fetches the bill and,
 * as it arrives, starts reading the offer without holding the bill back; `describe` then builds
 * the sections from the bill and whatever the offer's signals hold at that moment. Until the offer
 * is there, or if it can't be read, a short text from `BillOffer` takes its place. The ladder and
 * the edit rule come from the functions that the bill form uses too.
 */
import { Component, inject } from '@angular/core';
import { tap } from 'rxjs';
import type { Id } from '@api/core/record';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { DeliveryModeEnum, PaymentUnitEnum } from '@api/waybills/enums';
import { basicRows, consignmentDetail } from '@freight/consignment-detail';
import { weightText } from '@freight/weight';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { row, type DetailRow, type DetailSection } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { KivPercentPipe } from '@kiv/format/precision.pipes';
import { round } from '@kiv/format/round';
import { formatTime } from '@kiv/format/time';
import { lowerFirst } from '@platform/first-letter';
import { calculate, chargeTotal } from './bill-calculation';
import { billLadder, isLockedBill } from './bill-ladder';
import { BillOffer } from './bill-offer';
import { receiptSteps } from './receipt-steps';

const SHOWN_FEES = [1, 2, 3, 4, 5, 16];
/**
 * The heading of the section totals sixteen charges, not just these six, so the rows shown may add
 * up to less than it says.
 */
const SHOWN_CHARGES = [1, 2, 3, 4, 5, 6];
const SHOWN_COSTS = [21, 12, 14, 6, 7, 8, 11, 10, 3, 24, 4, 5, 9];

const enumName = KivEnum.getDisplayName;
const member = (record: object, name: string): unknown => (record as Record<string, unknown>)[name];
const joined = (...parts: unknown[]): string => parts.filter((part) => (part ?? '') !== '').join(' ');

/** One bill to read, with its check and approvals. */
@Component({
  selector: 'app-bill-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame [heading]="'承运 ' + (record()?.billNumber ?? '')" [page]="this" />`,
})
export class BillDetailPage extends KivDetailPageBase<EditBillDto> {
  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly percent = inject(KivPercentPipe);
  /**
   * `BillOffer` calls `inject` in its own fields, so it has to be created while this page is being
   * constructed, as a field is. The same holds for `billLadder` below.
   */
  private readonly offer = new BillOffer();

  protected readonly rights = 'Pages.Tenant.Bills';
  override readonly ladder = billLadder<EditBillDto>();
  protected override readonly form = () =>
    import('./form/create-or-edit-bill.page').then((m) => m.CreateOrEditBillPage);

  /** Bills with cargo lines have a form of their own. */
  override mayEdit(bill: EditBillDto): boolean {
    // A `lineNumber` of 0 or none counts as a plain bill. The right to edit isn't enough by
    // itself: with `ApprovedBillIsReadOnly` on, a first approval closes the bill to everyone.
    return !bill.lineNumber && this.isGranted('Pages.Tenant.Bills.Edit') && !isLockedBill(bill, this.tenantSettings);
  }

  protected read(id: Id) {
    // The promise is left unawaited so that the bill doesn't wait for its offer. `BillOffer`
    // catches a failed request itself, and a bill without `offerId` clears the offer shown before.
    return this.billServiceProxy.getBillForEdit(id).pipe(tap((bill) => void this.offer.read(bill?.offerId)));
  }

  protected describe(bill: EditBillDto): DetailSection[] {
    // Both are signals, so a template or computed value that calls this method is worked out again
    // once the offer arrives.
    const [offer, gap] = [this.offer.record(), this.offer.gap()];
    const monetaryUnit = this.tenantSettings.text('MonetaryUnit');
    const l = (key: string): string => this.l(key);
    // The total is the product for the `Amount` unit price, not a sum of the other lines: a
    // `feeAmountUnitPrice` of 12.5 and a `chargeAmount` of 8 give 100. Without an offer both
    // entries are undefined.
    const [fees, costs] = (['fee', 'cost'] as const).map((kind) => offer && calculate(kind, offer, bill, l));
    // Adding fractions leaves binary remainders, as in 0.1 + 0.2 = 0.30000000000000004. Unrounded,
    // such a sum would differ from an equal `feeAmount` in the strict comparison below and bring
    // up the tip for no reason.
    const charge = round(chargeTotal(bill), 3);
    const total = (section: string, amount: unknown): string => joined(l(section) + l('Total'), amount, monetaryUnit);
    // Has three outcomes: the offered amount if it is known, the gap text while the offer is being
    // read or after a failure, and empty text when the bill has no offer.
    const offered = (key: string, amount?: number): string =>
      amount === undefined ? gap && ` ${l(key)} ${gap}` : ' ' + joined(l(key), amount, monetaryUnit);
    // Puts an amount and its percentage in one heading. The three results become sections without
    // rows, since the heading already says everything.
    const rate = (key: string, amount: unknown, rateKey: string, value?: number): string =>
      joined(l(key), amount, monetaryUnit, l(rateKey), this.percent.transform(value));
    // The key serves twice: 'Fee' and 1 give the title `BillFee1` and, with a small first letter,
    // the field `fee1`.
    const numbered = (numbers: number[], key: string): DetailRow[] =>
      numbers.map((n) => row(`Bill${key}${n}`, member(bill, lowerFirst(key) + n)));
    // A cost is spread over three fields that share its number: for 21 these are `cost21`,
    // `paymentUnit21` and `partner21`.
    const cost = (n: number): string =>
      joined(
        member(bill, 'cost' + n),
        enumName(PaymentUnitEnum, member(bill, 'paymentUnit' + n)),
        member(bill, 'partner' + n),
      );

    return [
      ...consignmentDetail(bill, weightText(this.tenantSettings)),
      {
        heading: 'BascicSection',
        rows: basicRows(bill, [
          row('DeliveryMode', enumName(DeliveryModeEnum, bill.deliveryMode)),
          row('BillOperationTime', formatTime(bill.operationTime)),
          row('BillNumber', bill.billNumber),
        ]),
      },
      { heading: 'ReceiptSection', rows: this.receiptRows(bill) },
      {
        heading: 'OfferSection',
        rows: [
          row('OfferOperationTime', formatTime(offer?.operationTime)),
          row('OfferNumber', gap || offer?.offerNumber),
          row('FeeCalculation', fees?.text),
          row('CostCalculation', costs?.text),
        ],
      },
      {
        heading: total('FeeSection', bill.feeAmount) + offered('OfferFeeAmount', fees?.total),
        rows: [...numbered(SHOWN_FEES, 'Fee'), row('BillFeeRemark', bill.feeRemark)],
      },
      {
        heading: total('ChargeSection', charge) + (charge === bill.feeAmount ? '' : ` ${l('Tip')} ${l('ChargeTip')}`),
        rows: numbered(SHOWN_CHARGES, 'Charge'),
      },
      {
        heading: total('CostSection', bill.costAmount) + offered('OfferCostAmount', costs?.total),
        rows: SHOWN_COSTS.map((n) => row('BillCost' + n, cost(n))),
      },
      {
        heading: total('ApportionedCostSection', bill.apportionedCostAmount),
        rows: numbered([7, 8], 'ApportionedCost'),
      },
      ...[
        rate('GrossProfit', bill.grossProfit, 'GrossProfitMargin', bill.grossProfitMargin),
        rate('Tax', bill.tax, 'TaxRate', bill.taxRate),
        rate('GrossProfit1Section', bill.grossProfit1, 'GrossProfitMargin1', bill.grossProfitMargin1),
      ].map((heading) => ({ heading, rows: [] })),
    ];
  }

  private receiptRows(bill: EditBillDto): DetailRow[] {
    // Only `false` states that there is no receipt; a missing value leaves the section without
    // rows.
    if (!bill.hasReceipts) return bill.hasReceipts === false ? [row('无回单', '')] : [];
    // Keeps the steps whose flag is set on the bill, in the order of `receiptSteps`, so the status
    // can name several steps at once.
    const steps = receiptSteps.filter((step) => member(bill, 'receipt' + step));
    return [
      row('Receipt', joined(bill.receiptAmount, this.l('ReceiptAmount'), bill.receiptCopy, this.l('ReceiptCopy'))),
      row('ReceiptNumber', bill.receiptNumber),
      row('ReceiptStatus', steps.map((step) => this.l('Receipt' + step)).join(' ')),
    ];
  }
}
