import { pagingFields } from '@api/common/field-groups';
import { NameValueDto } from '@api/common/results';
import { dateTime, flag, id, listOf, paged, record, text } from '@api/core/record';
import { FlatFeatureDto } from '@api/tenancy/edition-records';

export class TenantListDto extends record({
  tenancyName: text,
  name: text,
  editionDisplayName: text,
  connectionString: text,
  isActive: flag,
  creationTime: dateTime,
  subscriptionEndDateUtc: dateTime,
  editionId: id,
  isAppTenant: flag,
  appTenantId: id,
  id,
}) {}
export class PagedResultDtoOfTenantListDto extends paged(() => TenantListDto) {}

export class CreateTenantInput extends record({
  tenancyName: text,
  name: text,
  adminEmailAddress: text,
  adminPassword: text,
  connectionString: text,
  shouldChangePasswordOnNextLogin: flag,
  sendActivationEmail: flag,
  editionId: id,
  isActive: flag,
  subscriptionEndDateUtc: dateTime,
  isAppTenant: flag,
  appTenantId: id,
}) {}

export class TenantEditDto extends record({
  tenancyName: text,
  name: text,
  connectionString: text,
  editionId: id,
  isActive: flag,
  subscriptionEndDateUtc: dateTime,
  isAppTenant: flag,
  appTenantId: id,
  id,
}) {}

export class GetTenantFeaturesEditOutput extends record({
  featureValues: listOf(() => NameValueDto),
  features: listOf(() => FlatFeatureDto),
}) {}

export class UpdateTenantFeaturesInput extends record({ id, featureValues: listOf(() => NameValueDto) }) {}

/** The filter of `getTenants` as a record. */
export class GetTenantsInput extends record({
  filter: text,
  subscriptionEndDateStart: dateTime,
  subscriptionEndDateEnd: dateTime,
  creationDateStart: dateTime,
  creationDateEnd: dateTime,
  editionId: id,
  editionIdSpecified: flag,
  isAppTenant: flag,
  appTenantId: id,
  ...pagingFields,
}) {}

export class LogisticsCompanyListDto extends record({ tenancyName: text, name: text, id }) {}
export class PagedResultDtoOfLogisticsCompanyListDto extends paged(() => LogisticsCompanyListDto) {}
