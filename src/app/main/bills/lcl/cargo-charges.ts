import { ChargeUnitEnum } from '@api/waybills/enums';
import type { KivTotal } from '@kiv/form/totals';
import { definedIn, isAlike, isSame, omit } from '@kiv/form/values';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { amountOf, sum } from '@kiv/format/sum';

/** A cargo line's values by their fields. Figures may come as texts. */
export type CargoValues = Readonly<Record<string, unknown>>;

interface ChargeSettings {
  weightUnitIsTon: boolean;
  numberPrecision: number;
  monetaryPrecision: number;
  unitPricePrecision: number;
}

/** What some figures make of others once they have changed. What is undefined stays as it is. */
interface Rule extends Pick<KivTotal, 'isStrict' | 'isFactor'> {
  parts: readonly string[];
  /**
   * `before` is the line without the changes, `entered` what was entered in it, the latest last. `shown` is what stands
   * on the screen until then.
   */
  make: (line: CargoValues, before: CargoValues, entered: readonly string[], shown: CargoValues) => CargoValues;
}

const FEES = countTo(16).map((n) => 'fee' + n);
const priceOf = (fee: string): string => fee + 'UnitPrice';
const PRICES = FEES.map(priceOf);
/** A fee and its unit price are one decision. */
export const pricedFees = FEES.map((fee) => [fee, priceOf(fee)]);

/** Every fee that stands in a line is charged. */
export const feeTotal = (line: CargoValues): number => sum(FEES.map((fee) => line[fee]));

const isPriced = (field: string): boolean => FEES.includes(field) || PRICES.includes(field);
const isChanged = (fields: readonly string[], line: CargoValues, before: CargoValues): boolean =>
  fields.some((field) => !isSame(line[field], before[field]));

/** Keeps a line's charge amount, fees, unit prices and totals in step: for one clerk, and for two who have changed them. */
export class CargoCharges {
  /** One whose figures others are made of stands before these. */
  private readonly rules: readonly Rule[];

  constructor(private readonly settings: ChargeSettings) {
    const { weightUnitIsTon, numberPrecision } = settings;
    const asItIs = (amount: number): number => amount;
    const inTons = weightUnitIsTon ? asItIs : (weight: number) => round(weight / 1000, numberPrecision);
    const inKilograms = weightUnitIsTon ? (weight: number) => round(weight * 1000, numberPrecision) : asItIs;
    /** The charge amount is the measure that the unit names, until it is corrected by hand. */
    const measured = (unit: ChargeUnitEnum, field: string, convert: (measure: number) => number): Rule => ({
      parts: ['chargeUnit', field],
      make: (line) =>
        Number(line['chargeUnit']) === unit
          ? { chargeAmount: (line[field] ?? '') === '' ? null : convert(amountOf(line[field])) }
          : {},
      isFactor: true,
    });
    this.rules = [
      measured(ChargeUnitEnum.ChargeUnit1, 'numberOfPackage', asItIs),
      measured(ChargeUnitEnum.ChargeUnit2, 'grossWeight', inTons),
      measured(ChargeUnitEnum.ChargeUnit3, 'volume', asItIs),
      measured(ChargeUnitEnum.ChargeUnit4, 'grossWeight', inKilograms),
      ...FEES.map((fee): Rule => ({
        parts: [priceOf(fee), 'chargeAmount'],
        make: (line, before, entered, shown) => {
          if (![line, shown].some((one) => amountOf(one[priceOf(fee)]))) return {};
          const isLeading = !!amountOf(line['chargeAmount']) && isPriceLast(fee, entered);
          const cost = isLeading || !isLumpSum(fee, before) ? this.costOf(line, fee) : undefined;
          return { [fee]: cost ?? before[fee] };
        },
      })),
      ...FEES.map((fee): Rule => ({
        parts: [fee, 'chargeAmount'],
        make: (line, _before, entered) =>
          isSame(line[fee], this.costOf(line, fee)) || isPriceLast(fee, entered)
            ? {}
            : { [priceOf(fee)]: this.priceFrom(line, fee) },
        isStrict: true,
      })),
      { parts: FEES, make: (line) => ({ feeAmount: feeTotal(line) }) },
      { parts: [...FEES, ...PRICES], make: (line) => ({ feeAmountUnitPrice: this.priceOfAll(line) }) },
    ];
  }

  /**
   * The line after a change of one field. `entered` was entered before. `earlier` is how the line has stood, the latest
   * first: after a slip in its parts a figure that was agreed on is back.
   */
  change(
    before: CargoValues,
    field: string,
    value: unknown,
    entered: readonly string[] = [],
    earlier: readonly CargoValues[] = [],
  ): CargoValues {
    if (isAlike(value, before[field])) return { ...before, [field]: value };
    let line: CargoValues = { ...before, [field]: value };
    // The server may hold a measure without its amount.
    if (!amountOf(before['chargeAmount']) && isPriced(field)) before = omit(before, ['chargeUnit']);
    for (const { parts, make } of this.rules) {
      if (!isChanged(parts, line, before)) continue;
      const made = omit(definedIn(make(line, before, [...entered, field], before)), [field]);
      const known = earlier.find((one) => !isChanged(parts, line, one));
      for (const figure of Object.keys(made).filter((one) => isChanged([one], made, line)))
        line = { ...line, [figure]: known?.[figure] || made[figure] };
    }
    return line;
  }

  /** The same for the work of two people on one line. */
  totals(entered: () => readonly string[]): readonly KivTotal[] {
    return this.rules.map((rule) => ({
      ...rule,
      make: (line, stored, shown) => rule.make(line, stored, entered(), shown),
    }));
  }

  /** Each figure's total. */
  sumUp(lines: readonly CargoValues[], fields: readonly string[]): Record<string, number> {
    return Object.fromEntries(fields.map((field) => [field, sum(lines.map((line) => line[field]))]));
  }

  /** What a unit price makes of the line's amount. */
  private costOf(line: CargoValues, fee: string): number | undefined {
    const price = amountOf(line[priceOf(fee)]);
    return price ? round(amountOf(line['chargeAmount']) * price, this.settings.monetaryPrecision) : undefined;
  }

  /** Without an amount there is no price to tell. */
  private priceFrom(line: CargoValues, fee: string): number | null | undefined {
    const amount = amountOf(line['chargeAmount']);
    return amount ? round(amountOf(line[fee]) / amount, this.settings.unitPricePrecision) || null : undefined;
  }

  /** The sum of the unit prices, with all digits where they come from fees. */
  private priceOfAll(line: CargoValues): number | null {
    const amount = amountOf(line['chargeAmount']);
    const prices = FEES.map((fee) =>
      !amount || isSame(line[fee], this.costOf(line, fee)) ? line[priceOf(fee)] : amountOf(line[fee]) / amount,
    );
    const total = prices.reduce((all: number, price) => all + amountOf(price), 0);
    return round(total, this.settings.unitPricePrecision) || null;
  }
}

/** It comes from no unit price, or can't come from it without an amount. */
const isLumpSum = (fee: string, line: CargoValues): boolean =>
  !!amountOf(line[fee]) && !(amountOf(line['chargeAmount']) && amountOf(line[priceOf(fee)]));

/** What was entered last leads. */
const isPriceLast = (fee: string, entered: readonly string[]): boolean =>
  entered.lastIndexOf(priceOf(fee)) > entered.lastIndexOf(fee);
