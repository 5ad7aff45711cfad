import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { flag, id, json, number, paged, record, text } from '@api/core/record';

const companyFields = {
  tenantId: id,
  appTenantId: id,
  tenancyName: text,
  appTenancyName: text,
  registrantName: text,
  registrantMobilePhone: text,
  registrantEmailAddress: text,
  registrantClientIpAddress: text,
  registrantBrowserInfo: text,
  unifiedSocialCreditCode: text,
  fullName: text,
  shortName: text,
  legalRepresentative: text,
  registeredCapital: json,
  businessLicenceQRCodeUrl: text,
  remark: text,
  attachNote: text,
  summary: text,
};

export class CompanyListDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  ...companyFields,
  ...auditTrail,
}) {}
export class PagedResultDtoOfCompanyListDto extends paged(() => CompanyListDto) {}

export class EditCompanyDto extends record({
  row: json,
  isAnyAuditedPropertyChanged: flag,
  ...actorNames,
  ...companyFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateCompanyDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...companyFields,
  id,
}) {}

export class GetCompaniesInput extends record({
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  ...companyFields,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
