import { Directive, input } from '@angular/core';
import type { Id } from '@api/core/record';
import type { BillListDto } from '@api/waybills/bill-records';
import { KivFormPageBase } from '@kiv/form/form.page-base';

/** What a form hands to its opener: the bill that was changed, or only that there is a new one. */
export interface SavedBill {
  refresh: true;
  billSavedResult?: BillListDto;
}

/** What the forms of plain bills and of bills with cargo lines have in common. */
@Directive()
export abstract class BillFormPageBase<T extends { billNumber?: string }> extends KivFormPageBase<
  T,
  BillListDto | null,
  SavedBill
> {
  /** Absent for a new bill. */
  readonly billId = input<Id>();
  readonly billFromList = input<BillListDto>();

  protected async finish(bill: BillListDto | null): Promise<void> {
    const sent = this.kivDynamicForm.value.billNumber ?? '';
    // Stored without a word about the bill: the list asks again.
    await this.close(this.billId() && bill ? { refresh: true, billSavedResult: bill } : { refresh: true });
    if (bill?.billNumber && bill.billNumber !== sent)
      await this.alert.info(this.l('BillNumberUpdated', sent, bill.billNumber));
    void this.toast.success(this.l('SavedSuccessfully'));
  }
}
