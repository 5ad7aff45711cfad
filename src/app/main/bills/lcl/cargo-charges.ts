import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { ChargeUnitEnum } from '@api/waybills/enums';
import { areAlikeIn, isAlike, isSame } from '@kiv/form/values';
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
/** What charge units measure. The others measure nothing. */
const MEASURES: Readonly<Record<number, keyof CreateOrUpdateCargoDto>> = {
  [inPackages]: 'numberOfPackage',
  [inTons]: 'grossWeight',
  [inVolume]: 'volume',
  [inKilograms]: 'grossWeight',
};
/** What the line's charge unit measures. */
export const measureOf = (line: CargoValues): string | undefined => MEASURES[Number(line['chargeUnit'])];

export const FEES = Object.keys(CreateOrUpdateCargoDto.fields).filter((field) => /^fee\d+$/.test(field));
const priceOf = (fee: string): string => fee + 'UnitPrice';
export const PRICES = FEES.map(priceOf);
/** All that figures depend on, and what these make. */
export const FIGURES: readonly string[] = [
  ...Object.values(MEASURES),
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
 *   figure        | was decided for                        | else
 *   charge amount | the charge unit and what that measures | is what the unit measures; one that measures nothing leaves it
 *   fee           | its unit price and the charge amount   | is what these come to; without a price it is a lump sum
 *   unit price    | its fee and the charge amount          | is what these come to; without an amount there is none
 *   total         | the fees                               | is their sum
 */
export class CargoCharges {
  constructor(private readonly settings: ChargeSettings) {}

  /** The line after an entry. `steps` are those before it, the latest first. */
  enter(steps: readonly CargoStep[], entry: CargoValues): CargoValues {
    const [{ line: before }] = steps;
    const line: Record<string, unknown> = { ...before, ...entry };
    if (areAlikeIn(Object.keys(entry), entry, before)) return line;
    const write = (figure: string, value: unknown): void => {
      if (!isSame(value, line[figure])) line[figure] = value;
    };
    /** A figure is what it was with these parts since it was last entered, or a new one. */
    const follow = (
      figure: string,
      parts: readonly string[],
      make: () => unknown,
      isOwn: (step: CargoStep) => boolean = () => true,
    ): void => {
      if (figure in entry) return;
      const last = steps.findIndex((_step, index) => isEntered(figure, steps, index));
      const valid = last < 0 ? steps : steps.slice(0, last + 1);
      const known = valid.find((step) => areAlikeIn(parts, step.line, line) && isOwn(step));
      write(figure, known ? known.line[figure] : make());
    };

    const measure = measureOf(line);
    const isPriced = [...FEES, ...PRICES].some((field) => field in entry);
    const lacksAmount = !amountOf(before['chargeAmount']) && !steps.some((step) => 'chargeAmount' in step.entry);
    // The server may hold a measure without its amount.
    if (isPriced && lacksAmount) write('chargeAmount', this.measured(line));
    else if (measure) follow('chargeAmount', ['chargeUnit', measure], () => this.measured(line));
    else
      follow(
        'chargeAmount',
        ['chargeUnit'],
        () => amountBefore(steps),
        (step) => isOwnAmount(step, steps, line),
      );

    for (const fee of FEES) {
      const price = priceOf(fee);
      // A price that is entered beside a lump sum waits for an amount.
      const waits = price in entry && !amountOf(line['chargeAmount']) && amountOf(line[fee]);
      if (fee in entry)
        follow(price, [fee, 'chargeAmount'], () =>
          // An emptied lump sum leaves the price that was entered.
          amountOf(line['chargeAmount']) || amountOf(line[fee]) ? this.priceFrom(line, fee) : priceBefore(fee, steps),
        );
      else if (amountOf(line[price])) follow(fee, [price, 'chargeAmount'], () => waits || this.costOf(line, fee));
      else if (price in entry) write(fee, this.feeWithoutPrice(fee, steps, line));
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
    const made: CargoValues = {
      chargeAmount: this.measured(line),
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

  /** The charge amount that the line's unit measures. */
  private measured(line: CargoValues): number | null {
    const { weightUnitIsTon, numberPrecision } = this.settings;
    const unit = Number(line['chargeUnit']);
    const measure = line[measureOf(line) ?? ''] ?? '';
    if (measure === '') return null;
    if (unit === inTons && !weightUnitIsTon) return round(amountOf(measure) / 1000, numberPrecision);
    if (unit === inKilograms && weightUnitIsTon) return round(amountOf(measure) * 1000, numberPrecision);
    return amountOf(measure);
  }

  /** What a unit price makes of the charge amount. */
  private costOf(line: CargoValues, fee: string): number {
    return round(amountOf(line['chargeAmount']) * amountOf(line[priceOf(fee)]), this.settings.monetaryPrecision);
  }

  /**
   * A fee whose unit price was emptied is what it would be if that had never been entered, whatever was weighed since: as
   * it was entered itself, or what a stored unit price makes that was typed over.
   */
  private feeWithoutPrice(fee: string, steps: readonly CargoStep[], line: CargoValues): unknown {
    const price = priceOf(fee);
    const isPriced = steps.map(({ entry }) => price in entry);
    const decided = steps.findIndex(
      (step, index) => isEntered(fee, steps, index) || (isEntered(price, steps, index) && !amountOf(step.line[price])),
    );
    if (decided >= 0) {
      const { line: own } = steps[decided];
      // A fee that was deleted beside the price is none.
      if (!amountOf(own[fee]) && isPriced.includes(true)) return own[fee];
      const beforePrice = isPriced.slice(0, decided).lastIndexOf(true) + 1;
      return steps[beforePrice].line[fee];
    }
    const { line: read } = steps.at(-1)!;
    // A stored line without a fee had none.
    if (!amountOf(read[fee]) || !amountOf(read[price])) return read[fee];
    const stored: CargoValues = { ...line, [price]: read[price] };
    const known = steps.find((step) => areAlikeIn([price, 'chargeAmount'], step.line, stored));
    if (known) return known.line[fee];
    // The price of a truck says nothing about kilograms: it counts for the last amount of trucks.
    const { line: own } = [{ line }, ...steps].find((step) => isAlike(step.line['chargeUnit'], read['chargeUnit']))!;
    const isAsRead = isAlike(own['chargeAmount'], read['chargeAmount']);
    return isAsRead ? read[fee] : this.costOf({ ...own, [price]: read[price] }, fee);
  }

  /** Without an amount a fee is a lump sum, which has no price. */
  private priceFrom(line: CargoValues, fee: string): number | null {
    const amount = amountOf(line['chargeAmount']);
    return amount ? round(amountOf(line[fee]) / amount, this.settings.unitPricePrecision) || null : null;
  }

  /** The sum of the unit prices, with all digits where they come from fees. */
  private priceOfAll(line: CargoValues): number | null {
    const amount = amountOf(line['chargeAmount']);
    const isCost = (fee: string): boolean => !amount || isAlike(line[fee], this.costOf(line, fee));
    const prices = FEES.map((fee) => (isCost(fee) ? line[priceOf(fee)] : amountOf(line[fee]) / amount));
    return round(sum(prices), this.settings.unitPricePrecision) || null;
  }
}

/** Whether a step was the entry of this figure, and no slip that was taken back at once. */
function isEntered(figure: string, steps: readonly CargoStep[], index: number): boolean {
  const { entry, line } = steps[index];
  return figure in entry && !isAlike(line[figure], steps[index + 1]?.line[figure]);
}

/** Whether a unit that measures nothing had this amount for itself: entered, stored, or for goods that measure the same. */
function isOwnAmount(step: CargoStep, steps: readonly CargoStep[], line: CargoValues): boolean {
  const isMeasuredAlike = areAlikeIn(Object.values(MEASURES), step.line, line);
  return (
    !!amountOf(step.line['chargeAmount']) && ('chargeAmount' in step.entry || step === steps.at(-1) || isMeasuredAlike)
  );
}

/** The charge amount that stands. After a wrong unit that had none it is the one before that. */
function amountBefore(steps: readonly CargoStep[]): unknown {
  const isOther = (index: number): boolean =>
    !isAlike(steps[index].line['chargeAmount'], steps[index + 1]?.line['chargeAmount']);
  return steps.find(
    ({ entry, line }, index) => amountOf(line['chargeAmount']) || (isOther(index) && !('chargeUnit' in entry)),
  )?.line['chargeAmount'];
}

/** A unit price as it was entered for the present amount, before its fee took it away. */
function priceBefore(fee: string, steps: readonly CargoStep[]): unknown {
  const price = priceOf(fee);
  let value = steps[0].line[price];
  for (const [index, { entry, line }] of steps.slice(0, -1).entries()) {
    const earlier = steps[index + 1].line;
    const isOther = (field: string): boolean => !isAlike(line[field], earlier[field]);
    if (price in entry || isOther('chargeAmount')) break;
    value = earlier[price];
  }
  return value;
}
