/*
 * Defines the records of two logs: calls of server methods, and changes to entities with the
 * properties that changed. An entity change and its property changes are separate records, fetched
 * by separate calls.
 */
import { dateTime, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { EntityChangeType } from './enums';

/** One call of a server method. */
export class AuditLogListDto extends record({
  userId: id,
  userName: text,
  impersonatorTenantId: id,
  impersonatorUserId: id,
  serviceName: text,
  methodName: text,
  parameters: json,
  executionTime: dateTime,
  executionDuration: number,
  clientIpAddress: text,
  clientName: text,
  browserInfo: text,
  exception: json,
  customData: json,
  id,
}) {}

export class PagedResultDtoOfAuditLogListDto extends paged(() => AuditLogListDto) {}

export class EntityChangeListDto extends record({
  userId: id,
  userName: text,
  changeTime: dateTime,
  entityTypeFullName: text,
  changeType: memberOf<typeof EntityChangeType>(),
  changeTypeName: text,
  entityChangeSetId: id,
  id,
}) {}

export class PagedResultDtoOfEntityChangeListDto extends paged(() => EntityChangeListDto) {}

/**
 * Points to its change through entityChangeId, the argument by which these records are fetched.
 * The old and new values are json, with the property's type name beside them.
 */
export class EntityPropertyChangeDto extends record({
  entityChangeId: id,
  newValue: json,
  originalValue: json,
  propertyName: text,
  propertyTypeFullName: text,
  tenantId: id,
  id,
}) {}
