import { AdditionalData } from '@api/app-services/edition-payment-records';
import type {
  EditionPaymentType,
  PaymentPeriodType,
  SubscriptionPaymentGatewayType,
  SubscriptionPaymentStatus,
} from '@api/commerce/enums';
import { dateTime, flag, id, json, memberOf, nested, number, paged, plainList, record, text } from '@api/core/record';

export class EditionSelectDto extends record({
  id,
  name: text,
  displayName: text,
  expiringEditionId: id,
  dailyPrice: number,
  weeklyPrice: number,
  monthlyPrice: number,
  annualPrice: number,
  waitingDayAfterExpire: number,
  isFree: flag,
  additionalData: nested(() => AdditionalData),
}) {}

/** What a purchase or an upgrade costs. */
export class PaymentInfoDto extends record({ edition: nested(() => EditionSelectDto), additionalPrice: number }) {}

export class CreatePaymentDto extends record({
  editionId: id,
  editionPaymentType: memberOf<typeof EditionPaymentType>(),
  paymentPeriodType: memberOf<typeof PaymentPeriodType>(),
  subscriptionPaymentGatewayType: memberOf<typeof SubscriptionPaymentGatewayType>(),
  recurringPaymentEnabled: flag,
  successUrl: text,
  errorUrl: text,
}) {}

export class CancelPaymentDto extends record({
  paymentId: id,
  gateway: memberOf<typeof SubscriptionPaymentGatewayType>(),
}) {}

export class PaymentGatewayModel extends record({
  gatewayType: memberOf<typeof SubscriptionPaymentGatewayType>(),
  supportsRecurringPayments: flag,
}) {}

export class SubscriptionPaymentDto extends record({
  description: text,
  gateway: memberOf<typeof SubscriptionPaymentGatewayType>(),
  amount: number,
  editionId: id,
  tenantId: id,
  dayCount: number,
  paymentPeriodType: memberOf<typeof PaymentPeriodType>(),
  paymentId: id,
  payerId: id,
  editionDisplayName: text,
  invoiceNo: text,
  status: memberOf<typeof SubscriptionPaymentStatus>(),
  isRecurring: flag,
  externalPaymentId: id,
  successUrl: text,
  errorUrl: text,
  editionPaymentType: memberOf<typeof EditionPaymentType>(),
  id,
}) {}

export class SubscriptionPaymentListDto extends record({
  description: text,
  gateway: json,
  amount: number,
  editionId: id,
  dayCount: number,
  paymentPeriodType: memberOf<typeof PaymentPeriodType>(),
  externalPaymentId: id,
  payerId: id,
  status: memberOf<typeof SubscriptionPaymentStatus>(),
  editionDisplayName: text,
  tenantId: id,
  invoiceNo: text,
  lastModificationTime: dateTime,
  lastModifierUserId: id,
  creationTime: dateTime,
  creatorUserId: id,
  id,
}) {}
export class PagedResultDtoOfSubscriptionPaymentListDto extends paged(() => SubscriptionPaymentListDto) {}

export class PayPalConfigurationDto extends record({ clientId: text, demoUsername: text, demoPassword: text }) {}
export class StripeConfigurationDto extends record({ publishableKey: text }) {}
export class StripeCreatePaymentSessionInput extends record({ paymentId: id, successUrl: text, cancelUrl: text }) {}
export class StripePaymentResultOutput extends record({ paymentDone: flag }) {}

export class InvoiceDto extends record({
  amount: number,
  editionDisplayName: text,
  invoiceNo: text,
  invoiceDate: dateTime,
  tenantLegalName: text,
  /** One element for each line, like the host's. */
  tenantAddress: plainList<string>(),
  tenantTaxNo: text,
  hostLegalName: text,
  hostAddress: plainList<string>(),
}) {}

export class CreateInvoiceDto extends record({ subscriptionPaymentId: id }) {}
