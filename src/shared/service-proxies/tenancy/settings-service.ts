import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, put, recordList, service } from '@api/core/service';
import { ThemeSettingsDto } from '@api/identity/session-records';
import { BillSettingsEditDto } from '@api/tenancy/bill-settings-records';
import {
  AccountingVoucherSettingsEditDto,
  OfferSettingsEditDto,
  OutsourcingBillSettingsEditDto,
  ReceiverConfirmationSettingsEditDto,
  ReimbursementSettingsEditDto,
  SettlementSettingsEditDto,
  TransportationSettingsEditDto,
} from '@api/tenancy/business-settings-records';
import { HostSettingsEditDto, type SendTestEmailInput } from '@api/tenancy/host-settings-records';
import { TenantGeneralSettingsEditDto, TenantSettingsEditDto } from '@api/tenancy/tenant-settings-records';

@Injectable({ providedIn: 'root' })
export class HostSettingsServiceProxy extends service('HostSettings', {
  getAllSettings: get(none, HostSettingsEditDto),
  updateAllSettings: put((input: HostSettingsEditDto) => body(input)),
  sendTestEmail: post((input: SendTestEmailInput) => body(input)),
}) {}

@Injectable({ providedIn: 'root' })
export class TenantSettingsServiceProxy extends service('TenantSettings', {
  tenantAllowCustomerToQueryObjectPosition: post((tenantId?: Id) => ({ tenantId }), plainResult<boolean>()),
  getGeneralSettings: get((tenantId?: Id) => ({ tenantId }), TenantGeneralSettingsEditDto),
  updateGeneralSettings: put((input: TenantGeneralSettingsEditDto) => body(input)),
  getOfferSettings: get((tenantId?: Id) => ({ tenantId }), OfferSettingsEditDto),
  updateOfferSettings: put((input: OfferSettingsEditDto) => body(input)),
  getBillSettings: get((tenantId?: Id) => ({ tenantId }), BillSettingsEditDto),
  updateBillSettings: put((input: BillSettingsEditDto) => body(input)),
  getSettlementSettings: get((tenantId?: Id) => ({ tenantId }), SettlementSettingsEditDto),
  updateSettlementSettings: put((input: SettlementSettingsEditDto) => body(input)),
  getReimbursementSettings: get((tenantId?: Id) => ({ tenantId }), ReimbursementSettingsEditDto),
  updateReimbursementSettings: put((input: ReimbursementSettingsEditDto) => body(input)),
  getTransportationSettings: get((tenantId?: Id) => ({ tenantId }), TransportationSettingsEditDto),
  updateTransportationSettings: put((input: TransportationSettingsEditDto) => body(input)),
  getAccountingVoucherSettings: get((tenantId?: Id) => ({ tenantId }), AccountingVoucherSettingsEditDto),
  updateAccountingVoucherSettings: put((input: AccountingVoucherSettingsEditDto) => body(input)),
  getReceiverConfirmationSettings: get((tenantId?: Id) => ({ tenantId }), ReceiverConfirmationSettingsEditDto),
  updateReceiverConfirmationSettings: put((input: ReceiverConfirmationSettingsEditDto) => body(input)),
  getOutsourcingBillSettings: get((tenantId?: Id) => ({ tenantId }), OutsourcingBillSettingsEditDto),
  updateOutsourcingBillSettings: put((input: OutsourcingBillSettingsEditDto) => body(input)),
  getAllSettings: get(none, TenantSettingsEditDto),
  updateAllSettings: put((input: TenantSettingsEditDto) => body(input)),
  clearLogo: post(none),
  clearCustomCss: post(none),
  sendTestEmail: post((input: SendTestEmailInput) => body(input)),
}) {}

@Injectable({ providedIn: 'root' })
export class UiCustomizationSettingsServiceProxy extends service('UiCustomizationSettings', {
  getUiManagementSettings: get(none, recordList(ThemeSettingsDto)),
  changeThemeWithDefaultValues: post((themeName?: string) => ({ themeName })),
  updateUiManagementSettings: put((settings: ThemeSettingsDto) => body(settings)),
  updateDefaultUiManagementSettings: put((settings: ThemeSettingsDto) => body(settings)),
  useSystemDefaultSettings: post(none),
}) {}
