/*
 * Defines the settlement as loaded for editing and the narrower record that saves it.
 */
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, record } from '@api/core/record';
import { notesAndInvoice, settlementFields } from './settlement-records';

export class EditSettlementDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalFields,
  operationTime: dateTime,
  ...actorNames,
  ...settlementFields,
  ...auditTrail,
}) {}

/**
 * Spreads only the notes and invoice fields, so amounts and links to bills are not among its
 * fields. The payment deadline is named separately because it lies outside that group.
 */
export class CreateOrUpdateSettlementDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalInputs,
  operationTime: dateTime,
  paymentDeadline: dateTime,
  ...notesAndInvoice,
  id,
}) {}
