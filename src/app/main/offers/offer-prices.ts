import type { EditOfferDto } from '@api/trade/offer-edit';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { difference, sum } from '@kiv/format/sum';

export type PriceSide = 'fee' | 'cost';
type PriceField = `${PriceSide}1UnitPrice`;

/** The fields of the sixteen unit prices that the customer pays, or that the branch pays. */
export const priceFields = (side: PriceSide): PriceField[] =>
  countTo(16).map((n) => `${side}${n}UnitPrice` as PriceField);

type Offer = Readonly<Partial<EditOfferDto>>;

/** What the unit prices of one side come to. */
export const priceTotal = (side: PriceSide, offer: Offer, decimals: number) => ({
  [`${side}AmountUnitPrice`]: round(sum(priceFields(side).map((field) => offer[field])), decimals),
});

/** The gross profit, and its share of the fees. */
export function profitOf({ feeAmountUnitPrice: fees, costAmountUnitPrice: costs }: Offer, decimals: number) {
  const profit = round(difference(fees, costs), decimals);
  return { grossProfitUnitPrice: profit, grossProfitMargin: fees && profit ? profit / fees : 0 };
}
