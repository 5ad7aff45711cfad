import { inject } from '@angular/core';
import { BillServiceProxy } from '@api/waybills/bill-service';
import type { TenantSettings } from '@core/tenant-settings';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

interface CheckableBill extends Checkable {
  billNumber?: string;
  feeAmount?: number;
  costAmount?: number;
  isCompleted?: boolean;
}

/** The check and the approvals of bills. Only the form lets an uncompleted bill be checked. */
export function billLadder<T extends CheckableBill>({ onlyCompleted = true } = {}): KivLadder<T> {
  return new KivLadder<T>({
    entity: 'Bill',
    number: (bill) => bill.billNumber,
    amounts: (bill) => [bill.feeAmount, bill.costAmount],
    mayCheck: (bill) => !onlyCompleted || bill.isCompleted === true,
    service: inject(BillServiceProxy),
  });
}

/** Some tenants close a bill to changes once its first approval is given. */
export function isLockedBill(bill: Partial<CheckableBill>, settings: TenantSettings): boolean {
  return settings.isOn('ApprovedBillIsReadOnly') && !!bill.isApproved1;
}
