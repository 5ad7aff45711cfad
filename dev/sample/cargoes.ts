/*
 * Splits bills into cargo lines whose packages add up to those of the bill. Only the first line
 * carries fees and unit prices, so summing the lines doesn't count a fee twice.
 */
import { round } from '../services/figures';
import type { Row } from '../services/service';

const names = ['电子元件', '配套线缆', '展示架'];

/** The cargo lines of the bills that were entered with them. The fees stand on the first line. */
export function sampleCargoes(bills: Row[]): Row[] {
  // A lineNumber of 0 gives no lines.
  return bills.flatMap((bill) => Array.from({ length: bill['lineNumber'] }, (_, index) => cargo(bill, index)));
}

function cargo(bill: Row, index: number): Row {
  const isFirst = index === 0;
  // Further lines hold one package, the first the rest: 7 packages on 3 lines become 5, 1 and 1.
  const numberOfPackage = isFirst ? bill['numberOfPackage'] - bill['lineNumber'] + 1 : 1;
  const volume = round(numberOfPackage * 0.12);
  const price = (fee: number): number => round(fee / volume, 4);
  // Bill 1005 gets the ids 10050 to 10052; they stay unique up to ten lines a bill.
  return {
    id: Number(bill['id']) * 10 + index,
    tenantId: 3,
    billId: bill['id'],
    branchId: bill['branchId'],
    row: '1',
    creationTime: bill['operationTime'],
    cargoName: isFirst ? bill['cargoName'] : names[index],
    packing: bill['packing'],
    size: bill['size'],
    cargoType: 1,
    numberOfPackage,
    netWeight: round(numberOfPackage * 0.05, 3),
    grossWeight: round(numberOfPackage * 0.055, 3),
    volume,
    chargeUnit: 3,
    chargeAmount: volume,
    ...(isFirst && {
      fee1: bill['fee1'],
      fee1UnitPrice: price(bill['fee1']),
      fee3: bill['fee3'],
      fee3UnitPrice: price(bill['fee3']),
      feeAmount: bill['feeAmount'],
      feeAmountUnitPrice: price(bill['feeAmount']),
    }),
  };
}
