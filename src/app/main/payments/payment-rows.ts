/*
 * Builds the form rows and the drawer rows for both kinds of payment. Labels are put together from
 * the kind, while the time fields keep one name, operationTime, for both. The form takes a single
 * payment type and shows the settlement type as read-only; the drawer takes several of each, under
 * plural field names, and a period and bounds in place of a single time and amount.
 */
import { PaymentTypeEnum, SettlementTypeEnum } from '@api/finance/enums';
import { KivEnum } from '@kiv/enum/enum';
import type { KivFormElement } from '@kiv/form/definition';
import { bounds, choice, choices, longText, number, period, text, time } from '@kiv/form/rows';
import type { Span } from '@kiv/format/period';

/**
 * The spelling matters, since it is joined into labels such as 'IncomeType'. paymentConditions
 * treats whatever is not 'Income' as an outgo.
 */
export type PaymentKind = 'Income' | 'Outgo';

/** The rows of the form. What a payment settles is shown, also by a name that nobody can choose any more. */
export const paymentRows = (kind: PaymentKind): KivFormElement[] => [
  time(kind + 'OperationTime', { field: 'operationTime' }),
  choice('PaymentType', PaymentTypeEnum),
  number('Amount', { required: true }),
  choice('SettlementType', KivEnum.getEnumItems(SettlementTypeEnum, true, true), { readonly: true }),
  text(kind + 'Type'),
  text('AccountType'),
  text('RelatedPerson'),
  text('RelatedObject'),
  longText('Remark', { width: 10 }),
];

/** The rows of the drawer. */
export const paymentConditions = (kind: PaymentKind, span: Span): KivFormElement[] => [
  period(kind + 'OperationTime', 'operationTime', span),
  choices('PaymentType', PaymentTypeEnum, { field: 'paymentTypes', placeholder: '全部支付类型' }),
  bounds('Amount'),
  choices('SettlementType', SettlementTypeEnum, { field: 'settlementTypes', placeholder: '全部结算类型' }),
  text(kind + 'Type', { placeholder: kind === 'Income' ? '请输入收入类型' : '请输入支出类型' }),
  text('AccountType', { placeholder: '请输入记账类型' }),
  text('RelatedPerson', { placeholder: '请输入相关人' }),
  text('RelatedObject', { placeholder: '相关单据编号' }),
  kind === 'Income'
    ? text('OutTradeNo', { placeholder: '商户订单号' })
    : text('OutRefundNo', { placeholder: '退款单号' }),
];
