import { flag, id, json, nested, number, owned, record, text } from '@api/core/record';
import {
  EmailSettingsEditDto,
  GeneralSettingsEditDto,
  SecuritySettingsEditDto,
  SessionTimeOutSettingsEditDto,
} from '@api/tenancy/host-settings-records';

export class TenantUserManagementSettingsEditDto extends record({
  allowSelfRegistration: flag,
  isNewRegisteredUserActiveByDefault: flag,
  isEmailConfirmationRequiredForLogin: flag,
  useCaptchaOnRegistration: flag,
  useCaptchaOnLogin: flag,
  isCookieConsentEnabled: flag,
  isQuickThemeSelectEnabled: flag,
  sessionTimeOutSettings: nested(() => SessionTimeOutSettingsEditDto),
}) {}

export class TenantEmailSettingsEditDto extends record({
  useHostDefaultEmailSettings: flag,
  ...EmailSettingsEditDto.fields,
}) {}

export class LdapSettingsEditDto extends record({
  isModuleEnabled: flag,
  isEnabled: flag,
  domain: text,
  userName: text,
  password: text,
}) {}

export class TenantBillingSettingsEditDto extends record({ legalName: text, address: text, taxVatNo: text }) {}
export class TenantOtherSettingsEditDto extends record({ isQuickThemeSelectEnabled: flag }) {}

/** A tenant's account settings; those of its business have records of their own. */
export class TenantSettingsEditDto extends record({
  general: nested(() => GeneralSettingsEditDto),
  userManagement: owned(() => TenantUserManagementSettingsEditDto),
  email: nested(() => TenantEmailSettingsEditDto),
  ldap: nested(() => LdapSettingsEditDto),
  security: owned(() => SecuritySettingsEditDto),
  billing: nested(() => TenantBillingSettingsEditDto),
  otherSettings: nested(() => TenantOtherSettingsEditDto),
}) {}

export class TenantGeneralSettingsEditDto extends record({
  tenantId: id,
  tenantFullName: text,
  tenantShortName: text,
  tenantAddress: text,
  tenantContactWay: text,
  tenantInformation: text,
  tenantUrl: text,
  tenantServiceUrl: text,
  weightUnitIsTon: flag,
  monetaryUnit: text,
  monetaryPrecision: number,
  unitPricePrecision: number,
  numberPrecision: number,
  percentPrecision: number,
  momentFormat: text,
  defaultQueryDays: number,
  queryTerm: json,
  updateTerm: json,
  deleteTerm: json,
  hideZeroWhenPrintingTable: flag,
  warningTimeSegment: json,
  /** In months. */
  warningQueryTimeSpan: number,
  cleanJPushBeforeXDaysAgo: number,
  sendJPushToApp: flag,
  sendTemplateMessageToWeiXin: flag,
  allowCustomerToQueryObjectPosition: flag,
  allowNoneCustomerToQueryBill: flag,
  sendObjectPositionNotificationToSender: flag,
  sendObjectPositionNotificationToReceiver: flag,
  sendSenderBillNotification: flag,
  sendReceiverBillNotification: flag,
  sendReceiverConfirmationNotificationToSender: flag,
  sendTransportationNotification: flag,
  sendSettlementNotificationType6: flag,
  sendSettlementNotificationType7: flag,
}) {}
