/*
 * Defines the filter that the income list, its total, its export and the income statistics all
 * send, so a change to a field here affects both services.
 */
import { exportFields, pagingFields } from '@api/common/field-groups';
import { EnumItem } from '@api/common/results';
import { dateTime, flag, id, json, listOf, memberOf, record, text } from '@api/core/record';
import type { ObjectTypeEnum, PaymentTypeEnum, SettlementTypeEnum } from './enums';
import { branchAndAuditFilters } from './field-groups';

/**
 * Payment and settlement types can be given as one code or, in paymentTypes and settlementTypes,
 * as a list of EnumItem. Ranges are split into From and To fields.
 */
export class GetIncomesInput extends record({
  ...branchAndAuditFilters,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  exactMatch: flag,
  id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentTypes: listOf(() => EnumItem),
  settlementTypes: listOf(() => EnumItem),
  paymentOrderId: id,
  outTradeNo: text,
  incomeType: text,
  accountType: text,
  // The bounds go to the server as the user typed them.
  amountFrom: json,
  amountTo: json,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
