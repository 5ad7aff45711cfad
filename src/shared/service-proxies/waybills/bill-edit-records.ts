import { dateTime, flag, id, json, listOf, number, record } from '@api/core/record';
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { SettlementListDto } from '@api/finance/settlement-records';
import { consignmentFields, costFields, paymentFields } from './bill-fields';

export class EditBillDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalFields,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  isCompleted: flag,
  ...actorNames,
  ...consignmentFields,
  ...costFields,
  outsourcingBranchId: id,
  outsourcingBillId: id,
  receiverConfirmedBranchId: id,
  receiverConfirmationId: id,
  ...paymentFields,
  settlements: listOf(() => SettlementListDto),
  settlementsOfTransportation: listOf(() => SettlementListDto),
  ...auditTrail,
}) {}

export class CreateOrUpdateBillDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalInputs,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  isCompleted: flag,
  ...consignmentFields,
  ...costFields,
  ...paymentFields,
  id,
}) {}
