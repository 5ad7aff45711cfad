/*
 * Holds the two shapes of one outgo, the one read into the edit form and the one sent to save it.
 * The fields are written out in both instead of being shared, so a new field must be added to
 * each, and to the list record if it should show there.
 */
import { actorNames, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, record, text } from '@api/core/record';
import type { ObjectTypeEnum, PaymentTypeEnum, SettlementTypeEnum } from './enums';

export class EditOutgoDto extends record({
  tenantId: id,
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  row: json,
  isAnyAuditedPropertyChanged: flag,
  ...actorNames,
  operationTime: dateTime,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  outgoType: text,
  accountType: text,
  amount: number,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
  ...auditTrail,
}) {}

/**
 * Drops the actorNames and auditTrail that the edit record has, and declares the id.
 */
export class CreateOrUpdateOutgoDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  row: json,
  operationTime: dateTime,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  outgoType: text,
  accountType: text,
  amount: number,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
  id,
}) {}
