/*
 * Declares one paged query over the property change log, filtered by time, user, object, property
 * and value.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { get, service } from '@api/core/service';
import type { Dayjs } from '@platform/date';
import { PagedResultDtoOfPropertyAuditLogListDto } from './property-audit-log-records';

/**
 * All eleven arguments are positional and optional, so a caller skips one with undefined: (start,
 * end, undefined, id) filters by dates and object. Several neighbours are strings, so the compiler
 * won't notice a swapped pair.
 */
@Injectable({ providedIn: 'root' })
export class PropertyAuditLogServiceProxy extends service('PropertyAuditLog', {
  getPropertyAuditLogs: get(
    (
      startDate?: Dayjs,
      endDate?: Dayjs,
      userName?: string,
      objectId?: Id,
      objectName?: string,
      propertyName?: string,
      oldValue?: string,
      newValue?: string,
      sorting?: string,
      maxResultCount?: number,
      skipCount?: number,
    ) => ({
      StartDate: startDate,
      EndDate: endDate,
      UserName: userName,
      ObjectId: objectId,
      ObjectName: objectName,
      PropertyName: propertyName,
      OldValue: oldValue,
      NewValue: newValue,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfPropertyAuditLogListDto,
  ),
}) {}
