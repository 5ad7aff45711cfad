import { Injectable } from '@angular/core';
import {
  type CancelTradeInput,
  CancelTradeResult,
  type PaymentInput,
  PaymentOrderListDto,
  PaymentResult,
  PaymentTypeDto,
  type QueryTradeInput,
} from '@api/commerce/payment-order-records';
import {
  type CancelPaymentDto,
  type CreateInvoiceDto,
  type CreatePaymentDto,
  InvoiceDto,
  PagedResultDtoOfSubscriptionPaymentListDto,
  PaymentGatewayModel,
  PaymentInfoDto,
  PayPalConfigurationDto,
  StripeConfigurationDto,
  type StripeCreatePaymentSessionInput,
  StripePaymentResultOutput,
  SubscriptionPaymentDto,
} from '@api/commerce/payment-records';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, recordList, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class PaymentServiceProxy extends service('Payment', {
  getPaymentInfo: get((upgradeEditionId?: Id) => ({ UpgradeEditionId: upgradeEditionId }), PaymentInfoDto),
  createPayment: post((input: CreatePaymentDto) => body(input), plainResult<unknown>()),
  cancelPayment: post((input: CancelPaymentDto) => body(input)),
  getPaymentHistory: get(
    (sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfSubscriptionPaymentListDto,
  ),
  getActiveGateways: get(
    (recurringPaymentsEnabled?: boolean) => ({ RecurringPaymentsEnabled: recurringPaymentsEnabled }),
    recordList(PaymentGatewayModel),
  ),
  getPayment: get((paymentId?: Id) => ({ paymentId }), SubscriptionPaymentDto),
  getLastCompletedPayment: get(none, SubscriptionPaymentDto),
  buyNowSucceed: post((paymentId?: Id) => ({ paymentId })),
  newRegistrationSucceed: post((paymentId?: Id) => ({ paymentId })),
  upgradeSucceed: post((paymentId?: Id) => ({ paymentId })),
  extendSucceed: post((paymentId?: Id) => ({ paymentId })),
  paymentFailed: post((paymentId?: Id) => ({ paymentId })),
  getPaymentTypeSettings: get(none, PaymentTypeDto),
  getOrCreatePaymentOrderOfSubscriptionPayment: post((input: unknown) => body(input), PaymentOrderListDto),
  scanCodePay: post((input: PaymentInput) => body(input), PaymentOrderListDto),
  hostScanCodePay: post((input: PaymentInput) => body(input), PaymentOrderListDto),
  scanCodeCharge: post((input: PaymentInput) => body(input), PaymentResult),
  queryTrade: post((input: QueryTradeInput) => body(input), PaymentResult),
  hostQueryTrade: post((input: QueryTradeInput) => body(input), PaymentResult),
  cancelTrade: post((input: CancelTradeInput) => body(input), CancelTradeResult),
  hostCancelTrade: post((input: CancelTradeInput) => body(input), CancelTradeResult),
}) {}

@Injectable({ providedIn: 'root' })
export class PayPalPaymentServiceProxy extends service('PayPalPayment', {
  confirmPayment: post((paymentId?: Id, paypalOrderId?: Id) => ({ paymentId, paypalOrderId })),
  getConfiguration: get(none, PayPalConfigurationDto),
}) {}

@Injectable({ providedIn: 'root' })
export class StripePaymentServiceProxy extends service('StripePayment', {
  getConfiguration: get(none, StripeConfigurationDto),
  getPayment: get((stripeSessionId?: Id) => ({ StripeSessionId: stripeSessionId }), SubscriptionPaymentDto),
  createPaymentSession: post((input: StripeCreatePaymentSessionInput) => body(input), plainResult<string>()),
  getPaymentResult: get((paymentId?: Id) => ({ PaymentId: paymentId }), StripePaymentResultOutput),
}) {}

@Injectable({ providedIn: 'root' })
export class SubscriptionServiceProxy extends service('Subscription', {
  disableRecurringPayments: post(none),
  enableRecurringPayments: post(none),
}) {}

@Injectable({ providedIn: 'root' })
export class InvoiceServiceProxy extends service('Invoice', {
  getInvoiceInfo: get((id?: Id) => ({ Id: id }), InvoiceDto),
  createInvoice: post((input: CreateInvoiceDto) => body(input)),
}) {}
