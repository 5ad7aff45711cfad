/*
 * Shapes one voucher for filling the edit form and for sending it back. Both records spread
 * accountingVoucherFields, so a field added to that set reaches the two of them.
 */
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, record } from '@api/core/record';
import { accountingVoucherFields } from './accounting-voucher-records';

export class EditAccountingVoucherDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalFields,
  operationTime: dateTime,
  ...actorNames,
  ...accountingVoucherFields,
  ...auditTrail,
}) {}

/**
 * Takes approvalInputs where the edit record takes approvalFields, leaves out actorNames and
 * auditTrail, and declares the id.
 */
export class CreateOrUpdateAccountingVoucherDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalInputs,
  operationTime: dateTime,
  ...accountingVoucherFields,
  id,
}) {}
