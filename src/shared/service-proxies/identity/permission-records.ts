import { flag, listResult, number, record, text } from '@api/core/record';

const permissionFields = {
  parentName: text,
  name: text,
  displayName: text,
  description: text,
  isGrantedByDefault: flag,
};

/** A permission that can be granted to a role or a user. */
export class FlatPermissionDto extends record(permissionFields) {}

export class FlatPermissionWithLevelDto extends record({ level: number, ...permissionFields }) {}
export class ListResultDtoOfFlatPermissionWithLevelDto extends listResult(() => FlatPermissionWithLevelDto) {}
