import type { Id } from '@api/core/record';
import { OutsourcingTypeEnum } from '@api/finance/enums';
import type { BillListDto } from '@api/waybills/bill-records';
import { markedNames } from '@freight/marked-names';
import { difference, sum } from '@kiv/format/sum';

export const feeFields = ['fee1', 'fee2', 'fee3', 'fee4', 'fee5', 'fee6', 'fee7', 'fee8'] as const;
const costFields = feeFields.map((fee) => fee.replace('fee', 'cost'));

/** What the partner asks for. */
export const feeTotal = (outsourcingBill: object): number => totalOf(outsourcingBill, feeFields);
/** How that is paid. */
export const costTotal = (outsourcingBill: object): number => totalOf(outsourcingBill, costFields);

function totalOf(record: object, fields: readonly string[]): number {
  return sum(fields.map((field) => (record as Record<string, unknown>)[field]));
}

/** Amounts that other clients have summed up carry binary noise. */
export function areSameAmounts(one: unknown, other: unknown): boolean {
  return Math.abs(difference(one, other)) < 0.00001;
}

/**
 * What the receiver pays for a bill: the charges that the tenant has marked, as in `{"charge2":true}`. Undefined where
 * the marks are missing or can't be read.
 */
export function receivableOf(bill: object, marks: string): number | undefined {
  const charges = markedNames(marks)?.filter((name) => /^charge\d+$/.test(name));
  return charges && totalOf(bill, charges);
}

/** From where a branch hands a bill on: as the one that took it in, or as one at which it arrives. */
export function outsourcingTypeAt(branchId: Id | undefined, bill: BillListDto): OutsourcingTypeEnum | undefined {
  if (bill.branchId === branchId) return OutsourcingTypeEnum.OutsourcingType1;
  const isArriving = bill.endStationId === branchId || bill.routingStationId === branchId;
  return isArriving ? OutsourcingTypeEnum.OutsourcingType2 : undefined;
}

/** Where the cargo is from then on, as a localization key. */
export const agentPositions: Readonly<Record<number, string | undefined>> = {
  [OutsourcingTypeEnum.OutsourcingType1]: 'SSAgent',
  [OutsourcingTypeEnum.OutsourcingType2]: 'ESAgent',
};
