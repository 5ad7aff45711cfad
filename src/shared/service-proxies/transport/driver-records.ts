import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { DriverTypeEnum } from '@api/transport/enums';

/** The items of the driving licence, then what the branch notes about the driver. */
export const driverFields = {
  driverName: text,
  credentialNumber: text,
  sex: text,
  nationality: text,
  address: text,
  dateOfBirth: dateTime,
  dateOfFirstIssue: dateTime,
  driverClass: text,
  validPeriodFrom: dateTime,
  validPeriodTo: dateTime,
  driverType: memberOf<typeof DriverTypeEnum>(),
  alphabetCode: text,
  mobilePhone: text,
  telephone: text,
  depositBank: text,
  bankAccount: text,
  bankAccountName: text,
  attachNote: text,
  remark: text,
};

export class DriverListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  ...driverFields,
  driverTypeName: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfDriverListDto extends paged(() => DriverListDto) {}

export class GetDriversInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  ...driverFields,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
