import { actorNames, auditTrail } from '@api/common/field-groups';
import { flag, id, json, record } from '@api/core/record';
import { driverFields } from '@api/transport/driver-records';

export class EditDriverDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  ...driverFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateDriverDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...driverFields,
  id,
}) {}
