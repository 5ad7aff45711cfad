import { ChargeUnitEnum } from '@api/waybills/enums';
import { round } from '@kiv/format/round';

/** A cargo line's values by their fields. Figures may come as texts. */
export type CargoValues = Readonly<Record<string, unknown>>;
type Line = Record<string, unknown>;

export interface ChargeSettings {
  weightUnitIsTon: boolean;
  numberPrecision: number;
  monetaryPrecision: number;
  unitPricePrecision: number;
}

const FEES = Array.from({ length: 16 }, (_, index) => `fee${index + 1}`);
const PRICES = FEES.map((fee) => fee + 'UnitPrice');
const priceOf = (fee: string): string => fee + 'UnitPrice';
const MEASURES = ['numberOfPackage', 'grossWeight', 'volume', 'chargeUnit'];

export function amountOf(value: unknown): number {
  const amount = Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

/** Keeps a line's charge amount, fees, unit prices and totals in step. What was entered last leads. */
export class CargoCharges {
  constructor(private readonly settings: ChargeSettings) {}

  /** The line after a change of one field. */
  change(before: CargoValues, field: string, value: unknown): CargoValues {
    if (value === before[field]) return before;
    const line: Line = { ...before, [field]: value };
    const isFee = FEES.includes(field);
    const isMeasure = MEASURES.includes(field);
    if (!isFee && !isMeasure && !PRICES.includes(field) && field !== 'chargeAmount') return line;

    const needsAmount = isMeasure || (field !== 'chargeAmount' && !amountOf(line['chargeAmount']));
    if (needsAmount && !this.chargeUnitChanged(line) && !isFee) return line;
    if (isFee) this.feesChanged(line);
    else if (hasParts(line)) this.unitPricesChanged(line, lumpSumsOf(before));
    return line;
  }

  /** Each figure's total, rounded like a unit price. */
  sumUp(lines: readonly CargoValues[], fields: readonly string[]): Record<string, number> {
    const sum = (field: string): number => lines.reduce((total, line) => total + amountOf(line[field]), 0);
    return Object.fromEntries(fields.map((field) => [field, round(sum(field), this.settings.unitPricePrecision)]));
  }

  /** Takes the charge amount from the measure that the unit names. False for units that name none. */
  private chargeUnitChanged(line: Line): boolean {
    const { weightUnitIsTon, numberPrecision } = this.settings;
    const measure = (field: string, factor = 1): boolean => {
      const isEmpty = line[field] === null || line[field] === undefined || line[field] === '';
      const amount = amountOf(line[field]);
      line['chargeAmount'] = isEmpty ? null : factor === 1 ? amount : round(amount * factor, numberPrecision);
      return true;
    };
    switch (Number(line['chargeUnit'])) {
      case ChargeUnitEnum.ChargeUnit1:
        return measure('numberOfPackage');
      case ChargeUnitEnum.ChargeUnit2:
        return measure('grossWeight', weightUnitIsTon ? 1 : 0.001);
      case ChargeUnitEnum.ChargeUnit3:
        return measure('volume');
      case ChargeUnitEnum.ChargeUnit4:
        return measure('grossWeight', weightUnitIsTon ? 1000 : 1);
      default:
        return false;
    }
  }

  /** Fees from unit prices. A lump sum stays as it is and gets its unit price once there is an amount. */
  private unitPricesChanged(line: Line, lumpSums: readonly string[]): void {
    const { monetaryPrecision, unitPricePrecision } = this.settings;
    const amount = amountOf(line['chargeAmount']);
    let prices = 0;
    let lumpSum = 0;
    for (const fee of FEES) {
      const price = amountOf(line[priceOf(fee)]);
      if (price) {
        line[fee] = round(amount * price, monetaryPrecision);
        prices += price;
      } else if (lumpSums.includes(fee)) {
        lumpSum += amountOf(line[fee]);
        if (amount) line[priceOf(fee)] = round(amountOf(line[fee]) / amount, unitPricePrecision);
      }
    }
    line['feeAmount'] = round(amount * prices + lumpSum, monetaryPrecision);
    line['feeAmountUnitPrice'] = round(prices + (amount ? lumpSum / amount : 0), unitPricePrecision);
  }

  /** Unit prices from fees. Without an amount there are none to tell, and the fees are lump sums. */
  private feesChanged(line: Line): void {
    const { monetaryPrecision, unitPricePrecision } = this.settings;
    const amount = amountOf(line['chargeAmount']);
    let total = 0;
    for (const fee of FEES) {
      const value = amountOf(line[fee]);
      total += value;
      if (value && amount) line[priceOf(fee)] = round(value / amount, unitPricePrecision);
    }
    line['feeAmount'] = round(total, monetaryPrecision);
    if (amount) line['feeAmountUnitPrice'] = round(total / amount, unitPricePrecision);
  }
}

/** A total that was entered without its parts stays. */
const hasParts = (line: CargoValues): boolean => [...FEES, ...PRICES].some((field) => amountOf(line[field]));

/** The fees without a unit price that the total contains. One whose price was cleared stands there without counting. */
function lumpSumsOf(line: CargoValues): string[] {
  const sum = (fees: string[]): number => fees.reduce((total, fee) => total + amountOf(line[fee]), 0);
  const unpriced = FEES.filter((fee) => amountOf(line[fee]) && !amountOf(line[priceOf(fee)]));
  const rest = amountOf(line['feeAmount'] ?? sum(FEES)) - sum(FEES.filter((fee) => !unpriced.includes(fee)));
  return Math.abs(rest - sum(unpriced)) < Math.abs(rest) ? unpriced : [];
}
