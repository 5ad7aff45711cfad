import { Injectable } from '@angular/core';
import { EditionSelectDto } from '@api/commerce/payment-records';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, service } from '@api/core/service';
import {
  EditionsSelectOutput,
  type RegisterTenantInput,
  RegisterTenantOutput,
} from '@api/tenancy/registration-records';
import { EditCompanyDto } from '@api/trade/company-records';

@Injectable({ providedIn: 'root' })
export class TenantRegistrationServiceProxy extends service('TenantRegistration', {
  registerTenant: post((input: RegisterTenantInput) => body(input), RegisterTenantOutput),
  getEditionsForSelect: get(none, EditionsSelectOutput),
  getEdition: get((editionId?: Id) => ({ editionId }), EditionSelectDto),
}) {}

@Injectable({ providedIn: 'root' })
export class CompanyRegistrationServiceProxy extends service(
  'CompanyRegistration',
  {
    getCompanyForRegister: get(none, EditCompanyDto),
    register: post(
      (
        registrantName?: string,
        registrantEmailAddress?: string,
        fullName?: string,
        shortName?: string,
        tenancyName?: string,
        businessLicenceQRCodeUrl?: string,
      ) => ({
        RegistrantName: registrantName,
        RegistrantEmailAddress: registrantEmailAddress,
        FullName: fullName,
        ShortName: shortName,
        TenancyName: tenancyName,
        BusinessLicenceQRCodeUrl: businessLicenceQRCodeUrl,
      }),
    ),
    getCompanyForReply: get((phoneNumber?: string) => ({ phoneNumber }), EditCompanyDto),
    reply: post((phoneNumber?: string, remark?: string) => ({ phoneNumber, remark }), plainResult<unknown>()),
  },
  '/api/',
) {}
