import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, number, record } from '@api/core/record';
import { offerContent } from '@api/trade/offer-records';

export class EditOfferDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalFields,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...actorNames,
  ...offerContent,
  ...auditTrail,
}) {}

export class CreateOrUpdateOfferDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalInputs,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...offerContent,
  id,
}) {}
