import type { EditOfferDto } from '@api/trade/offer-edit';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { sum } from '@kiv/format/sum';

type Localize = (key: string) => string;

const NUMBERS = countTo(16);

/** The sum of the bill's sixteen charges. */
export const chargeTotal = (bill: Pick<EditBillDto, 'charge1'>, decimals: number): number =>
  round(sum(NUMBERS.map((n) => bill[`charge${n}` as 'charge1'])), decimals);

interface Calculation {
  total: number;
  /** How the offer's unit prices make the amount, one line for each part and one for the total. */
  lines: string[];
}

/** What the offer's unit prices give for the bill: its fees or its costs. */
export function calculate(
  kind: 'fee' | 'cost',
  offer: EditOfferDto,
  bill: Partial<EditBillDto>,
  l: Localize,
): Calculation {
  const priceOf = (n: number) => offer[`${kind}${n}UnitPrice` as 'fee1UnitPrice'];
  const amount = bill.chargeAmount ?? 0;
  const name = kind === 'fee' ? 'Fee' : 'Cost';
  const product = (price: number | undefined): number => round((price ?? 0) * amount, 3);
  const line = (price: number | undefined, amountKey: string, priceKey: string): string =>
    `${l('Offer')}${l(amountKey)}=${l(priceKey)}×${l('ChargeAmount')}=${price}×${amount}=${product(price)}`;

  const lines = NUMBERS.filter((n) => product(priceOf(n)) > 0).map((n) =>
    line(priceOf(n), `Bill${name}${n}`, `Offer${name}${n}UnitPrice`),
  );
  const price = offer[`${kind}AmountUnitPrice`];
  const total = product(price);
  if (total > 0) lines.push(line(price, `Bill${name}Amount`, `Offer${name}AmountUnitPrice`));
  return { total, lines };
}
