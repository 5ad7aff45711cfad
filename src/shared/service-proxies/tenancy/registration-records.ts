import { EditionSelectDto } from '@api/commerce/payment-records';
import { NameValueDto } from '@api/common/results';
import { flag, id, listOf, mapOf, memberOf, nested, record, text } from '@api/core/record';
import { IValueValidator } from '@api/tenancy/edition-records';
import type { SubscriptionStartType } from '@api/tenancy/enums';

export class RegisterTenantInput extends record({
  tenancyName: text,
  name: text,
  adminEmailAddress: text,
  adminPassword: text,
  captchaResponse: text,
  subscriptionStartType: memberOf<typeof SubscriptionStartType>(),
  editionId: id,
}) {}

export class RegisterTenantOutput extends record({
  tenantId: id,
  tenancyName: text,
  name: text,
  userName: text,
  emailAddress: text,
  isTenantActive: flag,
  isActive: flag,
  isEmailConfirmationRequired: flag,
}) {}

/** How a feature's value is entered, as the sign-up shows it. */
export class IInputType extends record({
  name: text,
  attributes: mapOf<unknown>(),
  validator: nested(() => IValueValidator),
}) {}

/** A feature as the sign-up shows it. */
export class FlatFeatureSelectDto extends record({
  parentName: text,
  name: text,
  displayName: text,
  description: text,
  defaultValue: text,
  inputType: nested(() => IInputType),
  textHtmlColor: text,
}) {}

export class EditionWithFeaturesDto extends record({
  edition: nested(() => EditionSelectDto),
  featureValues: listOf(() => NameValueDto),
}) {}

export class EditionsSelectOutput extends record({
  allFeatures: listOf(() => FlatFeatureSelectDto),
  editionsWithFeatures: listOf(() => EditionWithFeaturesDto),
}) {}
