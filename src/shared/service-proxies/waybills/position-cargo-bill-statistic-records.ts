/*
 * Describes statistic rows in three parts, for position, cargo and bill, and the page that holds
 * such rows.
 */
import { nested, number, paged, record, text } from '@api/core/record';
import { BillStatistic } from './bill-statistic-records';
import { cargoProperties } from './cargo-fields';

/**
 * Holds figures only; what they are grouped by has to come from the cargo and bill parts.
 */
export class ObjectPositionStatistic extends record({
  rowNumber: number,
  count: number,
  numberOfPackage: number,
  netWeight: number,
  grossWeight: number,
  volume: number,
  deliveryAmount: number,
  chargeAmount: number,
}) {}

/**
 * The shared cargo properties are spread last, so one named like a field above would replace it.
 */
export class CargoStatistic extends record({
  rowNumber: number,
  count: number,
  cargoName: text,
  packing: text,
  size: text,
  numberOfPackage: number,
  netWeight: number,
  grossWeight: number,
  volume: number,
  deliveryAmount: number,
  chargeAmount: number,
  insuranceValue: number,
  ...cargoProperties,
}) {}

export class ObjectPositionAndCargoAndBillStatistic extends record({
  objectPositionStatistic: nested(() => ObjectPositionStatistic),
  cargoStatistic: nested(() => CargoStatistic),
  billStatistic: nested(() => BillStatistic),
}) {}
export class PagedResultDtoOfObjectPositionAndCargoAndBillStatistic extends paged(
  () => ObjectPositionAndCargoAndBillStatistic,
) {}
