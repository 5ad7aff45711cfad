/*
 * Describes the call that lists the tenant roles of one role type.
 */
import { Injectable } from '@angular/core';
import { get, recordList, required, service } from '@api/core/service';
import { AppUserTenantRoleListDto } from './app-user-tenant-role-records';
import type { TenantRoleTypeEnum } from './enums';

/**
 * The role type is not optional and passes through required before it is sent.
 */
@Injectable({ providedIn: 'root' })
export class AppUserTenantRoleServiceProxy extends service('AppUserTenantRole', {
  getAppUserTenantRoles: get(
    (tenantRoleType: TenantRoleTypeEnum) => ({ tenantRoleType: required(tenantRoleType) }),
    recordList(AppUserTenantRoleListDto),
  ),
}) {}
