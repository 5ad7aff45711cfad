import { flag, id, nested, number, owned, record, text } from '@api/core/record';

export class GeneralSettingsEditDto extends record({ timezone: text, timezoneForComparison: text }) {}

export class SessionTimeOutSettingsEditDto extends record({
  isEnabled: flag,
  timeOutSecond: number,
  showTimeOutNotificationSecond: number,
}) {}

export class HostUserManagementSettingsEditDto extends record({
  isEmailConfirmationRequiredForLogin: flag,
  smsVerificationEnabled: flag,
  isCookieConsentEnabled: flag,
  isQuickThemeSelectEnabled: flag,
  useCaptchaOnLogin: flag,
  sessionTimeOutSettings: nested(() => SessionTimeOutSettingsEditDto),
}) {}

export class EmailSettingsEditDto extends record({
  defaultFromAddress: text,
  defaultFromDisplayName: text,
  smtpHost: text,
  smtpPort: number,
  smtpUserName: text,
  smtpPassword: text,
  smtpDomain: text,
  smtpEnableSsl: flag,
  smtpUseDefaultCredentials: flag,
}) {}

export class TenantManagementSettingsEditDto extends record({
  allowSelfRegistration: flag,
  isNewRegisteredTenantActiveByDefault: flag,
  useCaptchaOnRegistration: flag,
  defaultEditionId: id,
}) {}

export class PasswordComplexitySetting extends record({
  requireDigit: flag,
  requireLowercase: flag,
  requireNonAlphanumeric: flag,
  requireUppercase: flag,
  requiredLength: number,
}) {}

export class UserLockOutSettingsEditDto extends record({
  isEnabled: flag,
  maxFailedAccessAttemptsBeforeLockout: number,
  defaultAccountLockoutSeconds: number,
}) {}

export class TwoFactorLoginSettingsEditDto extends record({
  isEnabledForApplication: flag,
  isEnabled: flag,
  isEmailProviderEnabled: flag,
  isSmsProviderEnabled: flag,
  isRememberBrowserEnabled: flag,
  isGoogleAuthenticatorEnabled: flag,
}) {}

export class SecuritySettingsEditDto extends record({
  allowOneConcurrentLoginPerUser: flag,
  useDefaultPasswordComplexitySettings: flag,
  passwordComplexity: nested(() => PasswordComplexitySetting),
  defaultPasswordComplexity: nested(() => PasswordComplexitySetting),
  userLockOut: nested(() => UserLockOutSettingsEditDto),
  twoFactorLogin: nested(() => TwoFactorLoginSettingsEditDto),
}) {}

export class HostBillingSettingsEditDto extends record({ legalName: text, address: text }) {}
export class OtherSettingsEditDto extends record({ isQuickThemeSelectEnabled: flag }) {}

export class HostSettingsEditDto extends record({
  general: owned(() => GeneralSettingsEditDto),
  userManagement: owned(() => HostUserManagementSettingsEditDto),
  email: owned(() => EmailSettingsEditDto),
  tenantManagement: owned(() => TenantManagementSettingsEditDto),
  security: owned(() => SecuritySettingsEditDto),
  billing: nested(() => HostBillingSettingsEditDto),
  otherSettings: nested(() => OtherSettingsEditDto),
}) {}

export class SendTestEmailInput extends record({ emailAddress: text }) {}
