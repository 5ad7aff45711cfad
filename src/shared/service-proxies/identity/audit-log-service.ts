/*
 * Describes the calls that read the audit log and the history of entity changes, as pages or Excel
 * files. Filters are positional arguments that small functions turn into named query fields. A
 * page and its export share one such function, so their arguments cannot drift apart.
 */
import { Injectable } from '@angular/core';
import { FileDto, NameValueDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { get, none, recordList, service } from '@api/core/service';
import type { Dayjs } from '@platform/date';
import {
  EntityPropertyChangeDto,
  PagedResultDtoOfAuditLogListDto,
  PagedResultDtoOfEntityChangeListDto,
} from './audit-log-records';

/**
 * The order of parameters is the contract with callers: inserting one in the middle shifts all
 * later arguments, often without a type error between neighbours of the same type. Filters left
 * out become undefined.
 */
const auditLogFilter = (
  startDate?: Dayjs,
  endDate?: Dayjs,
  userName?: string,
  serviceName?: string,
  methodName?: string,
  browserInfo?: string,
  hasException?: boolean,
  minExecutionDuration?: number,
  maxExecutionDuration?: number,
  sorting?: string,
  maxResultCount?: number,
  skipCount?: number,
) => ({
  StartDate: startDate,
  EndDate: endDate,
  UserName: userName,
  ServiceName: serviceName,
  MethodName: methodName,
  BrowserInfo: browserInfo,
  HasException: hasException,
  MinExecutionDuration: minExecutionDuration,
  MaxExecutionDuration: maxExecutionDuration,
  Sorting: sorting,
  MaxResultCount: maxResultCount,
  SkipCount: skipCount,
});

/**
 * With 20 rows a page, the third page needs maxResultCount 20 and skipCount 40, preceded by
 * undefined for unused filters.
 */
const entityChangeFilter = (
  startDate?: Dayjs,
  endDate?: Dayjs,
  userName?: string,
  entityTypeFullName?: string,
  sorting?: string,
  maxResultCount?: number,
  skipCount?: number,
) => ({
  StartDate: startDate,
  EndDate: endDate,
  UserName: userName,
  EntityTypeFullName: entityTypeFullName,
  Sorting: sorting,
  MaxResultCount: maxResultCount,
  SkipCount: skipCount,
});

/**
 * Changes of one entity are selected by type name and id, without dates or user. The property call
 * sends its key in camel case, unlike the filters.
 */
@Injectable({ providedIn: 'root' })
export class AuditLogServiceProxy extends service('AuditLog', {
  getAuditLogs: get(auditLogFilter, PagedResultDtoOfAuditLogListDto),
  getAuditLogsToExcel: get(auditLogFilter, FileDto),
  getEntityHistoryObjectTypes: get(none, recordList(NameValueDto)),
  getEntityChanges: get(entityChangeFilter, PagedResultDtoOfEntityChangeListDto),
  getEntityTypeChanges: get(
    (entityTypeFullName?: string, entityId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      EntityTypeFullName: entityTypeFullName,
      EntityId: entityId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfEntityChangeListDto,
  ),
  getEntityChangesToExcel: get(entityChangeFilter, FileDto),
  getEntityPropertyChanges: get((entityChangeId?: Id) => ({ entityChangeId }), recordList(EntityPropertyChangeDto)),
}) {}
