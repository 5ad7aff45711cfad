import { actorNames, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { ObjectTypeEnum } from '@api/finance/enums';
import type { PositionTypeEnum } from '@api/waybills/enums';

/** Where an object lies or lay, and from where to where it moved. */
export class ObjectPositionListDto extends record({
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  row: json,
  ...actorNames,
  rowNumber: number,
  fromPositionType: memberOf<typeof PositionTypeEnum>(),
  fromPositionId: id,
  fromObjectPositionId: id,
  fromSameObjectPositionId: id,
  toPositionType: memberOf<typeof PositionTypeEnum>(),
  toPositionId: id,
  toObjectPositionId: id,
  toSameObjectPositionId: id,
  positionType: memberOf<typeof PositionTypeEnum>(),
  positionId: id,
  loadTime: dateTime,
  moveInTime: dateTime,
  moveOutTime: dateTime,
  moveOutBranchId: id,
  isMovedOut: flag,
  numberOfPackage: number,
  netWeight: number,
  grossWeight: number,
  volume: number,
  deliveryAmount: number,
  chargeAmount: number,
  objectName: text,
  objectTypeName: text,
  positionTypeName: text,
  positionName: text,
  object: json,
  position: json,
  objectPositionDuration: json,
  reportTime: dateTime,
  ...auditTrail,
}) {}
export class PagedResultDtoOfObjectPositionListDto extends paged(() => ObjectPositionListDto) {}

/** The quantities to move from one position to another. */
export class MoveObjectPosition extends record({
  branchId: id,
  numberOfPackage: number,
  netWeight: number,
  grossWeight: number,
  volume: number,
  deliveryAmount: number,
  chargeAmount: number,
  fromObjectPositionId: id,
  toPositionType: memberOf<typeof PositionTypeEnum>(),
  toPositionId: id,
}) {}
