import { ChargeUnitEnum } from '@api/waybills/enums';
import type { KivTotal } from '@kiv/form/totals';
import { isSame } from '@kiv/form/values';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { amountOf, sum } from '@kiv/format/sum';

/** A cargo line's values by their fields. Figures may come as texts. */
export type CargoValues = Readonly<Record<string, unknown>>;
type Line = Record<string, unknown>;

interface ChargeSettings {
  weightUnitIsTon: boolean;
  numberPrecision: number;
  monetaryPrecision: number;
  unitPricePrecision: number;
}

const FEES = countTo(16).map((n) => 'fee' + n);
const PRICES = FEES.map((fee) => fee + 'UnitPrice');
const priceOf = (fee: string): string => fee + 'UnitPrice';
/** A fee and its unit price are one decision. */
export const pricedFees = FEES.map((fee) => [fee, priceOf(fee)]);
const MEASURES = ['numberOfPackage', 'grossWeight', 'volume', 'chargeUnit'];

/** Keeps a line's charge amount, fees, unit prices and totals in step. What was entered last leads. */
export class CargoCharges {
  constructor(private readonly settings: ChargeSettings) {}

  /** The line after a change of one field. */
  change(before: CargoValues, field: string, value: unknown): CargoValues {
    if (value === before[field]) return before;
    const line: Line = { ...before, [field]: value };
    const isFee = FEES.includes(field);
    const isPrice = PRICES.includes(field);
    const isMeasure = MEASURES.includes(field);
    if (!isFee && !isMeasure && !isPrice && field !== 'chargeAmount') return line;

    const needsAmount = isMeasure || (field !== 'chargeAmount' && !amountOf(line['chargeAmount']));
    if (needsAmount && !this.chargeUnitChanged(line, field) && !isFee) return line;
    if (isFee) this.feesChanged(line, field);
    else if (hasParts(line)) this.unitPricesChanged(line, lumpSumsOf(before));
    else if (isPrice) line['feeAmountUnitPrice'] = null;
    return line;
  }

  /**
   * What belongs to a line's fees and unit prices when two people have changed them. `entered` are the fields that were
   * entered in it, the latest last.
   */
  totals(entered: () => readonly string[]): readonly KivTotal[] {
    const { monetaryPrecision, unitPricePrecision } = this.settings;
    // Without an amount there is no price to tell.
    const priceOfAll = (line: CargoValues, fee: unknown) => {
      const amount = amountOf(line['chargeAmount']);
      return amount ? round(amountOf(fee) / amount, unitPricePrecision) || null : undefined;
    };
    // A unit price makes its fee, unless the fee was entered after it.
    const isLed = (line: CargoValues, fee: string): boolean =>
      isPriced(line, fee) && entered().indexOf(priceOf(fee)) >= entered().indexOf(fee);
    const fees = FEES.map((fee) => ({
      parts: [priceOf(fee), 'chargeAmount'],
      make: (line: CargoValues) => (isLed(line, fee) ? { [fee]: this.costOf(line, fee) } : {}),
    }));
    const prices = FEES.map((fee) => ({
      parts: [fee, 'chargeAmount'],
      // One that makes the fee stays, with all its digits.
      make: (line: CargoValues, ...sides: CargoValues[]) =>
        isCounting(line, fee, sides) && !isSame(line[fee], this.costOf(line, fee))
          ? { [priceOf(fee)]: priceOfAll(line, line[fee]) }
          : {},
      isStrict: true,
    }));
    const make = (line: CargoValues, ...sides: CargoValues[]) => {
      const counting = FEES.filter((fee) => isCounting(line, fee, sides)).map((fee) => line[fee]);
      const feeAmount = round(sum(counting), monetaryPrecision);
      return { feeAmount, feeAmountUnitPrice: priceOfAll(line, feeAmount) };
    };
    return [...fees, ...prices, { parts: [...FEES, ...PRICES, 'chargeAmount'], make }];
  }

  /** What a unit price makes of the line's amount. */
  private costOf(line: CargoValues, fee: string): number {
    return round(amountOf(line['chargeAmount']) * amountOf(line[priceOf(fee)]), this.settings.monetaryPrecision);
  }

  /** Each figure's total, rounded like a unit price. */
  sumUp(lines: readonly CargoValues[], fields: readonly string[]): Record<string, number> {
    const total = (field: string): number => sum(lines.map((line) => line[field]));
    return Object.fromEntries(fields.map((field) => [field, round(total(field), this.settings.unitPricePrecision)]));
  }

