/*
 * Makes the payments and reimbursements of the samples. Settlements are computed from the records
 * by the settlement service itself, then incomes and outgoes are added that settle them fully,
 * partly or not at all. The settled ones are marked as checked, and some of those that bring money
 * in are invoiced. Reimbursements stand apart and are made from a short list of expenses.
 */
import { ObjectTypeEnum } from '../../src/shared/service-proxies/finance/enums';
import { round } from '../services/figures';
import type { Call, Data, Row } from '../services/service';
import { settlementsOf } from '../services/settlements';
import { after, approvedBy, checkedBy, hoursAgo, pick, stored } from './stored';

const methods = [101, 2, 1, 3, 103];

/**
 * Incomes that belong to no settlement, as the outgoes below.
 */
const otherIncomes: Row[] = [
  { amount: 86.5, incomeType: '废纸箱变卖', paymentType: 101, relatedPerson: '门卫老张' },
  { amount: 1200, incomeType: '仓位出租', paymentType: 3, relatedPerson: '沪南家具城', branchId: 2 },
];
const otherOutgoes: Row[] = [
  { amount: 368, outgoType: '办公用品', paymentType: 2, relatedPerson: '王小明', remark: '打印纸 10 箱\n标签 4 卷' },
  { amount: 2150.75, outgoType: '水电费', paymentType: 3 },
  { amount: 980, outgoType: '叉车维修', paymentType: 101, branchId: 2 },
];

/** Most settlements are settled, some in part; some are invoiced and late. */
export function settleSamples(data: Data): void {
  // New arrays with times, to which the payments of settlements are added below. The literal rows
  // stay unchanged.
  const incomes = timed(otherIncomes);
  const outgoes = timed(otherOutgoes);
  // The call carries nothing but the data. It must have filled data.settlements in the same order
  // as its result, because the rows are found by index below.
  settlementsOf({ data } as Call).forEach((settlement, index) => {
    const isReceivable = settlement['receivableAmount'] > 0;
    // The added sixth shifts the pattern by one after each six: settlement 0 is paid in full,
    // settlement 6 by half. Otherwise the shares would keep step with the other remainders taken
    // of the index.
    const share = pick([1, 0.5, 0, 1, 1, 0], index + Math.floor(index / 6));
    const time = after(settlement['operationTime'], 20);
    const row = data['settlements'][index];
    // Nothing is paid in the future, so the settlements of the newest records stay open.
    if (share && Date.parse(time) < Date.now()) {
      (isReceivable ? incomes : outgoes).push(payment(settlement, share, time, data, index));
      // When the index is no multiple of 4 the last argument is false, which Object.assign
      // ignores.
      if (share === 1) Object.assign(row, checkedBy(time), index % 4 === 0 && approvedBy(1, time));
    }
    // Only money to be received is invoiced, and of that two in three, whether paid or not.
    if (isReceivable && index % 3 !== 1 && Date.parse(time) < Date.now()) {
      const invoice = {
        lastInvoiceTime: time,
        paymentDays: pick([7, 15, 30], index >> 2),
        invoiceAmount: settlement['amount'],
      };
      Object.assign(row, { isInvoiced: true, invoiceNumber: 'FP' + (88000 + index), ...invoice });
    }
    if (index === 8) row['isWarningConfirmed'] = true;
  });
  data['incomes'] = stored(incomes);
  data['outgoes'] = stored(outgoes);
}

/**
 * The first is one hour old, the next 31, then 61. A new user therefore has an income and an outgo
 * of today.
 */
const timed = (rows: Row[]): Row[] => rows.map((row, index) => ({ ...row, operationTime: hoursAgo(1 + index * 30) }));

function payment(settlement: Row, share: number, operationTime: string, data: Data, index: number): Row {
  // A settlement may have no bill; then the trip's name and the contact take its place.
  const bill = data['bills'].find((row) => row['id'] === settlement['billId']);
  // The receivable amount decides whether the payment has an incomeType or an outgoType. A share
  // of half of 147.56 is 73.78.
  return {
    operationTime,
    branchId: settlement['branchId'],
    objectType: ObjectTypeEnum.Settlement,
    objectId: settlement['id'],
    amount: round(settlement['amount'] * share),
    settlementType: settlement['settlementType'],
    [settlement['receivableAmount'] ? 'incomeType' : 'outgoType']: '结算',
    paymentType: pick(methods, index),
    relatedObject: bill?.['billNumber'] ?? settlement['transportationName'] ?? '',
    relatedPerson: bill?.['senderName'] ?? settlement['contact'],
  };
}

/**
 * One expense has no settlementType and an empty relatedObject, so screens also meet one that
 * belongs to nothing.
 */
const expenses: Row[] = [
  {
    settlementType: 2001,
    amount: 640,
    relatedObject: '沪A·D8826',
    relatedPerson: '周大勇',
    reimbursementType: '过路费',
  },
  {
    settlementType: 2004,
    amount: 1180.5,
    relatedObject: '沪B·66120',
    relatedPerson: '马建军',
    remark: '加油两次\n发票随后补',
  },
  { settlementType: 1007, amount: 45, relatedObject: 'SH260981', relatedPerson: '吴秀英', reimbursementType: '停车费' },
  { amount: 260, relatedObject: '', relatedPerson: '王小明', reimbursementType: '快递费' },
  {
    settlementType: 1006,
    amount: 300,
    relatedObject: 'SH260975',
    relatedPerson: '上海市青浦区华新镇装卸服务合作社第三小组',
  },
  { settlementType: 2005, amount: 88, relatedObject: '皖K·20517', relatedPerson: '孙长河' },
];

export const sampleReimbursements = (): Row[] =>
  stored(
    Array.from({ length: 18 }, (_, index) => {
      // From 3 to 530 hours ago, the newest first.
      const operationTime = hoursAgo(3 + index * 31);
      // The index decides how far a reimbursement has come: 0 is untouched, 1 is checked, 2 also
      // has the first approval, and 5 the second as well. A higher approval never stands without
      // the lower steps, because the remainders include each other.
      return {
        operationTime,
        branchId: index % 5 === 4 ? 2 : 1,
        ...pick(expenses, index),
        ...(index % 3 !== 0 && checkedBy(operationTime)),
        ...(index % 3 === 2 && approvedBy(1, operationTime)),
        ...(index % 6 === 5 && approvedBy(2, operationTime, '总部财务')),
      };
    }),
  );
