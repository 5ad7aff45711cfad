/*
 * Declares the calls that maintain organization units and their users and roles. Creating,
 * updating and moving a unit each return an OrganizationUnitDto, while deletions and assignments
 * declare no result. Users and roles are added as lists through a record but removed one at a time
 * by two ids.
 */
import { Injectable } from '@angular/core';
import { PagedResultDtoOfNameValueDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, none, post, put, remove, service } from '@api/core/service';
import {
  CreateOrganizationUnitInput,
  FindOrganizationUnitRolesInput,
  FindOrganizationUnitUsersInput,
  ListResultDtoOfOrganizationUnitDto,
  MoveOrganizationUnitInput,
  OrganizationUnitDto,
  PagedResultDtoOfOrganizationUnitRoleListDto,
  PagedResultDtoOfOrganizationUnitUserListDto,
  RolesToOrganizationUnitInput,
  UpdateOrganizationUnitInput,
  UsersToOrganizationUnitInput,
} from './organization-unit-records';

/**
 * Builds the parameters for both member lists. The limit comes before the offset: (id, undefined,
 * 10, 20) gives MaxResultCount 10 and SkipCount 20.
 */
const pageOfUnit = (id?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
  Id: id,
  Sorting: sorting,
  MaxResultCount: maxResultCount,
  SkipCount: skipCount,
});

/**
 * The two removal calls take the member's id first and the unit's id second. Both have the type
 * Id, so the compiler doesn't notice when they are swapped.
 */
@Injectable({ providedIn: 'root' })
export class OrganizationUnitServiceProxy extends service('OrganizationUnit', {
  getOrganizationUnits: get(none, ListResultDtoOfOrganizationUnitDto),
  getOrganizationUnitUsers: get(pageOfUnit, PagedResultDtoOfOrganizationUnitUserListDto),
  getOrganizationUnitRoles: get(pageOfUnit, PagedResultDtoOfOrganizationUnitRoleListDto),
  createOrganizationUnit: post((input: CreateOrganizationUnitInput) => body(input), OrganizationUnitDto),
  updateOrganizationUnit: put((input: UpdateOrganizationUnitInput) => body(input), OrganizationUnitDto),
  moveOrganizationUnit: post((input: MoveOrganizationUnitInput) => body(input), OrganizationUnitDto),
  deleteOrganizationUnit: remove((id?: Id) => ({ Id: id })),
  removeUserFromOrganizationUnit: remove((userId?: Id, organizationUnitId?: Id) => ({
    UserId: userId,
    OrganizationUnitId: organizationUnitId,
  })),
  removeRoleFromOrganizationUnit: remove((roleId?: Id, organizationUnitId?: Id) => ({
    RoleId: roleId,
    OrganizationUnitId: organizationUnitId,
  })),
  addUsersToOrganizationUnit: post((input: UsersToOrganizationUnitInput) => body(input)),
  addRolesToOrganizationUnit: post((input: RolesToOrganizationUnitInput) => body(input)),
  findUsers: post((input: FindOrganizationUnitUsersInput) => body(input), PagedResultDtoOfNameValueDto),
  findRoles: post((input: FindOrganizationUnitRolesInput) => body(input), PagedResultDtoOfNameValueDto),
}) {}
