/*
 * Declares the shapes in which workflows, their states, transitions and owner groups are listed,
 * loaded for editing and saved. The classes come from maps of field descriptors, from which
 * record() derives both reading with fromJS and writing with toJSON. A map shared by an edit and a
 * save class keeps the two in step, so a member added there is both read and sent. The order of
 * declaration is also the order of the members in the JSON written.
 */
import type { WFComparisonTypeEnum } from '@api/commerce/enums';
import { auditTrail } from '@api/common/field-groups';
import {
  dateTime,
  flag,
  id,
  type Id,
  json,
  listOf,
  memberOf,
  number,
  paged,
  plainList,
  record,
  text,
} from '@api/core/record';

const workFlowFields = { name: text, objectFullyQualifiedName: text, appServiceFullyQualifiedName: text };

export class WorkFlowListDto extends record({ rowNumber: number, ...workFlowFields, ...auditTrail }) {}
export class PagedResultDtoOfWorkFlowListDto extends paged(() => WorkFlowListDto) {}

export class EditWorkFlowDto extends record({ ...workFlowFields, ...auditTrail }) {}
/**
 * Of the audit trail only the id goes back. The constructor would copy further members of an edit
 * record, but toJSON writes declared fields alone, so they never reach the server.
 */
export class CreateOrUpdateWorkFlowDto extends record({ ...workFlowFields, id }) {}

export class WFStateListDto extends record({
  rowNumber: number,
  workFlowId: id,
  name: text,
  description: text,
  wfOwnerGroupId: id,
  ownerGroupName: text,
  isOwnerSubmitter: flag,
  ...auditTrail,
}) {}
export class PagedResultDtoOfWFStateListDto extends paged(() => WFStateListDto) {}

const statePropertyFields = { wfStateId: id, propertyName: text, required: flag, readOnly: flag };

export class WFStatePropertyListDto extends record({ rowNumber: number, ...statePropertyFields, ...auditTrail }) {}

const stateFields = { workFlowId: id, name: text, description: text, wfOwnerGroupId: id, isOwnerSubmitter: flag };

/**
 * The properties are read here as list records with a row number, while the save class declares
 * another element type. Writing a list calls toJSON of each element and converts nothing, so
 * elements passed on unchanged would also send their rowNumber.
 */
export class EditWFStateDto extends record({
  ...stateFields,
  wfStateProperties: listOf(() => WFStatePropertyListDto),
  ...auditTrail,
}) {}

/**
 * The id of a property comes in through the audit trail here, so dropping that spread would drop
 * the id as well.
 */
export class CreateOrUpdateWFStatePropertyDto extends record({ ...statePropertyFields, ...auditTrail }) {}

export class CreateOrUpdateWFStateDto extends record({
  ...stateFields,
  wfStateProperties: listOf(() => CreateOrUpdateWFStatePropertyDto),
  id,
}) {}

export class WFTransitionListDto extends record({
  rowNumber: number,
  workFlowId: id,
  name: text,
  description: text,
  fromWFStateId: id,
  fromStateName: text,
  toWFStateId: id,
  toStateName: text,
  postTransitionMethodName: text,
  transitionConditionPropertyName: text,
  comparisonType: memberOf<typeof WFComparisonTypeEnum>(),
  comparisonValue: json,
  comparisonTypeName: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfWFTransitionListDto extends paged(() => WFTransitionListDto) {}

/**
 * The names of the two states and of the comparison are left to the list record. The comparison
 * type is carried as its number without a check at run time, and the comparison value keeps
 * whatever JSON type it came with.
 */
const transitionFields = {
  workFlowId: id,
  name: text,
  description: text,
  fromWFStateId: id,
  toWFStateId: id,
  postTransitionMethodName: text,
  transitionConditionPropertyName: text,
  comparisonType: memberOf<typeof WFComparisonTypeEnum>(),
  comparisonValue: json,
};

export class EditWFTransitionDto extends record({ ...transitionFields, ...auditTrail }) {}
export class CreateOrUpdateWFTransitionDto extends record({ ...transitionFields, id }) {}

export class WFOwnerGroupListDto extends record({
  rowNumber: number,
  workFlowId: id,
  name: text,
  defaultUserId: id,
  defaultUserName: text,
  isDefaultSameAsLast: flag,
  description: text,
  memberCount: number,
  ...auditTrail,
}) {}
export class PagedResultDtoOfWFOwnerGroupListDto extends paged(() => WFOwnerGroupListDto) {}

const ownerGroupFields = {
  workFlowId: id,
  name: text,
  defaultUserId: id,
  isDefaultSameAsLast: flag,
  description: text,
};

export class EditWFOwnerGroupDto extends record({ ...ownerGroupFields, ...auditTrail }) {}
export class CreateOrUpdateWFOwnerGroupDto extends record({ ...ownerGroupFields, id }) {}

/** A member of an owner group, or a user found for it. */
export class WFOwnerGroupUserListDto extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  phoneNumber: text,
  profilePictureId: id,
  addedTime: dateTime,
  id,
}) {}
export class PagedResultDtoOfWFOwnerGroupUserListDto extends paged(() => WFOwnerGroupUserListDto) {}

export class UsersToWFOwnerGroupInput extends record({ userIds: plainList<Id>(), wfOwnerGroupId: id }) {}

/**
 * Paging travels in the body here. With group 5, a maximum of 10, a skip of 0 and no filter, the
 * body is {"wfOwnerGroupId":5,"maxResultCount":10,"skipCount":0}: zero is sent, an undefined
 * member is not.
 */
export class FindWFOwnerGroupUsersInput extends record({
  wfOwnerGroupId: id,
  maxResultCount: number,
  skipCount: number,
  filter: text,
}) {}
