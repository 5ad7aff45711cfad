import { dateTime, flag, id, listOf, memberOf, number, plainList, text, type Id } from '@api/core/record';
import type { CoordinateTypeEnum } from './enums';
import { CustomizedColumn } from './results';

/** Who made, changed and deleted a record, and when. */
export const auditTrail = {
  isDeleted: flag,
  deleterUserId: id,
  deletionTime: dateTime,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
};

/** The state of the check and of the three approval levels, as saved. */
export const approvalInputs = {
  isChecked: flag,
  checkerUserId: id,
  checkTime: dateTime,
  isApproved1: flag,
  approverUserId1: id,
  approveTime1: dateTime,
  isApproved2: flag,
  approverUserId2: id,
  approveTime2: dateTime,
  isApproved3: flag,
  approverUserId3: id,
  approveTime3: dateTime,
};

/** The same with the names of the people, as listed. */
export const approvalFields = {
  isChecked: flag,
  checkerUserId: id,
  checkTime: dateTime,
  checker: text,
  isApproved1: flag,
  approverUserId1: id,
  approveTime1: dateTime,
  isApproved2: flag,
  approverUserId2: id,
  approveTime2: dateTime,
  isApproved3: flag,
  approverUserId3: id,
  approveTime3: dateTime,
  approver1: text,
  approver2: text,
  approver3: text,
};

export const approvalFilters = {
  isChecked: flag,
  isApproved1: flag,
  isApproved2: flag,
  isApproved3: flag,
};

export const auditFilters = {
  isDeleted: flag,
  creatorSurname: text,
  creatorName: text,
  creationTimeFrom: dateTime,
  creationTimeTo: dateTime,
  lastModifierSurname: text,
  lastModifierName: text,
  lastModificationTimeFrom: dateTime,
  lastModificationTimeTo: dateTime,
};

export const deleterFilters = {
  deleterSurname: text,
  deleterName: text,
  deletionTimeFrom: dateTime,
  deletionTimeTo: dateTime,
};

/** The names of the people behind the audit trail. */
export const actorNames = {
  creator: text,
  lastModifier: text,
  deleter: text,
};

/** The columns and the rows of an Excel export. */
export const exportFields = {
  customizedColumns: listOf(() => CustomizedColumn),
  exportAllPages: flag,
  ids: plainList<Id>(),
};

export const pagingFields = {
  sorting: text,
  maxResultCount: number,
  skipCount: number,
};

export const addressFields = {
  provinceCode: text,
  cityCode: text,
  countyCode: text,
  streetCode: text,
  provinceName: text,
  cityName: text,
  countyName: text,
  streetName: text,
  detailedAddress: text,
  postCode: text,
  coordinateType: memberOf<typeof CoordinateTypeEnum>(),
  longitude: number,
  latitude: number,
  altitude: number,
};
