/*
 * Answers the services for incomes, outgoes, reimbursements and the bill summary. Incomes and
 * outgoes share payments, which wraps the general save with checks and adds a summary.
 */
import { ObjectTypeEnum } from '../../src/shared/service-proxies/finance/enums';
import { round, sums } from './figures';
import { billKind } from './kinds';
import { found, records, showing, type Kind } from './records';
import { find, ladder, Refusal, stamp, type Services } from './service';

const named = { paymentType: 'PaymentTypeEnum', settlementType: 'SettlementTypeEnum' };
const incomeKind: Kind = { table: 'incomes', required: ['amount'], named };
const outgoKind: Kind = { table: 'outgoes', required: ['amount'], named };

/**
 * Each status number is a test on the row. They come in pairs, the odd one for a step not yet done
 * and the even one for the same step done.
 */
const reimbursementKind: Kind = {
  table: 'reimbursements',
  required: ['amount'],
  named: { settlementType: 'SettlementTypeEnum' },
  statuses: {
    1: (row) => !row['isChecked'],
    2: (row) => row['isChecked'],
    3: (row) => !row['isApproved1'],
    4: (row) => row['isApproved1'],
    5: (row) => !row['isApproved2'],
    6: (row) => row['isApproved2'],
    7: (row) => !row['isApproved3'],
    8: (row) => row['isApproved3'],
  },
};

/** The list, record and save of money that came in or went out, and what it adds up to. */
function payments(service: string, kind: Kind): Services {
  // Kept apart because the save below calls the one in here; the returned object holds the
  // replacement under the same name.
  const services = records(service, kind);
  const save = `${service}/CreateOrUpdate${service}`;
  return {
    ...services,
    [save]: (call) => {
      const { amount, objectType, objectId } = call.body;
      // Written as a negation so that a missing amount or NaN is refused along with 0 and below.
      if (!(amount > 0)) throw new Refusal('金额必须大于 0！');
      // Looked up before anything is saved; false when the payment belongs to something other than
      // a settlement.
      const settlement = objectType === ObjectTypeEnum.Settlement && find(call, 'settlements', objectId);
      const payment = services[save](call);
      // What is still open of the settlement has changed with it.
      if (settlement) stamp(settlement);
      return payment;
    },
    [`${service}Statistic/Get${service}Summary`]: (call) => {
      // Sums the rows that the request's own filter finds, so count and amount belong to the same
      // selection.
      const rows = found(call, kind, call.body);
      return { count: rows.length, ...sums(rows, ['amount']) };
    },
  };
}

export const financeServices: Services = {
  ...payments('Income', incomeKind),
  ...payments('Outgo', outgoKind),
  ...records('Reimbursement', reimbursementKind),
  ...ladder('Reimbursement', 'reimbursements', showing(reimbursementKind)),
  'BillStatistic/GetBillSummary': (call) => {
    const bills = found(call, billKind, call.body);
    const { feeAmount, costAmount } = sums(bills, ['feeAmount', 'costAmount']);
    // A fee of 1000 and a cost of 550 give a profit of 450 and a margin of 0.45; without a fee the
    // margin is 0.
    const grossProfit = round(feeAmount - costAmount);
    const grossProfitMargin = feeAmount ? grossProfit / feeAmount : 0;
    return { count: bills.length, feeAmount, costAmount, grossProfit, grossProfitMargin };
  },
};
