import {
  dateTime,
  flag,
  id,
  json,
  listOf,
  nested,
  owned,
  paged,
  plainList,
  record,
  text,
  type Id,
} from '@api/core/record';
import { BranchUserDto } from './branch-records';
import { OrganizationUnitDto } from './organization-unit-records';
import { FlatPermissionDto } from './permission-records';

export class UserListRoleDto extends record({ roleId: id, roleName: text }) {}

export class UserListDto extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  phoneNumber: text,
  profilePictureId: id,
  isEmailConfirmed: flag,
  roles: listOf(() => UserListRoleDto),
  isActive: flag,
  creationTime: dateTime,
  branchId: id,
  openId: id,
  id,
}) {}

export class PagedResultDtoOfUserListDto extends paged(() => UserListDto) {}

export class UserEditDto extends record({
  id,
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  phoneNumber: text,
  password: text,
  isActive: flag,
  shouldChangePasswordOnNextLogin: flag,
  isTwoFactorEnabled: flag,
  isLockoutEnabled: flag,
  branchId: id,
}) {}

/** A role on offer for a user. */
export class UserRoleDto extends record({
  roleId: id,
  roleName: text,
  roleDisplayName: text,
  isAssigned: flag,
  inheritedFromOrganizationUnit: json,
}) {}

export class GetUserForEditOutput extends record({
  profilePictureId: id,
  user: nested(() => UserEditDto),
  roles: listOf(() => UserRoleDto),
  allOrganizationUnits: listOf(() => OrganizationUnitDto),
  memberedOrganizationUnits: plainList<Id>(),
  branchUsers: listOf(() => BranchUserDto),
}) {}

export class CreateOrUpdateUserInput extends record({
  user: owned(() => UserEditDto),
  assignedRoleNames: plainList<string>(),
  sendActivationEmail: flag,
  setRandomPassword: flag,
  organizationUnits: plainList<Id>(),
  branchUsers: listOf(() => BranchUserDto),
}) {}

/** All permissions and the names of those that the user has. */
export class GetUserPermissionsForEditOutput extends record({
  permissions: listOf(() => FlatPermissionDto),
  grantedPermissionNames: plainList<string>(),
}) {}

export class UpdateUserPermissionsInput extends record({ id, grantedPermissionNames: plainList<string>() }) {}
