import { TransportationTypeEnum } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import { PaymentUnitEnum } from '@api/waybills/enums';
import { countTo } from '@kiv/format/count-to';
import { round } from '@kiv/format/round';
import { sum } from '@kiv/format/sum';

type Trip = Readonly<Partial<EditTransportationDto>>;

export const costNumbers = countTo(24);
export const costField = (n: number) => `cost${n}` as 'cost1';
export const paymentUnitField = (n: number) => `paymentUnit${n}` as 'paymentUnit1';

/** The first and the last cost of each type of transport. */
const ranges: Readonly<Record<number, readonly [first: number, last: number] | undefined>> = {
  [TransportationTypeEnum.None]: [1, 24],
  [TransportationTypeEnum.Highway]: [1, 5],
  [TransportationTypeEnum.Railway]: [7, 7],
  [TransportationTypeEnum.Waterway]: [13, 13],
  [TransportationTypeEnum.Airway]: [19, 19],
};

/** The costs that are shown for a type of transport. Others that hold an amount count all the same. */
export function shownCosts(type: TransportationTypeEnum | undefined): number[] {
  const [first, last] = ranges[type ?? NaN] ?? [1, 12];
  return costNumbers.filter((n) => n >= first && n <= last);
}

export function noCosts() {
  const fields = costNumbers.flatMap((n) => [
    [costField(n), null],
    [paymentUnitField(n), PaymentUnitEnum.None],
  ]);
  return { ...Object.fromEntries(fields), costRemark: '' };
}

export const costTotal = (trip: Trip, precision: number): number =>
  round(sum(costNumbers.map((n) => trip[costField(n)])), precision);

/**
 * What the costs still lack before they can be stored: the row that it belongs to, and what it is called. Only rows that
 * are shown can be filled in.
 */
export function lackingAtCosts(
  trip: Trip,
  unitIsRequired: boolean,
  isShown: (row: string) => boolean,
): { row: string; names: string[] } | undefined {
  const rowOf = (n: number): string => `TransportationPaymentUnit${n}`;
  const isUnpaid = (n: number): boolean =>
    Number(trip[costField(n)]) > 0 && !Number(trip[paymentUnitField(n)]) && isShown(rowOf(n));
  const unpaid = unitIsRequired && Number(trip.costAmount) > 0 && costNumbers.find(isUnpaid);
  if (unpaid) return { row: rowOf(unpaid), names: [`TransportationCost${unpaid}`, 'PaymentUnit'] };
  const remark = 'TransportationCostRemark';
  return Number(trip.cost1) > 0 && !trip.costRemark && isShown(remark) ? { row: remark, names: [remark] } : undefined;
}
