/*
 * Defines the filters for outsourcing bills, alone or together with the waybills they belong to.
 * The combined input nests the two complete filters instead of merging their fields.
 */
import { approvalFilters, exportFields, pagingFields } from '@api/common/field-groups';
import { dateTime, flag, id, memberOf, nested, number, plainList, record, text, type Id } from '@api/core/record';
import { GetBillsInput } from '@api/waybills/bill-query';
import type { ChargeUnitEnum, TransportationModeEnum } from '@api/waybills/enums';
import type { OutsourcingPaymentModeEnum, OutsourcingTypeEnum } from './enums';
import { branchAndAuditFilters, region } from './field-groups';

/**
 * The region set is the one the bill records use, so the filter has the same field names as the
 * rows. Numbers and times are split into From and To bounds, while billId takes one bill and
 * billIds a plain list of ids.
 */
export class GetOutsourcingBillsInput extends record({
  ...branchAndAuditFilters,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  ...region,
  printTimesFrom: number,
  printTimesTo: number,
  exactMatch: flag,
  isActive: flag,
  ...approvalFilters,
  billId: id,
  billIds: plainList<Id>(),
  partnerId: id,
  partnerName: text,
  partnerContact: text,
  partnerMobilePhone: text,
  partnerTelephone: text,
  partnerAddress: text,
  endStation: text,
  outsourcingType: memberOf<typeof OutsourcingTypeEnum>(),
  transportationMode: memberOf<typeof TransportationModeEnum>(),
  chargeUnit: memberOf<typeof ChargeUnitEnum>(),
  outsourcingPaymentMode: memberOf<typeof OutsourcingPaymentModeEnum>(),
  unitPriceFrom: number,
  unitPriceTo: number,
  transportationTermFrom: number,
  transportationTermTo: number,
  outsourcingBillNumber: text,
  externalNumber: text,
  externalTenancyName: text,
  attachNote: text,
  remark: text,
  chargeFrom: number,
  chargeTo: number,
  feeAmountFrom: number,
  feeAmountTo: number,
  costAmountFrom: number,
  costAmountTo: number,
  balanceFrom: number,
  balanceTo: number,
  counterBalanceFrom: number,
  counterBalanceTo: number,
  ...exportFields,
  distinctPropertyName: text,
  filter: text,
  ...pagingFields,
}) {}

/**
 * Nesting keeps equal field names on the two sides from overwriting each other. Paging and export
 * fields therefore sit inside the nested filters: a caller sets them on outsourcingBill, as there
 * are none at the top level.
 */
export class GetOutsourcingBillAndBillsInput extends record({
  outsourcingBill: nested(() => GetOutsourcingBillsInput),
  bill: nested(() => GetBillsInput),
}) {}
