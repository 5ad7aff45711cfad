/*
 * Defines the filter for settlement statistics and one data point of the answer, with its amounts
 * split into receivable and payable sides.
 */
import { EnumItem } from '@api/common/results';
import { dateTime, id, listOf, memberOf, number, record, text } from '@api/core/record';
import type { PaymentUnitEnum } from '@api/waybills/enums';
import type { SettlementTypeEnum, TimeIntervalEnum } from './enums';

export class GetSettlementStatisticsInput extends record({
  branchId: id,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  settlementTypes: listOf(() => EnumItem),
  timeInterval: memberOf<typeof TimeIntervalEnum>(),
}) {}

/**
 * A point holds both a text label and a date, and names one settlement type and one payment unit,
 * so several points may share a date.
 */
export class DailySettlementStatistic extends record({
  label: text,
  date: dateTime,
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentUnit: memberOf<typeof PaymentUnitEnum>(),
  amount: number,
  receivableAmount: number,
  received: number,
  unreceived: number,
  payableAmount: number,
  paid: number,
  unpaid: number,
}) {}
