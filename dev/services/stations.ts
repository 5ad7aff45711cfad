/*
 * Offers the services for warehouses and outsourcing bills. Most come ready from records and
 * ladder; the paired list is built here, from outsourced bills and from bills whose cargo lies in
 * the branch's stock. Both halves draw on the same set of bills, and only the page asked for is
 * dressed up for the answer.
 */
import { outsourcingBillKind } from './kinds';
import { shownBill } from './bills';
import { isInStockOf } from './positions';
import { found, records, showing } from './records';
import { isEmpty, ladder, page, type Call, type Row, type Services } from './service';

const shownOutsourcingBill = showing(outsourcingBillKind);

/** The outsourced bills, and those in the branch's stock that could be: they come without an outsourcing bill. */
function outsourcingPairs(call: Call): { outsourcingBill: Row; bill: Row }[] {
  const { outsourcingBill: input, bill: billInput } = call.body as Record<string, Row>;
  // The branch is taken out because found would compare it with the bill's own branchId, whereas
  // here it says where the stock lies.
  const { branchId, ...conditions } = billInput;
  const bills = new Map(found(call, { table: 'bills' }, conditions).map((bill) => [bill['id'], bill]));
  const outsourced = found(call, outsourcingBillKind, input)
    .filter((row) => bills.has(row['billId']))
    .map((row) => ({ outsourcingBill: row, bill: bills.get(row['billId'])! }));
  // A bill not yet outsourced has no partner or number to match, so such a query leaves the stock
  // out.
  const asksForPartner = ['partnerName', 'partnerMobilePhone', 'outsourcingBillNumber'].some(
    (key) => !isEmpty(input[key]),
  );
  const { operationTimeFrom, operationTimeTo } = input;
  const inStock = found(call, { table: 'bills' }, { operationTimeFrom, operationTimeTo }, [...bills.values()])
    .filter((bill) => !asksForPartner && !bill['isCompleted'] && isInStockOf(bill, branchId, call.data))
    .map((bill) => ({ outsourcingBill: {}, bill }));
  // A bill can appear in both halves, when its cargo has come into stock after an outsourcing.
  return [...inStock, ...outsourced];
}

export const stationServices: Services = {
  ...records('Warehouse', {
    table: 'warehouses',
    required: ['warehouseName'],
    named: { warehouseType: 'WarehouseTypeEnum' },
    shown: (row) => ({
      administrativeDivision: [row['provinceName'], row['cityName'], row['countyName']].filter(Boolean).join(''),
    }),
  }),
  ...records('OutsourcingBill', outsourcingBillKind),
  ...ladder('OutsourcingBill', 'outsourcingBills', shownOutsourcingBill),
  'OutsourcingBill/GetOutsourcingBillAndBills': (call) => {
    // An empty outsourcingBill stays empty, since showing would add unticked steps to it.
    const { totalCount, items } = page(outsourcingPairs(call), call.body.outsourcingBill);
    return {
      totalCount,
      items: items.map(({ outsourcingBill, bill }) => ({
        outsourcingBill: outsourcingBill['id'] ? shownOutsourcingBill(outsourcingBill, call) : outsourcingBill,
        bill: shownBill(bill, call),
      })),
    };
  },
};
