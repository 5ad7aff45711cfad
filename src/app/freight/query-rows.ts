/*
 * Defines the search rows of freight lists: a pair of tags for the side of the branch, and a
 * function that builds the rows for bills or offers. The kind only changes the titles of the
 * period and the number, as in BillNumber or OfferNumber.
 */
import type { KivFormElement } from '@kiv/form/definition';
import { period, phone, tags, text } from '@kiv/form/rows';
import type { Span } from '@kiv/format/period';

/** Whether a list shows what leaves the branch or what arrives there. */
export const esQuery = tags('网点类型', [
  { text: 'SSQuery', values: { esQuery: false }, isDefault: true },
  { text: 'ESQuery', values: { esQuery: true } },
]);

/**
 * The entry for isApproved1 becomes a tag with the values { isApproved1: false } and otherwise {
 * isApproved1: undefined }: a tag that is off sets no condition, rather than asking for approved
 * records.
 */
const openSteps = Object.entries({
  isChecked: '未检查',
  isApproved1: '未一审',
  isApproved2: '未二审',
  isApproved3: '未三审',
}).map(([field, text]) => ({ text, values: { [field]: false }, otherwise: { [field]: undefined } }));

/** By what bills and offers are searched. */
export const searchRows = (kind: 'Bill' | 'Offer', span: Span): KivFormElement[] => [
  period(kind + 'OperationTime', 'operationTime', span),
  text(kind + 'Number', { placeholder: '请输入单号' }),
  text('SenderName', { placeholder: '请输入发货方' }),
  phone('SenderMobilePhone', { placeholder: '请输入手机号码' }),
  text('CustomerCode', { placeholder: '请输入客户代码' }),
  text('ReceiverName', { placeholder: '请输入收货方' }),
  phone('ReceiverMobilePhone', { placeholder: '请输入手机号码' }),
  tags('检查&审批', openSteps),
];
