import { DeliveryModeEnum, PaymentUnitEnum } from '@api/waybills/enums';
import type { EditOfferDto } from '@api/trade/offer-edit';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { cargoSection, carriage, partySections, placesAndNotes } from '@freight/consignment-sections';
import { row, type DetailRow, type DetailSection } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { lowerFirst } from '@platform/first-letter';
import { calculate, chargeTotal } from './bill-calculation';

/** What the sections need of their screen. */
export interface DetailTexts {
  l(key: string): string;
  percent(value: number | undefined): string;
  weightUnit: string;
  monetaryUnit: string;
}

const SHOWN_FEES = [1, 2, 3, 4, 5, 16];
const SHOWN_CHARGES = [1, 2, 3, 4, 5, 6];
const SHOWN_COSTS = [21, 12, 14, 6, 7, 8, 11, 10, 3, 24, 4, 5, 9];
const RECEIPT_STEPS = [
  'ReceiptIsTakenBackFromReceiver',
  'ReceiptIsSentOff',
  'ReceiptIsTakenOver',
  'ReceiptIsDeliveredToSender',
];

const enumName = KivEnum.getDisplayName;
const member = (record: object, name: string): unknown => (record as Record<string, unknown>)[name];
const joined = (...parts: unknown[]): string =>
  parts.filter((part) => part !== undefined && part !== null && part !== '').join(' ');

/** Every section below the check and the approvals, in the order of the screen. */
export function billSections(bill: EditBillDto, offer: EditOfferDto | undefined, texts: DetailTexts): DetailSection[] {
  return [
    ...partySections(bill),
    cargoSection(bill, texts.weightUnit),
    basicSection(bill),
    receiptSection(bill, texts),
    offerSection(bill, offer, texts),
    ...amountSections(bill, offer, texts),
  ];
}

function basicSection(bill: EditBillDto): DetailSection {
  const rows = [
    ...carriage(bill),
    row('DeliveryMode', enumName(DeliveryModeEnum, bill.deliveryMode)),
    row('BillOperationTime', formatTime(bill.operationTime)),
    row('BillNumber', bill.billNumber),
    ...placesAndNotes(bill),
  ];
  return { heading: 'BascicSection', rows };
}

function receiptSection(bill: EditBillDto, { l }: DetailTexts): DetailSection {
  const heading = 'ReceiptSection';
  if (bill.hasReceipts === false) return { heading, rows: [row('无回单', '')] };
  if (!bill.hasReceipts) return { heading, rows: [] };
  const steps = RECEIPT_STEPS.filter((step) => member(bill, lowerFirst(step)));
  const rows = [
    row('Receipt', joined(bill.receiptAmount, l('ReceiptAmount'), bill.receiptCopy, l('ReceiptCopy'))),
    row('ReceiptNumber', bill.receiptNumber),
    row('ReceiptStatus', steps.map((step) => l(step)).join(' ')),
  ];
  return { heading, rows };
}

function offerSection(bill: EditBillDto, offer: EditOfferDto | undefined, { l }: DetailTexts): DetailSection {
  const lines = (kind: 'fee' | 'cost'): string | undefined => offer && calculate(kind, offer, bill, l).lines.join('\n');
  const rows = [
    row('OfferOperationTime', formatTime(offer?.operationTime)),
    row('OfferNumber', offer?.offerNumber),
    row('FeeCalculation', lines('fee')),
    row('CostCalculation', lines('cost')),
  ];
  return { heading: 'OfferSection', rows };
}

function amountSections(bill: EditBillDto, offer: EditOfferDto | undefined, texts: DetailTexts): DetailSection[] {
  const { l, monetaryUnit, percent } = texts;
  const charge = chargeTotal(bill, 3);
  const total = (section: string, amount: unknown): string => joined(l(section) + l('Total'), amount, monetaryUnit);
  const offered = (key: string, kind: 'fee' | 'cost'): string =>
    offer ? ' ' + joined(l(key), calculate(kind, offer, bill, l).total, monetaryUnit) : '';
  const rate = (key: string, amount: unknown, rateKey: string, value?: number): string =>
    joined(l(key), amount, monetaryUnit, l(rateKey), percent(value));
  const numbered = (numbers: number[], key: string): DetailRow[] =>
    numbers.map((n) => row(`Bill${key}${n}`, member(bill, lowerFirst(key) + n)));

  return [
    {
      heading: total('FeeSection', bill.feeAmount) + offered('OfferFeeAmount', 'fee'),
      rows: [...numbered(SHOWN_FEES, 'Fee'), row('BillFeeRemark', bill.feeRemark)],
    },
    {
      heading: total('ChargeSection', charge) + (charge === bill.feeAmount ? '' : ` ${l('Tip')} ${l('ChargeTip')}`),
      rows: numbered(SHOWN_CHARGES, 'Charge'),
    },
    {
      heading: total('CostSection', bill.costAmount) + offered('OfferCostAmount', 'cost'),
      rows: SHOWN_COSTS.map((n) =>
        row(
          'BillCost' + n,
          joined(
            member(bill, 'cost' + n),
            enumName(PaymentUnitEnum, member(bill, 'paymentUnit' + n)),
            member(bill, 'partner' + n),
          ),
        ),
      ),
    },
    { heading: total('ApportionedCostSection', bill.apportionedCostAmount), rows: numbered([7, 8], 'ApportionedCost') },
    { heading: rate('GrossProfit', bill.grossProfit, 'GrossProfitMargin', bill.grossProfitMargin), rows: [] },
    { heading: rate('Tax', bill.tax, 'TaxRate', bill.taxRate), rows: [] },
    {
      heading: rate('GrossProfit1Section', bill.grossProfit1, 'GrossProfitMargin1', bill.grossProfitMargin1),
      rows: [],
    },
  ];
}
