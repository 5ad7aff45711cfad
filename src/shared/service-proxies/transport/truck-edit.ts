import { actorNames, auditTrail } from '@api/common/field-groups';
import { flag, id, json, record, text } from '@api/core/record';
import { truckFields } from '@api/transport/truck-records';

export class EditTruckDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  ...truckFields,
  driverId: id,
  driverName: text,
  trailerId: id,
  trailerName: text,
  ...auditTrail,
}) {}

export class CreateOrUpdateTruckDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...truckFields,
  driverId: id,
  driverName: text,
  trailerId: id,
  trailerName: text,
  id,
}) {}
