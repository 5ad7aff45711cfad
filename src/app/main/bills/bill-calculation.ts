import type { EditOfferDto } from '@api/trade/offer-edit';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { sum } from '@kiv/format/sum';
import { upperFirst } from '@platform/first-letter';

const NUMBERS = countTo(16);

/** The sum of the bill's sixteen charges. */
export const chargeTotal = (bill: Pick<EditBillDto, 'charge1'>): number =>
  sum(NUMBERS.map((n) => bill[`charge${n}` as 'charge1']));

/** What the offer's unit prices give for the bill, its fees or its costs: the total, and a line for each part and for it. */
export function calculate(
  kind: 'fee' | 'cost',
  offer: EditOfferDto,
  bill: Partial<EditBillDto>,
  l: (key: string) => string,
): { total: number; text: string } {
  const amount = bill.chargeAmount ?? 0;
  const parts = [...NUMBERS, 'Amount'].map((part) => {
    const price = offer[`${kind}${part}UnitPrice` as 'fee1UnitPrice'];
    const product = round((price ?? 0) * amount, 3);
    const name = upperFirst(kind) + part;
    const formula = `${l(`Offer${name}UnitPrice`)}×${l('ChargeAmount')}=${price}×${amount}`;
    return { product, line: `${l('Offer')}${l('Bill' + name)}=${formula}=${product}` };
  });
  const lines = parts.filter(({ product }) => product > 0).map(({ line }) => line);
  return { total: parts.at(-1)!.product, text: lines.join('\n') };
}
