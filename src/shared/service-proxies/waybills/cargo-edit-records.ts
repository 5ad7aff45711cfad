import { flag, id, json, memberOf, record } from '@api/core/record';
import { actorNames, auditTrail } from '@api/common/field-groups';
import { cargoFields } from './cargo-fields';
import type { PositionTypeEnum } from './enums';

export class EditCargoDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  ...cargoFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateCargoDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...cargoFields,
  positionType: memberOf<typeof PositionTypeEnum>(),
  positionId: id,
  id,
}) {}
