/*
 * Defines the reimbursement record that is loaded for editing and the one that is sent to save it.
 * Both spread the common reimbursement fields, so a field added there reaches loading and saving
 * alike.
 */
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, plainList, record, type Id } from '@api/core/record';
import type { ObjectTypeEnum } from './enums';
import { reimbursementFields } from './reimbursement-records';

export class EditReimbursementDto extends record({
  tenantId: id,
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  row: json,
  isAnyAuditedPropertyChanged: flag,
  ...actorNames,
  ...approvalFields,
  operationTime: dateTime,
  ...reimbursementFields,
  ...auditTrail,
}) {}

/**
 * Carries the approval inputs instead of the approval fields, and no actor names or audit trail.
 * The last entry is shorthand for a field called id whose type is also id.
 */
export class CreateOrUpdateReimbursementDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  row: json,
  ...approvalInputs,
  operationTime: dateTime,
  ...reimbursementFields,
  objectIds: plainList<Id>(),
  id,
}) {}
