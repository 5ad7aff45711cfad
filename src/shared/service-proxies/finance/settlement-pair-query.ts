/*
 * Defines filters for lists that pair a settlement with a bill, an outsourcing bill or a
 * transportation.
 */
import { nested, record } from '@api/core/record';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import { GetBillsInput } from '@api/waybills/bill-query';
import { GetOutsourcingBillsInput } from './outsourcing-bill-query';
import { GetSettlementsInput } from './settlement-query';

/**
 * Each filter sits under its own key, so equally named fields of the two cannot overwrite each
 * other.
 */
export class GetSettlementAndBillsInput extends record({
  settlement: nested(() => GetSettlementsInput),
  bill: nested(() => GetBillsInput),
}) {}

export class GetSettlementAndOutsourcingBillsInput extends record({
  settlement: nested(() => GetSettlementsInput),
  outsourcingBill: nested(() => GetOutsourcingBillsInput),
}) {}

export class GetSettlementAndTransportationsInput extends record({
  settlement: nested(() => GetSettlementsInput),
  transportation: nested(() => GetTransportationsInput),
}) {}
