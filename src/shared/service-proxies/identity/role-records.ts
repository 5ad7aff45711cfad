/*
 * Declares the records for listing and editing roles. Permissions are exchanged by name, apart
 * from the role itself.
 */
import { dateTime, flag, id, listOf, listResult, nested, owned, plainList, record, text } from '@api/core/record';
import { FlatPermissionDto } from './permission-records';

export class RoleListDto extends record({
  name: text,
  displayName: text,
  isStatic: flag,
  isDefault: flag,
  creationTime: dateTime,
  id,
}) {}

export class ListResultDtoOfRoleListDto extends listResult(() => RoleListDto) {}

/**
 * Lacks the name and isStatic fields of RoleListDto, so neither can be edited through it.
 */
export class RoleEditDto extends record({ id, displayName: text, isDefault: flag }) {}

/** A role with all permissions and the names of those that it has. */
export class GetRoleForEditOutput extends record({
  role: nested(() => RoleEditDto),
  permissions: listOf(() => FlatPermissionDto),
  grantedPermissionNames: plainList<string>(),
}) {}

/**
 * The granted names sit beside the role, not inside it.
 */
export class CreateOrUpdateRoleInput extends record({
  role: owned(() => RoleEditDto),
  grantedPermissionNames: plainList<string>(),
}) {}
