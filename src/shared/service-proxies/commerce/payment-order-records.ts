import type { OrderClosedReasonEnum, OrderStateEnum, PaymentSceneEnum } from '@api/commerce/enums';
import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { ObjectTypeEnum, PaymentTypeEnum } from '@api/finance/enums';

/** Which payment types are offered. */
export class PaymentTypeDto extends record({ enableAliPay: flag, enableWeChatPay: flag, enableUnionPay: flag }) {}

export class PaymentInput extends record({
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  paymentScene: memberOf<typeof PaymentSceneEnum>(),
  amount: number,
  authCode: text,
  subject: text,
  relatedObject: text,
  remark: text,
}) {}

export class PaymentResult extends record({
  success: flag,
  /** The payment service's number; `outTradeNo` is the order's own. */
  tradeNo: text,
  info: text,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  outTradeNo: text,
  paymentOrderId: id,
  errCode: json,
  errMsg: text,
  buyer: text,
}) {}

export class QueryTradeInput extends record({
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  outTradeNo: text,
  paymentOrderId: id,
}) {}

export class CancelTradeInput extends record({
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  outTradeNo: text,
  paymentOrderId: id,
  orderClosedReason: memberOf<typeof OrderClosedReasonEnum>(),
}) {}

export class CancelTradeResult extends record({
  success: flag,
  info: text,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  outTradeNo: text,
  errCode: json,
  errMsg: text,
}) {}

/** One trade, or the totals of a query. */
export class PaymentOrderListDto extends record({
  tenantId: id,
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  paymentScene: memberOf<typeof PaymentSceneEnum>(),
  orderState: memberOf<typeof OrderStateEnum>(),
  orderClosedReason: memberOf<typeof OrderClosedReasonEnum>(),
  storeId: id,
  /** The payment service's number; `outTradeNo` is the order's own. */
  tradeNo: text,
  outTradeNo: text,
  subject: text,
  relatedObject: text,
  discount: number,
  amount: number,
  refundTotalAmount: number,
  needInvoice: flag,
  phoneNumber: text,
  paidSuccessfulTime: dateTime,
  finishedTime: dateTime,
  closeTime: dateTime,
  error: text,
  remark: text,
  qrCodeUrl: text,
  buyerTenantId: id,
  buyer: text,
  paymentTypeName: text,
  paymentSceneName: text,
  orderStateName: text,
  orderClosedReasonName: text,
  isDisplayApplyRefundIcon: flag,
  isDisplayRelatedPaymentRefundsIcon: flag,
  ...auditTrail,
}) {}
export class PagedResultDtoOfPaymentOrderListDto extends paged(() => PaymentOrderListDto) {}

export class GetPaymentOrdersInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  paymentScene: memberOf<typeof PaymentSceneEnum>(),
  orderState: memberOf<typeof OrderStateEnum>(),
  orderClosedReason: memberOf<typeof OrderClosedReasonEnum>(),
  tradeNo: text,
  outTradeNo: text,
  subject: text,
  relatedObject: text,
  amountFrom: number,
  amountTo: number,
  refundTotalAmountFrom: number,
  refundTotalAmountTo: number,
  buyerTenantId: id,
  buyer: text,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
