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

const {
  ChargeUnit1: inPackages,
  ChargeUnit2: inTons,
  ChargeUnit3: inVolume,
  ChargeUnit4: inKilograms,
} = ChargeUnitEnum;
/** What a charge unit measures. The others measure nothing. */
const MEASURES: Readonly<Record<number, string | undefined>> = {
  [inPackages]: 'numberOfPackage',
  [inTons]: 'grossWeight',
  [inVolume]: 'volume',
  [inKilograms]: 'grossWeight',
};

const FEES = countTo(16).map((n) => 'fee' + n);
const priceOf = (fee: string): string => fee + 'UnitPrice';
export const PRICES = FEES.map(priceOf);
/** All that figures depend on, and what these make. */
export const FIGURES: readonly string[] = [
  ...Object.values(MEASURES).flatMap((measure) => measure ?? []),
  ...['chargeUnit', 'chargeAmount', ...FEES, ...PRICES, 'feeAmount', 'feeAmountUnitPrice'],
];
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
  constructor(private readonly settings: ChargeSettings) {}

  /**
   * The line after an entry. `steps` are those before it, the latest first, and `older` those before the line was read again.
   */
  enter(steps: readonly CargoStep[], entry: CargoValues, older: readonly CargoStep[] = []): CargoValues {
    const [{ line: before }] = steps;
    const line: Record<string, unknown> = { ...before, ...entry };
    if (Object.keys(entry).every((field) => isAlike(entry[field], before[field]))) return line;
    const write = (figure: string, value: unknown): void => {
      if (!isSame(value, line[figure])) line[figure] = value;
    };
    /** A figure is what it was with these parts since it was last entered, or a new one. */
    const follow = (figure: string, parts: readonly string[], make: () => unknown): void => {
      if (figure in entry) return;
      const last = steps.findIndex(
        (step, index) => figure in step.entry && !isAlike(step.line[figure], steps[index + 1]?.line[figure]),
      );
      // Somebody else may have stored another figure since the older steps.
      const isAsRead = isAlike(steps.at(-1)!.line[figure], older.at(-1)?.line[figure]);
      const all = isAsRead ? [...steps, ...older] : steps;
      const valid = last < 0 ? all : steps.slice(0, last + 1);
      const known = valid.find((step) => parts.every((part) => isAlike(step.line[part], line[part])));
      write(figure, known ? known.line[figure] : make());
    };

    const measure = MEASURES[Number(line['chargeUnit'])];
    const isPriced = [...FEES, ...PRICES].some((field) => field in entry);
    const lacksAmount = !amountOf(before['chargeAmount']) && !steps.some((step) => 'chargeAmount' in step.entry);
    // The server may hold a measure without its amount.
    if (measure && isPriced && lacksAmount) write('chargeAmount', this.measured(line));
    else if (measure) follow('chargeAmount', ['chargeUnit', measure], () => this.measured(line));
    else follow('chargeAmount', ['chargeUnit'], () => valueBefore('chargeUnit', 'chargeAmount', steps));

    for (const fee of FEES) {
      const price = priceOf(fee);
      // A price that is entered beside a lump sum waits for an amount.
      const waits = price in entry && !amountOf(line['chargeAmount']) && amountOf(line[fee]);
      if (fee in entry) follow(price, [fee, 'chargeAmount'], () => this.priceFrom(line, fee));
      else if (amountOf(line[price])) follow(fee, [price, 'chargeAmount'], () => waits || this.costOf(line, fee));
      else if (price in entry) write(fee, valueBefore(price, fee, steps));
    }

    follow('feeAmount', FEES, () => feeTotal(line));
    // A total that was emptied is made again with the next fee.
    if (!amountOf(line['feeAmount']) && FEES.some((fee) => !isSame(line[fee], before[fee])))
      write('feeAmount', feeTotal(line));
    follow('feeAmountUnitPrice', ['chargeAmount', ...FEES, ...PRICES], () => this.priceOfAll(line));
    return line;
  }

  /** The figures that somebody has agreed on: they aren't what their own parts come to. */
  agreed(line: CargoValues): string[] {
    const amount = amountOf(line['chargeAmount']);
    const made: CargoValues = {
      chargeAmount: this.measured(line),
      ...Object.fromEntries(FEES.map((fee) => [fee, this.costOf(line, fee)])),
      ...Object.fromEntries(FEES.map((fee) => [priceOf(fee), amount && this.priceFrom(line, fee)])),
      feeAmount: feeTotal(line),
      feeAmountUnitPrice: this.priceOfAll(line),
    };
    return Object.keys(made).filter((figure) => !isAlike(made[figure], line[figure]));
  }

  /** Each figure's total. */
  sumUp(lines: readonly CargoValues[], fields: readonly string[]): Record<string, number> {
    return Object.fromEntries(fields.map((field) => [field, sum(lines.map((line) => line[field]))]));
  }

  /** The charge amount that the line's unit measures. */
  private measured(line: CargoValues): number | null {
    const { weightUnitIsTon, numberPrecision } = this.settings;
    const unit = Number(line['chargeUnit']);
    const measure = line[MEASURES[unit] ?? ''] ?? '';
    if (measure === '') return null;
    if (unit === inTons && !weightUnitIsTon) return round(amountOf(measure) / 1000, numberPrecision);
    if (unit === inKilograms && weightUnitIsTon) return round(amountOf(measure) * 1000, numberPrecision);
    return amountOf(measure);
  }

  /** What a unit price makes of the charge amount. */
  private costOf(line: CargoValues, fee: string): number {
    return round(amountOf(line['chargeAmount']) * amountOf(line[priceOf(fee)]), this.settings.monetaryPrecision);
  }

  /** Without an amount a fee tells no price. */
  private priceFrom(line: CargoValues, fee: string): unknown {
    const amount = amountOf(line['chargeAmount']);
    return amount ? round(amountOf(line[fee]) / amount, this.settings.unitPricePrecision) || null : line[priceOf(fee)];
  }

  /** The sum of the unit prices, with all digits where they come from fees. */
  private priceOfAll(line: CargoValues): number | null {
    const amount = amountOf(line['chargeAmount']);
    const isCost = (fee: string): boolean => !amount || isAlike(line[fee], this.costOf(line, fee));
    const prices = FEES.map((fee) => (isCost(fee) ? line[priceOf(fee)] : amountOf(line[fee]) / amount));
    return round(sum(prices), this.settings.unitPricePrecision) || null;
  }
}

/**
 * A figure as it was before a charge unit or a unit price made it. One that measures or costs nothing any more takes along
 * what it has made, but not what was entered since, or measured by the unit.
 */
function valueBefore(cause: string, figure: string, steps: readonly CargoStep[]): unknown {
  let value = steps[0].line[figure];
  for (const [index, { entry, line }] of steps.slice(0, -1).entries()) {
    const earlier = steps[index + 1].line;
    const isOther = (field: string): boolean => !isAlike(line[field], earlier[field]);
    if (figure in entry || (figure === 'chargeAmount' && isOther(figure) && !isOther(cause))) break;
    if (isOther(cause)) value = earlier[figure];
  }
  return value;
}