  /** Takes the charge amount from the measure that the unit names. False for units that name none. */
  private chargeUnitChanged(line: Line, changed: string): boolean {
    const { weightUnitIsTon, numberPrecision } = this.settings;
    const asItIs = (amount: number): number => amount;
    const inTons = weightUnitIsTon ? asItIs : (weight: number) => round(weight / 1000, numberPrecision);
    const inKilograms = weightUnitIsTon ? (weight: number) => round(weight * 1000, numberPrecision) : asItIs;
    const measures = new Map([
      [ChargeUnitEnum.ChargeUnit1, { field: 'numberOfPackage', convert: asItIs }],
      [ChargeUnitEnum.ChargeUnit2, { field: 'grossWeight', convert: inTons }],
      [ChargeUnitEnum.ChargeUnit3, { field: 'volume', convert: asItIs }],
      [ChargeUnitEnum.ChargeUnit4, { field: 'grossWeight', convert: inKilograms }],
    ]);
    const measure = measures.get(Number(line['chargeUnit']));
    if (!measure) return false;
    const { field, convert } = measure;
    // An amount that was corrected by hand isn't lost to a measure that has nothing to do with it.
    if (amountOf(line['chargeAmount']) && changed !== field && changed !== 'chargeUnit') return true;
    line['chargeAmount'] = (line[field] ?? '') === '' ? null : convert(amountOf(line[field]));
    return true;
  }

  /** Fees from unit prices. A lump sum stays as it is and gets its unit price once there is an amount. */
  private unitPricesChanged(line: Line, lumpSums: readonly string[]): void {
    const { monetaryPrecision, unitPricePrecision } = this.settings;
    const amount = amountOf(line['chargeAmount']);
    let prices = 0;
    let lumpSum = 0;
    for (const fee of FEES) {
      const price = amountOf(line[priceOf(fee)]);
      const isLumpSum = lumpSums.includes(fee);
      prices += price;
      if (price && (amount || !isLumpSum)) {
        line[fee] = this.costOf(line, fee);
      } else if (isLumpSum) {
        lumpSum += amountOf(line[fee]);
        if (amount) line[priceOf(fee)] = round(amountOf(line[fee]) / amount, unitPricePrecision);
      }
    }
    line['feeAmount'] = round(amount * prices + lumpSum, monetaryPrecision);
    line['feeAmountUnitPrice'] = round(prices + (amount ? lumpSum / amount : 0), unitPricePrecision);
  }

  /**
   * Unit prices from fees. Without an amount there are none to tell, and the fees are lump sums. A fee that was emptied
   * takes its unit price along, or the next weight would bring it back.
   */
  private feesChanged(line: Line, changed: string): void {
    const { monetaryPrecision, unitPricePrecision } = this.settings;
    const amount = amountOf(line['chargeAmount']);
    let total = 0;
    for (const fee of FEES) {
      const value = amountOf(line[fee]);
      total += value;
      if (amount && (value || fee === changed)) line[priceOf(fee)] = round(value / amount, unitPricePrecision);
    }
    line['feeAmount'] = round(total, monetaryPrecision);
    if (amount) line['feeAmountUnitPrice'] = round(total / amount, unitPricePrecision);
  }
}

const isPriced = (line: CargoValues, fee: string): boolean =>
  !!amountOf(line['chargeAmount']) && !!amountOf(line[priceOf(fee)]);

/** Whether a fee counts as in the line from which it comes. One whose price was cleared doesn't. */
const isCounting = (line: CargoValues, fee: string, sides: readonly CargoValues[]): boolean =>
  isPriced(line, fee) ||
  sides.some((side) => {
    if (!isSame(side[fee], line[fee])) return false;
    return amountOf(side[priceOf(fee)])
      ? !!amountOf(line[priceOf(fee)])
      : !amountOf(side[fee]) || lumpSumsOf(side).includes(fee);
  });

/** A total that was entered without its parts stays. */
const hasParts = (line: CargoValues): boolean => [...FEES, ...PRICES].some((field) => amountOf(line[field]));

/**
 * The fees in the total that come from no unit price, or can't come from it without an amount. One whose price was
 * cleared stands there without counting.
 */
function lumpSumsOf(line: CargoValues): string[] {
  const total = (fees: string[]): number => sum(fees.map((fee) => line[fee]));
  const hasAmount = !!amountOf(line['chargeAmount']);
  const unpriced = FEES.filter((fee) => amountOf(line[fee]) && !(hasAmount && amountOf(line[priceOf(fee)])));
  const rest = amountOf(line['feeAmount'] ?? total(FEES)) - total(FEES.filter((fee) => !unpriced.includes(fee)));
  return Math.abs(rest - total(unpriced)) < Math.abs(rest) ? unpriced : [];
}
