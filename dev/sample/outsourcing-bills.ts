/*
 * Turns some of the bills in the given data into sample outsourcing records. Candidates come from
 * both branches, each becomes one record with its partner and charges, and stored adds the ids and
 * common fields. The bills must therefore be in the data before this runs.
 */
import { isInStockOf } from '../services/positions';
import type { Data, Row } from '../services/service';
import { after, approvedBy, checkedBy, pick, stored } from './stored';

const partners = [
  { partnerName: '远方专线', partnerContact: '郑远方', partnerMobilePhone: '13764500001', endStation: '佛山' },
  { partnerName: '宏达快运（广州白云区太和镇物流园二期十六号库）', partnerContact: '刘宏达', endStation: '东莞' },
  { partnerName: '顺风车队', partnerMobilePhone: '13764500003', remark: '送货前联系收货方\n需带回单' },
];

/** Partners take every tenth bill without cargo lines, and some of the stock at both ends. */
export function sampleOutsourcingBills(data: Data): Row[] {
  // The same array is filtered several times and not changed, so list order decides which bills
  // are taken.
  const { bills } = data;
  const stockOf = (branchId: number): Row[] =>
    bills.filter((bill) => bill['lineNumber'] && isInStockOf(bill, branchId, data));
  const plain = bills.filter((bill) => bill['branchId'] === 1 && !bill['lineNumber']);
  // The last two stock bills come first, then the plain ones at positions 2, 7, 12 and so on.
  const fromStart = [...stockOf(1).slice(-2), ...plain.filter((_, index) => index % 5 === 2)];
  const fromEnd = stockOf(2).filter((bill) => bill['endStationId'] === 2);
  // The second group counts from 20, so its numbers start at WB7021 and stay apart from WB7001
  // onwards while the first group has at most twenty records. Indexes that high are also checked
  // and approved.
  return stored([
    ...fromStart.map((bill, index) => outsourced(bill, index, 1)),
    ...fromEnd.slice(-3).map((bill, index) => outsourced(bill, 20 + index, 2)),
  ]);
}

function outsourced(bill: Row, index: number, outsourcingType: 1 | 2): Row {
  // Type 1 follows its bill by one hour, type 2 by 120 hours, which is five days.
  const operationTime = after(bill['operationTime'], outsourcingType === 1 ? 1 : 120);
  // Index 3 gives 105 here and 125 for cost1, which takes in the 20 of fee2.
  const fee1 = 60 + index * 15;
  // Every fourth bill's charges have changed since.
  const charge = index % 4 === 3 ? 45.5 : (bill['charge2'] ?? 0);
  return {
    operationTime,
    branchId: outsourcingType,
    billId: bill['id'],
    outsourcingType,
    outsourcingBillNumber: 'WB' + (7001 + index),
    transportationMode: 1,
    chargeUnit: 3,
    outsourcingPaymentMode: 1,
    charge1: charge,
    charge,
    fee1,
    fee2: 20,
    cost1: fee1 + 20,
    ...pick(partners, index),
    ...(index > 4 && checkedBy(after(operationTime, 2))),
    ...(index > 8 && approvedBy(1, after(operationTime, 3))),
  };
}
