/*
 * Checks the arithmetic and the decisions behind the outsourcing form: whether fees and costs
 * balance, what is receivable under the tenant's marks, and in which role a branch hands a bill
 * on. Each group is a table of cases run through one assertion.
 */
import { BillListDto } from '@api/waybills/bill-records';
import { areSameAmounts, costTotal, feeTotal, outsourcingTypeAt, receivableOf } from './outsourcing-rules';

describe('rules of outsourcing bills', () => {
  // In the second case 0.1 + 0.2 gives 0.30000000000000004, which only the tolerance lets pass as
  // equal to 0.3.
  const balances: [string, object, boolean][] = [
    ['fees agree with their sum', { fee1: 0.1, fee8: 0.2, cost3: 0.3 }, true],
    ['so do sums that another client stored with binary noise', { fee1: 0.3, cost1: 0.1 + 0.2 }, true],
    [
      'texts count as numbers, what is none counts nothing',
      { fee1: '12.5', fee2: 'x', cost1: 12.5, cost2: null },
      true,
    ],
    ['a cent is a difference', { fee1: 100, cost1: 99.99 }, false],
  ];
  it.each(balances)('%s', (_name, outsourcingBill, isBalanced) => {
    expect(areSameAmounts(feeTotal(outsourcingBill), costTotal(outsourcingBill))).toBe(isBalanced);
  });

  const receivables: [string, string, number | undefined][] = [
    ['the marked charges', '{"charge2":true,"charge5":true,"charge1":false}', 3.3],
    ['no charge is marked', '{}', 0],
    ['other amounts of the bill are no charges', '{"chargeAmount":true,"charge":true}', 0],
    ['no setting', '', undefined],
    ['an unreadable one', '{"charge2":', undefined],
    ['an empty one', 'null', undefined],
  ];
  it.each(receivables)('receivable: %s', (_name, marks, receivable) => {
    // The fields charge and chargeAmount are there to show that they are ignored, even when
    // marked. The result is compared exactly: 1.1 + 2.2 must come out as 3.3, which plain
    // floating-point addition doesn't give.
    const bill = { charge: 7, charge1: 80, charge2: 1.1, charge3: null, charge5: 2.2, chargeAmount: 9 };
    expect(receivableOf(bill, marks)).toBe(receivable);
  });

  const stations: [string, object, number | undefined][] = [
    ['taken in here', { branchId: 1, endStationId: 1 }, 1],
    ['arriving here', { branchId: 2, endStationId: 1 }, 2],
    ['passing here, with an end station elsewhere', { branchId: 2, endStationId: 3, routingStationId: 1 }, 2],
    ['from elsewhere to elsewhere', { branchId: 2, endStationId: 3 }, undefined],
  ];
  // Branch 1 is the one that asks in every case.
  it.each(stations)('a bill %s', (_name, bill, type) => {
    expect(outsourcingTypeAt(1, new BillListDto(bill))).toBe(type);
  });
});
