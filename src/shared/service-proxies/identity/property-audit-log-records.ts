/*
 * Declares one entry of the property change log and its page. Old and new values are json, as the
 * properties differ in type; transferredMeaningType comes from an enum imported only as a type.
 */
import { dateTime, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { TransferredMeaningTypeEnum } from './enums';

/** One change of one property of a business record. */
export class PropertyAuditLogListDto extends record({
  operationTime: dateTime,
  rowNumber: number,
  userId: id,
  userName: text,
  objectId: id,
  objectName: text,
  propertyName: text,
  oldValue: json,
  newValue: json,
  transferredMeaningType: memberOf<typeof TransferredMeaningTypeEnum>(),
  transferredMeaning: json,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}

export class PagedResultDtoOfPropertyAuditLogListDto extends paged(() => PropertyAuditLogListDto) {}
