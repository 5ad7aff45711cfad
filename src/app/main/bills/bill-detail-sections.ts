/*
 * Turns a bill, and its offer if there is one, into headings and rows for reading. Nothing is
 * injected: the caller passes in the functions and units that depend on the user's language and
 * the tenant. Local helpers put together field names such as `fee1` from a key and a number, and
 * `calculate` supplies what the offer's unit prices would give, to stand beside the bill's own
 * amounts.
 */
import { DeliveryModeEnum, PaymentUnitEnum } from '@api/waybills/enums';
import type { EditOfferDto } from '@api/trade/offer-edit';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { basicRows, consignmentSections } from '@freight/consignment-sections';
import { row, type DetailRow, type DetailSection } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { lowerFirst } from '@platform/first-letter';
import { calculate, chargeTotal } from './bill-calculation';
import { receiptSteps } from './receipt-steps';

/** What the sections need of their screen. */
interface DetailTexts {
  l(key: string): string;
  percent(value: number | undefined): string;
  weightUnit: string;
  monetaryUnit: string;
}

const SHOWN_FEES = [1, 2, 3, 4, 5, 16];
const SHOWN_CHARGES = [1, 2, 3, 4, 5, 6];
/**
 * This is also the order of the rows on the screen, so sorting the numbers would rearrange the
 * section.
 */
const SHOWN_COSTS = [21, 12, 14, 6, 7, 8, 11, 10, 3, 24, 4, 5, 9];

const enumName = KivEnum.getDisplayName;
/**
 * Gives access to fields whose names are put together at run time. The compiler can't check such a
 * name, so a misspelt one gives undefined instead of an error.
 */
const member = (record: object, name: string): unknown => (record as Record<string, unknown>)[name];
/**
 * Leaves out null, undefined and empty text but keeps 0: the parts 0, undefined and 'kg' give '0
 * kg'.
 */
const joined = (...parts: unknown[]): string => parts.filter((part) => (part ?? '') !== '').join(' ');

/** Every section below the check and the approvals, in the order of the screen. */
export function billSections(bill: EditBillDto, offer: EditOfferDto | undefined, texts: DetailTexts): DetailSection[] {
  const { l, monetaryUnit, percent } = texts;
  // Without an offer both results are undefined, which leaves the calculation rows without text
  // and the headings without an offered amount.
  const [fees, costs] = (['fee', 'cost'] as const).map((kind) => offer && calculate(kind, offer, bill, l));
  const charge = chargeTotal(bill, 3);
  const total = (section: string, amount: unknown): string => joined(l(section) + l('Total'), amount, monetaryUnit);
  // Starts with a space because it is appended directly to the heading made by `total`. An amount
  // of 0 is still shown; only undefined gives empty text.
  const offered = (key: string, amount?: number): string =>
    amount === undefined ? '' : ' ' + joined(l(key), amount, monetaryUnit);
  const rate = (key: string, amount: unknown, rateKey: string, value?: number): string =>
    joined(l(key), amount, monetaryUnit, l(rateKey), percent(value));
  // `numbered([7, 8], 'ApportionedCost')` makes rows titled `BillApportionedCost7` and
  // `BillApportionedCost8` from the fields `apportionedCost7` and `apportionedCost8`.
  const numbered = (numbers: number[], key: string): DetailRow[] =>
    numbers.map((n) => row(`Bill${key}${n}`, member(bill, lowerFirst(key) + n)));
  // Puts amount, payment unit and partner in one line. Parts that are missing drop out in
  // `joined`, so a cost with nothing but a partner shows just the partner.
  const cost = (n: number): string =>
    joined(
      member(bill, 'cost' + n),
      enumName(PaymentUnitEnum, member(bill, 'paymentUnit' + n)),
      member(bill, 'partner' + n),
    );

  return [
    ...consignmentSections(bill, texts.weightUnit),
    {
      heading: 'BascicSection',
      rows: basicRows(bill, [
        row('DeliveryMode', enumName(DeliveryModeEnum, bill.deliveryMode)),
        row('BillOperationTime', formatTime(bill.operationTime)),
        row('BillNumber', bill.billNumber),
      ]),
    },
    { heading: 'ReceiptSection', rows: receiptRows(bill, l) },
    {
      heading: 'OfferSection',
      rows: [
        row('OfferOperationTime', formatTime(offer?.operationTime)),
        row('OfferNumber', offer?.offerNumber),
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
    { heading: total('ApportionedCostSection', bill.apportionedCostAmount), rows: numbered([7, 8], 'ApportionedCost') },
    ...[
      rate('GrossProfit', bill.grossProfit, 'GrossProfitMargin', bill.grossProfitMargin),
      rate('Tax', bill.tax, 'TaxRate', bill.taxRate),
      rate('GrossProfit1Section', bill.grossProfit1, 'GrossProfitMargin1', bill.grossProfitMargin1),
    ].map((heading) => ({ heading, rows: [] })),
  ];
}

function receiptRows(bill: EditBillDto, l: DetailTexts['l']): DetailRow[] {
  // An explicit `false` gives a row that says there is no receipt. Null or undefined means that
  // this isn't known, and gives no rows.
  if (!bill.hasReceipts) return bill.hasReceipts === false ? [row('无回单', '')] : [];
  const steps = receiptSteps.filter((step) => member(bill, 'receipt' + step));
  return [
    row('Receipt', joined(bill.receiptAmount, l('ReceiptAmount'), bill.receiptCopy, l('ReceiptCopy'))),
    row('ReceiptNumber', bill.receiptNumber),
    row('ReceiptStatus', steps.map((step) => l('Receipt' + step)).join(' ')),
  ];
}
