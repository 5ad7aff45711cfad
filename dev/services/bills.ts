/*
 * Answers the bill services, adding cost and profit figures to the general record handling on each
 * save.
 */
import { numberedFields, round, sum } from './figures';
import { billKind } from './kinds';
import { records, save, showing } from './records';
import { find, ladder, warnings, type Call, type Row, type Services } from './service';

export const shownBill = showing(billKind);

/**
 * Works on the row that save returns, so the figures are set on it before it is shown.
 */
export function saveBill(call: Call, input: Row): Row {
  const bill = save(call, billKind, input);
  const feeAmount = bill['feeAmount'] ?? 0;
  // Adds up cost1 to cost26 only when there is no amount yet; an existing one, even 0, stays.
  bill['costAmount'] ??= numberedFields('cost', 26).reduce((total, field) => total + sum([bill], field), 0);
  bill['apportionedCostAmount'] ??= 0;
  bill['grossProfit'] = round(feeAmount - bill['costAmount']);
  // Without a fee the margin is 0, which avoids dividing by zero.
  bill['grossProfitMargin'] = feeAmount ? bill['grossProfit'] / feeAmount : 0;
  return shownBill(bill, call);
}

/**
 * Later entries replace earlier ones, so this save takes the place of the one from records.
 */
export const billServices: Services = {
  ...records('Bill', billKind),
  ...ladder('Bill', 'bills', shownBill),
  ...warnings('Bill', 'bills', shownBill),
  'Bill/CreateOrUpdateBill': (call) => saveBill(call, call.body),
  'Bill/GetReceiptInformation': (call) => {
    const bill = find(call, 'bills', call.query.get('id'));
    if (!bill['hasReceipts']) return '无回单';
    return `回单 ${bill['receiptAmount']} 份，${bill['receiptIsTakenBackFromReceiver'] ? '已收回' : '未收回'}`;
  },
};
