import { actorNames, addressFields, auditTrail } from '@api/common/field-groups';
import { flag, id, json, record } from '@api/core/record';
import { warehouseFields } from '@api/transport/warehouse-records';

export class EditWarehouseDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...addressFields,
  ...actorNames,
  ...warehouseFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateWarehouseDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...addressFields,
  ...warehouseFields,
  id,
}) {}
