/*
 * Declares what a client learns about its session: the user, the tenant with its edition, the
 * application and the theme. GetCurrentLoginInformationsOutput gathers these four parts, and the
 * smaller records are reached through it. Handing a user over to another application has its own
 * result.
 */
import type { PaymentPeriodType } from '@api/commerce/enums';
import { dateTime, flag, id, json, mapOf, memberOf, nested, number, record, text } from '@api/core/record';
import type { SubscriptionPaymentType } from './enums';

export class UserLoginInfoDto extends record({
  name: text,
  surname: text,
  userName: text,
  emailAddress: text,
  profilePictureId: id,
  id,
}) {}

/**
 * Prices and trial days are plain numbers; the currency to show with the prices is in
 * ApplicationInfoDto.
 */
export class EditionInfoDto extends record({
  displayName: text,
  trialDayCount: number,
  monthlyPrice: number,
  annualPrice: number,
  isHighestEdition: flag,
  isFree: flag,
  id,
}) {}

/**
 * Two dates also come as text, in subscriptionDateString and creationTimeString. The text fields
 * are for display; use the dateTime fields for comparing or calculating.
 */
export class TenantLoginInfoDto extends record({
  tenancyName: text,
  name: text,
  logoId: id,
  logoFileType: text,
  customCssId: id,
  subscriptionEndDateUtc: dateTime,
  isInTrialPeriod: flag,
  subscriptionPaymentType: memberOf<typeof SubscriptionPaymentType>(),
  edition: nested(() => EditionInfoDto),
  creationTime: dateTime,
  paymentPeriodType: memberOf<typeof PaymentPeriodType>(),
  subscriptionDateString: text,
  creationTimeString: text,
  id,
}) {}

/**
 * Feature values are unknown, so check a value's type before relying on it.
 */
export class ApplicationInfoDto extends record({
  version: text,
  releaseDate: dateTime,
  currency: text,
  currencySign: text,
  allowTenantsToChangeEmailSettings: flag,
  features: mapOf<unknown>(),
}) {}

export class ThemeLayoutSettingsDto extends record({ layoutType: json }) {}

/**
 * These settings are json, not flags, even where the name suggests yes or no. Check the value's
 * type before testing it, since a text such as "false" would count as true.
 */
export class ThemeHeaderSettingsDto extends record({
  desktopFixedHeader: json,
  mobileFixedHeader: json,
  headerSkin: json,
  minimizeDesktopHeaderType: json,
  headerMenuArrows: json,
}) {}

export class ThemeSubHeaderSettingsDto extends record({ fixedSubHeader: json, subheaderStyle: json }) {}

export class ThemeMenuSettingsDto extends record({
  position: json,
  asideSkin: json,
  fixedAside: json,
  allowAsideMinimizing: json,
  defaultMinimizedAside: json,
  submenuToggle: json,
  searchActive: json,
}) {}

export class ThemeFooterSettingsDto extends record({ fixedFooter: json }) {}

/** A theme's name with the settings of its parts. */
export class ThemeSettingsDto extends record({
  theme: text,
  layout: nested(() => ThemeLayoutSettingsDto),
  header: nested(() => ThemeHeaderSettingsDto),
  subHeader: nested(() => ThemeSubHeaderSettingsDto),
  menu: nested(() => ThemeMenuSettingsDto),
  footer: nested(() => ThemeFooterSettingsDto),
}) {}

/**
 * Wraps the theme in a second level, so the session's layout type is found at
 * theme.baseSettings.layout.layoutType and the theme's name at theme.baseSettings.theme.
 */
export class UiCustomizationSettingsDto extends record({
  baseSettings: nested(() => ThemeSettingsDto),
  isLeftMenuUsed: flag,
  isTopMenuUsed: flag,
  isTabMenuUsed: flag,
  allowMenuScroll: flag,
}) {}

/** Who is signed in; a user of the host has no tenant. */
export class GetCurrentLoginInformationsOutput extends record({
  user: nested(() => UserLoginInfoDto),
  tenant: nested(() => TenantLoginInfoDto),
  application: nested(() => ApplicationInfoDto),
  theme: nested(() => UiCustomizationSettingsDto),
}) {}

/** Hands the signed-in user over to another application; the values are ready for use in a query. */
export class UpdateUserSignInTokenOutput extends record({
  signInToken: text,
  encodedUserId: text,
  encodedTenantId: text,
}) {}
