/*
 * Defines the filters sent with payable and receivable statistics calls. Both filters share a
 * single set of fields, declared on the payable one, and include the common paging fields.
 */
import { pagingFields } from '@api/common/field-groups';
import { EnumItem } from '@api/common/results';
import { dateTime, flag, id, listOf, memberOf, record, text } from '@api/core/record';
import type { PaymentUnitEnum } from '@api/waybills/enums';
import type { SettlementTypeEnum, TimeIntervalEnum } from './enums';

export class GetPayableStatisticsInput extends record({
  branchId: id,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  exactMatch: flag,
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentUnit: memberOf<typeof PaymentUnitEnum>(),
  settlementTypes: listOf(() => EnumItem),
  paymentUnits: listOf(() => EnumItem),
  customerCode: text,
  businessCode: text,
  salesman: text,
  cargoName: text,
  senderId: id,
  senderName: text,
  receiverId: id,
  receiverName: text,
  exportAllPages: flag,
  timeInterval: memberOf<typeof TimeIntervalEnum>(),
  fillGaps: flag,
  receiverStatistics: flag,
  filter: text,
  ...pagingFields,
}) {}

/**
 * Takes over the field set of the class above, which must therefore be declared first. A field
 * added to or removed from the payable filter changes this one too.
 */
export class GetReceivableStatisticsInput extends record(GetPayableStatisticsInput.fields) {}
