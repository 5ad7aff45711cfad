/*
 * Shapes an outsourcing bill for editing and for saving, with region and outsourcingBillFields
 * common to both.
 */
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, listOf, record } from '@api/core/record';
import { region } from './field-groups';
import { outsourcingBillFields } from './outsourcing-bill-records';
import { SettlementListDto } from './settlement-records';

/**
 * Also brings the settlements as SettlementListDto rows; the save record doesn't declare them.
 */
export class EditOutsourcingBillDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalFields,
  operationTime: dateTime,
  ...region,
  ...actorNames,
  ...outsourcingBillFields,
  settlements: listOf(() => SettlementListDto),
  ...auditTrail,
}) {}

/**
 * Uses approvalInputs in place of approvalFields and has no actorNames or auditTrail.
 */
export class CreateOrUpdateOutsourcingBillDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalInputs,
  operationTime: dateTime,
  ...region,
  ...outsourcingBillFields,
  id,
}) {}
