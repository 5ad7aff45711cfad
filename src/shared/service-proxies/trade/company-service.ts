import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, remove, service } from '@api/core/service';
import {
  CompanyListDto,
  type CreateOrUpdateCompanyDto,
  EditCompanyDto,
  type GetCompaniesInput,
  PagedResultDtoOfCompanyListDto,
} from '@api/trade/company-records';

@Injectable({ providedIn: 'root' })
export class CompanyServiceProxy extends service('Company', {
  getCompanies: post((input: GetCompaniesInput) => body(input), PagedResultDtoOfCompanyListDto),
  getCompaniesToExcel: post((input: GetCompaniesInput) => body(input), FileDto),
  getCompanyForEdit: get((id?: Id) => ({ Id: id }), EditCompanyDto),
  createOrUpdateCompany: post((input: CreateOrUpdateCompanyDto) => body(input), CompanyListDto),
  deleteCompany: remove((id?: Id) => ({ id })),
  deleteCompanies: remove((idList?: Id[]) => ({ idList })),
  sendCompanyRegistrationTemplateMessageToAppUser: post((input?: unknown) => body(input), plainResult<unknown>()),
}) {}
