import { actorNames, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, listOf, number, record } from '@api/core/record';
import { SettlementListDto } from '@api/finance/settlement-records';
import { transportationContent } from '@api/transport/transportation-fields';

export class EditTransportationDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...actorNames,
  ...transportationContent,
  settlements: listOf(() => SettlementListDto),
  ...auditTrail,
}) {}

export class CreateOrUpdateTransportationDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...transportationContent,
  id,
}) {}
