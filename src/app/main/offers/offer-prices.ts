import type { EditOfferDto } from '@api/trade/offer-edit';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { difference, sum } from '@kiv/format/sum';

export type PriceSide = 'fee' | 'cost';
type PriceField = `${PriceSide}1UnitPrice`;

/** The fields of the sixteen unit prices that the customer pays, or that the branch pays. */
export const priceFields = (side: PriceSide): PriceField[] =>
  countTo(16).map((n) => `${side}${n}UnitPrice` as PriceField);

/** What follows from a changed unit price: the total of its side, the gross profit and its share of the fees. */
export function totalsOf(changed: PriceSide, offer: Readonly<Partial<EditOfferDto>>, decimals: number) {
  const total = round(sum(priceFields(changed).map((field) => offer[field])), decimals);
  const [fees, costs] = changed === 'fee' ? [total, offer.costAmountUnitPrice] : [offer.feeAmountUnitPrice, total];
  const profit = round(difference(fees, costs), decimals);
  return {
    [`${changed}AmountUnitPrice`]: total,
    grossProfitUnitPrice: profit,
    grossProfitMargin: fees && profit ? profit / fees : 0,
  };
}
