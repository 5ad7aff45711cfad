import { exportFields, pagingFields } from '@api/common/field-groups';
import { dateTime, flag, id, memberOf, plainList, record, text, type Id } from '@api/core/record';
import type { ObjectTypeEnum } from '@api/finance/enums';
import type { TransportationServiceTypeEnum } from '@api/transport/enums';
import type { PositionTypeEnum } from '@api/waybills/enums';

export class GetObjectPositionsInput extends record({
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  positionType: memberOf<typeof PositionTypeEnum>(),
  positionId: id,
  reportTime: dateTime,
  moveInTimeFrom: dateTime,
  moveInTimeTo: dateTime,
  moveOutTimeFrom: dateTime,
  moveOutTimeTo: dateTime,
  isMovedOut: flag,
  fileName: text,
  fileTitle: text,
  fileSubtitle: text,
  fileRemark: text,
  ...exportFields,
  tenantId: id,
  objectIds: plainList<Id>(),
  positionIds: plainList<Id>(),
  transportationServiceType: memberOf<typeof TransportationServiceTypeEnum>(),
  excludedIds: plainList<Id>(),
  distinctPropertyName: text,
  ...pagingFields,
}) {}
