/*
 * Defines branch records for lists and editing, together with the users assigned to a branch.
 * Loading and saving both wrap the branch and its users in one object, so the two are handled
 * together.
 */
import type { CoordinateTypeEnum } from '@api/common/enums';
import { dateTime, flag, id, json, listOf, memberOf, nested, number, paged, record, text } from '@api/core/record';

/**
 * Spread into the list row and the editable branch, so a field added here shows up in both. The
 * station kinds are independent flags rather than one enum, which lets several be true at once.
 */
const branchFields = {
  tenantId: id,
  isActive: flag,
  provinceCode: json,
  cityCode: json,
  countyCode: json,
  streetCode: json,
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
  displaySequence: number,
  name: text,
  shortName: text,
  branchTypeCode: json,
  contact: text,
  mobilePhone: text,
  telephone: text,
  areaCode: text,
  contactWay: json,
  isCarrierStation: flag,
  isStartingStation: flag,
  isRoutingStation: flag,
  isEndStation: flag,
};

/** A station of the tenant; one branch may be of several kinds of station. */
export class BranchListDto extends record({
  ...branchFields,
  switchable: flag,
  isDefaultBranch: flag,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}

export class PagedResultDtoOfBranchListDto extends paged(() => BranchListDto) {}

/**
 * Leaves out the switchable and default flags and the change stamps, which only the list row has.
 */
export class BranchDto extends record({ ...branchFields, id }) {}

/** Whether a user works at a branch. */
export class BranchUserDto extends record({
  id,
  branchId: id,
  branchName: text,
  userId: id,
  userFullName: text,
  switchable: flag,
  isAssigned: flag,
}) {}

export class CreateOrUpdateBranchDto extends record({
  branch: nested(() => BranchDto),
  branchUsers: listOf(() => BranchUserDto),
}) {}

/**
 * Has the same two fields as the save input, so a loaded branch can be changed and sent back in
 * the same shape.
 */
export class EditBranchDto extends record({
  branch: nested(() => BranchDto),
  branchUsers: listOf(() => BranchUserDto),
}) {}
