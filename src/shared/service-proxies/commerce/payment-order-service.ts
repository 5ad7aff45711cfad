import { Injectable } from '@angular/core';
import {
  type GetPaymentOrdersInput,
  PagedResultDtoOfPaymentOrderListDto,
  PaymentOrderListDto,
} from '@api/commerce/payment-order-records';
import {
  type GetPaymentRefundsInput,
  PagedResultDtoOfPaymentRefundListDto,
  type PaymentRefundInput,
  PaymentRefundListDto,
  PaymentRefundResult,
} from '@api/commerce/payment-refund-records';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class PaymentOrderServiceProxy extends service('PaymentOrder', {
  /** Answers with one record, the totals. */
  getPaymentOrdersTotal: post((input: GetPaymentOrdersInput) => body(input), PaymentOrderListDto),
  getPaymentOrders: post((input: GetPaymentOrdersInput) => body(input), PagedResultDtoOfPaymentOrderListDto),
  getPaymentOrdersToExcel: post((input: GetPaymentOrdersInput) => body(input), FileDto),
  getPaymentOrderById: get((id?: Id) => ({ Id: id }), PaymentOrderListDto),
  getPaymentOrderByOutTradeNo: get((outTradeNo?: string) => ({ outTradeNo }), PaymentOrderListDto),
}) {}

@Injectable({ providedIn: 'root' })
export class PaymentRefundServiceProxy extends service('PaymentRefund', {
  paymentRefund: post((input: PaymentRefundInput) => body(input), PaymentRefundResult),
  weChatPayQueryRefund: post((paymentRefundId?: Id) => ({ paymentRefundId })),
  /** Answers with one record, the totals. */
  getPaymentRefundsTotal: post((input: GetPaymentRefundsInput) => body(input), PaymentRefundListDto),
  getPaymentRefunds: post((input: GetPaymentRefundsInput) => body(input), PagedResultDtoOfPaymentRefundListDto),
  getPaymentRefundsToExcel: post((input: GetPaymentRefundsInput) => body(input), FileDto),
}) {}
