import { Injectable } from '@angular/core';
import type { Dayjs } from '@platform/date';
import type { EntityDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, put, remove, service } from '@api/core/service';
import {
  type CreateTenantInput,
  GetTenantFeaturesEditOutput,
  type GetTenantsInput,
  PagedResultDtoOfLogisticsCompanyListDto,
  PagedResultDtoOfTenantListDto,
  TenantEditDto,
  type UpdateTenantFeaturesInput,
} from '@api/tenancy/tenant-records';

@Injectable({ providedIn: 'root' })
export class TenantServiceProxy extends service('Tenant', {
  getTenants: get(
    (
      filter?: string,
      subscriptionEndDateStart?: Dayjs,
      subscriptionEndDateEnd?: Dayjs,
      creationDateStart?: Dayjs,
      creationDateEnd?: Dayjs,
      editionId?: Id,
      editionIdSpecified?: boolean,
      isAppTenant?: boolean,
      appTenantId?: Id,
      sorting?: string,
      maxResultCount?: number,
      skipCount?: number,
    ) => ({
      Filter: filter,
      SubscriptionEndDateStart: subscriptionEndDateStart,
      SubscriptionEndDateEnd: subscriptionEndDateEnd,
      CreationDateStart: creationDateStart,
      CreationDateEnd: creationDateEnd,
      EditionId: editionId,
      EditionIdSpecified: editionIdSpecified,
      IsAppTenant: isAppTenant,
      AppTenantId: appTenantId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfTenantListDto,
  ),
  createTenant: post((input: CreateTenantInput) => body(input)),
  getTenantForEdit: get((id?: Id) => ({ Id: id }), TenantEditDto),
  updateTenant: put((input: TenantEditDto) => body(input)),
  deleteTenant: remove((id?: Id) => ({ Id: id })),
  getTenantFeaturesForEdit: get((id?: Id) => ({ Id: id }), GetTenantFeaturesEditOutput),
  updateTenantFeatures: put((input: UpdateTenantFeaturesInput) => body(input)),
  resetTenantSpecificFeatures: post((input: EntityDto) => body(input)),
  unlockTenantAdmin: post((input: EntityDto) => body(input)),
  getCompanies: post((input: GetTenantsInput) => body(input), PagedResultDtoOfLogisticsCompanyListDto),
  getCompaniesOfCurrentAppTenant: post(
    (input: GetTenantsInput) => body(input),
    PagedResultDtoOfLogisticsCompanyListDto,
  ),
}) {}
