import { Injectable } from '@angular/core';
import { EntityDtoOfInt64, FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, put, remove, service } from '@api/core/service';
import {
  CreateOrUpdateUserInput,
  GetUserForEditOutput,
  GetUserPermissionsForEditOutput,
  PagedResultDtoOfUserListDto,
  UpdateUserPermissionsInput,
} from './user-records';
import { WeixinUserInfoResult } from './wechat-records';

@Injectable({ providedIn: 'root' })
export class UserServiceProxy extends service('User', {
  getUsers: get(
    (
      filter?: string,
      permissions?: string[],
      role?: Id,
      onlyLockedUsers?: boolean,
      sorting?: string,
      maxResultCount?: number,
      skipCount?: number,
    ) => ({
      Filter: filter,
      Permissions: permissions,
      Role: role,
      OnlyLockedUsers: onlyLockedUsers,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfUserListDto,
  ),
  getUsersToExcel: get(
    (filter?: string, permissions?: string[], role?: Id, onlyLockedUsers?: boolean, sorting?: string) => ({
      Filter: filter,
      Permissions: permissions,
      Role: role,
      OnlyLockedUsers: onlyLockedUsers,
      Sorting: sorting,
    }),
    FileDto,
  ),
  getUserForEdit: get((id?: Id) => ({ Id: id }), GetUserForEditOutput),
  getUserPermissionsForEdit: get((id?: Id) => ({ Id: id }), GetUserPermissionsForEditOutput),
  resetUserSpecificPermissions: post((input: EntityDtoOfInt64) => body(input)),
  updateUserPermissions: put((input: UpdateUserPermissionsInput) => body(input)),
  createOrUpdateUser: post((input: CreateOrUpdateUserInput) => body(input)),
  deleteUser: remove((id?: Id) => ({ Id: id })),
  unlockUser: post((input: EntityDtoOfInt64) => body(input)),
  getWeiXinUserInfo: get((userId?: Id) => ({ userId }), WeixinUserInfoResult),
  clearOpenId: post((userId?: Id) => ({ userId })),
}) {}
