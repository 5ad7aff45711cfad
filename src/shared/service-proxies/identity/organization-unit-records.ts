/*
 * Declares the records for the tree of organization units and for the users and roles assigned to
 * them. Each unit points to its parent by parentId, so a reader builds the tree from those links.
 * Separate inputs create, rename and move a unit or assign members to it.
 */
import { dateTime, id, listResult, number, paged, plainList, record, text, type Id } from '@api/core/record';

/** One unit of the tree; the server sends all units as one flat list. */
export class OrganizationUnitDto extends record({
  parentId: id,
  code: text,
  displayName: text,
  memberCount: number,
  roleCount: number,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}

export class ListResultDtoOfOrganizationUnitDto extends listResult(() => OrganizationUnitDto) {}

export class OrganizationUnitUserListDto extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  profilePictureId: id,
  addedTime: dateTime,
  id,
}) {}

export class PagedResultDtoOfOrganizationUnitUserListDto extends paged(() => OrganizationUnitUserListDto) {}

export class OrganizationUnitRoleListDto extends record({ displayName: text, name: text, addedTime: dateTime, id }) {}
export class PagedResultDtoOfOrganizationUnitRoleListDto extends paged(() => OrganizationUnitRoleListDto) {}

export class CreateOrganizationUnitInput extends record({ parentId: id, displayName: text }) {}
/**
 * Has no parent field; moving a unit takes MoveOrganizationUnitInput.
 */
export class UpdateOrganizationUnitInput extends record({ id, displayName: text }) {}
export class MoveOrganizationUnitInput extends record({ id, newParentId: id }) {}

/**
 * Several users go to one unit in a single input.
 */
export class UsersToOrganizationUnitInput extends record({ userIds: plainList<Id>(), organizationUnitId: id }) {}
export class RolesToOrganizationUnitInput extends record({ roleIds: plainList<Id>(), organizationUnitId: id }) {}

/**
 * Users and roles are searched with the same fields, so an edit here changes both inputs.
 */
const searchFields = { organizationUnitId: id, maxResultCount: number, skipCount: number, filter: text };
export class FindOrganizationUnitUsersInput extends record(searchFields) {}
export class FindOrganizationUnitRolesInput extends record(searchFields) {}
