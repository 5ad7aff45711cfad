import { ChargeUnitEnum } from '@api/waybills/enums';
import { isAlike, isSame } from '@kiv/form/values';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { amountOf, sum } from '@kiv/format/sum';

/** A cargo line's values by their fields. Figures may come as texts. */
export type CargoValues = Readonly<Record<string, unknown>>;

/** How a line stood after an entry. The line that all began with has none. */
export interface CargoStep {
  entry: CargoValues;
  line: CargoValues;
}

interface ChargeSettings {
  weightUnitIsTon: boolean;
  numberPrecision: number;
  monetaryPrecision: number;
  unitPricePrecision: number;
}

const FEES = countTo(16).map((n) => 'fee' + n);
const priceOf = (fee: string): string => fee + 'UnitPrice';
const PRICES = FEES.map(priceOf);
/** A fee and its unit price are one decision. */
export const pricedFees = FEES.map((fee) => [fee, priceOf(fee)]);

/** Every fee that stands in a line is charged. */
export const feeTotal = (line: CargoValues): number => sum(FEES.map((fee) => line[fee]));

/**
 * Keeps a line's charge amount, fees, unit prices and totals in step. What somebody has decided on stands as long as that
 * for which he has decided it, and is back with it:
 *
 *   figure        | was decided for                         | else
 *   charge amount | the charge unit and what that measures  | is what the unit measures, if it measures anything
 *   fee           | its unit price and the charge amount    | is what these come to; without a price it is a lump sum
 *   total         | the fees                                | is their sum
 */
export class CargoCharges {
  /** Which field each charge unit names, and what the charge amount is of it. */
  private readonly measures: Readonly<
    Record<number, [field: string, convert: (measure: number) => number] | undefined>
  >;

  constructor(private readonly settings: ChargeSettings) {
    const { weightUnitIsTon, numberPrecision } = settings;
    const asItIs = (amount: number): number => amount;
    this.measures = {
      [ChargeUnitEnum.ChargeUnit1]: ['numberOfPackage', asItIs],
      [ChargeUnitEnum.ChargeUnit2]: [
        'grossWeight',
        weightUnitIsTon ? asItIs : (weight) => round(weight / 1000, numberPrecision),
      ],
      [ChargeUnitEnum.ChargeUnit3]: ['volume', asItIs],
      [ChargeUnitEnum.ChargeUnit4]: [
        'grossWeight',
        weightUnitIsTon ? (weight) => round(weight * 1000, numberPrecision) : asItIs,
      ],
    };
  }

  /** The line after an entry. `steps` are those before it, the latest first. */
  enter(steps: readonly CargoStep[], entry: CargoValues): CargoValues {
    const [{ line: before }] = steps;
    let line: CargoValues = { ...before, ...entry };
    if (Object.keys(entry).every((field) => isAlike(entry[field], before[field]))) return line;
    /** Its value is the one that it had with these parts, or a new one. Undefined leaves it as it is. */
    const follow = (figure: string, parts: readonly string[], make: () => unknown): void => {
      if (figure in entry) return;
      const known = steps.find((step) => parts.every((part) => isAlike(step.line[part], line[part])));
      const value = known ? known.line[figure] : make();
      if ((known || value !== undefined) && !isSame(value, line[figure])) line = { ...line, [figure]: value };
    };
    const measure = this.measureOf(line);
    const isPriced = [...FEES, ...PRICES].some((field) => field in entry);
    // The server may hold a measure without its amount.
    if (isPriced && !amountOf(before['chargeAmount']) && !steps.some((step) => 'chargeAmount' in step.entry))
      line = { ...line, chargeAmount: measure?.amount ?? before['chargeAmount'] };
    else
      follow('chargeAmount', ['chargeUnit', ...(measure ? [measure.field] : [])], () =>
        measure ? measure.amount : (lineBefore('chargeUnit', steps, 'chargeAmount')['chargeAmount'] ?? null),
      );
    for (const fee of FEES) {
      const price = priceOf(fee);
      if (fee in entry) follow(price, [fee, 'chargeAmount'], () => this.priceFrom(line, fee));
      else if (amountOf(line[price]))
        // A price that is entered beside a lump sum waits for an amount.
        follow(
          fee,
          [price, 'chargeAmount'],
          () => (price in entry && !amountOf(line['chargeAmount']) && line[fee]) || this.costOf(line, fee),
        );
      else if (price in entry) line = { ...line, [fee]: lineBefore(price, steps, fee)[fee] };
    }
    follow('feeAmount', FEES, () => feeTotal(line));
    // A total that was emptied is made again with the next fee.
    if (!amountOf(line['feeAmount']) && FEES.some((fee) => !isSame(line[fee], before[fee])))
      line = { ...line, feeAmount: feeTotal(line) };
    follow('feeAmountUnitPrice', ['chargeAmount', ...FEES, ...PRICES], () => this.priceOfAll(line));
    return line;
  }

  /** The figures that somebody has agreed on: they aren't what their own parts come to. */
  agreed(line: CargoValues): string[] {
    const made: CargoValues = {
      chargeAmount: this.measureOf(line)?.amount,
      ...Object.fromEntries(FEES.map((fee) => [fee, this.costOf(line, fee)])),
      ...Object.fromEntries(FEES.map((fee) => [priceOf(fee), this.priceFrom(line, fee)])),
      feeAmount: feeTotal(line),
      feeAmountUnitPrice: this.priceOfAll(line),
    };
    return Object.keys(made).filter((figure) => !isAlike(made[figure], line[figure]));
  }

  /** Each figure's total. */
  sumUp(lines: readonly CargoValues[], fields: readonly string[]): Record<string, number> {
    return Object.fromEntries(fields.map((field) => [field, sum(lines.map((line) => line[field]))]));
  }

  /** What the line's charge unit measures, if it measures anything. */
  private measureOf(line: CargoValues): { field: string; amount: number | null } | undefined {
    const [field, convert] = this.measures[Number(line['chargeUnit'])] ?? [];
    if (!field) return undefined;
    const isEmpty = (line[field] ?? '') === '';
    return { field, amount: isEmpty ? null : convert!(amountOf(line[field])) };
  }

  /** What a unit price makes of the charge amount. */
  private costOf(line: CargoValues, fee: string): number {
    return round(amountOf(line['chargeAmount']) * amountOf(line[priceOf(fee)]), this.settings.monetaryPrecision);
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
      !amount || isAlike(line[fee], this.costOf(line, fee))
        ? amountOf(line[priceOf(fee)])
        : amountOf(line[fee]) / amount,
    );
    return round(sum(prices), this.settings.unitPricePrecision) || null;
  }
}

/**
 * How the line stood before a choice or a price made a figure what it is: what measures or costs nothing any more takes
 * that along, but for what was decided on since.
 */
function lineBefore(cause: string, steps: readonly CargoStep[], figure: string): CargoValues {
  let { line } = steps[0];
  for (const [index, step] of steps.slice(0, -1).entries()) {
    const earlier = steps[index + 1].line;
    if (figure in step.entry) break;
    if (!isAlike(step.line[cause], earlier[cause])) line = earlier;
  }
  return line;
}
