import type { RefundStateEnum } from '@api/commerce/enums';
import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { PaymentTypeEnum } from '@api/finance/enums';

export class PaymentRefundInput extends record({
  branchId: id,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  paymentRefundId: id,
  paymentOrderId: id,
  refundAmount: number,
  refundReason: text,
  refundAccount: json,
}) {}

export class PaymentRefundResult extends record({ success: flag, errCode: json, errMsg: text }) {}

export class GetPaymentRefundsInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  refundState: memberOf<typeof RefundStateEnum>(),
  paymentOrderId: id,
  outTradeNo: text,
  outRefundNo: text,
  refundAmountFrom: number,
  refundAmountTo: number,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}

/** One refund, or the totals of a query. */
export class PaymentRefundListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  refundState: memberOf<typeof RefundStateEnum>(),
  paymentOrderId: id,
  outTradeNo: text,
  outRefundNo: text,
  refundReason: text,
  refundAmount: number,
  applyRefundTime: dateTime,
  refundSuccessfulTime: dateTime,
  refundClosedTime: dateTime,
  errCode: json,
  errCodeDesc: text,
  refundAccount: json,
  paymentTypeName: text,
  refundStateName: text,
  refundAccountName: text,
  isDisplayReapplyRefundIcon: flag,
  ...auditTrail,
}) {}
export class PagedResultDtoOfPaymentRefundListDto extends paged(() => PaymentRefundListDto) {}
