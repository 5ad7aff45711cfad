/*
 * Declares the calls that list, load, save and delete roles. One call both creates and updates,
 * taking the role and its granted permission names together.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { CreateOrUpdateRoleInput, GetRoleForEditOutput, ListResultDtoOfRoleListDto } from './role-records';

/**
 * getRoles takes an array of permission names.
 */
@Injectable({ providedIn: 'root' })
export class RoleServiceProxy extends service('Role', {
  getRoles: get((permissions?: string[]) => ({ Permissions: permissions }), ListResultDtoOfRoleListDto),
  getRoleForEdit: get((id?: Id) => ({ Id: id }), GetRoleForEditOutput),
  createOrUpdateRole: post((input: CreateOrUpdateRoleInput) => body(input)),
  deleteRole: remove((id?: Id) => ({ Id: id })),
}) {}
