import { Component, inject, signal } from '@angular/core';
import { firstValueFrom, of, switchMap } from 'rxjs';
import type { Id } from '@api/core/record';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { OfferServiceProxy } from '@api/trade/offer-service';
import type { EditBillDto } from '@api/waybills/bill-edit-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { weightText } from '@freight/weight';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { KivPercentPipe } from '@kiv/format/precision.pipes';
import { billSections } from './bill-detail-sections';
import { billLadder, isLockedBill } from './bill-ladder';

/** One bill to read, with its check and approvals. */
@Component({
  selector: 'app-bill-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame [heading]="'承运 ' + (record()?.billNumber ?? '')" [page]="this" />`,
})
export class BillDetailPage extends KivDetailPageBase<EditBillDto> {
  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  private readonly percent = inject(KivPercentPipe);
  private readonly offer = signal<EditOfferDto | undefined>(undefined);

  protected readonly rights = 'Pages.Tenant.Bills';
  override readonly ladder = billLadder<EditBillDto>();
  protected override readonly form = () =>
    import('./form/create-or-edit-bill.page').then((m) => m.CreateOrEditBillPage);

  private readonly texts = {
    l: (key: string) => this.l(key),
    percent: (value?: number) => this.percent.transform(value),
    weightUnit: weightText(this.tenantSettings),
    monetaryUnit: this.tenantSettings.text('MonetaryUnit'),
  };

  /** Bills with cargo lines have a form of their own. */
  override mayEdit(bill: EditBillDto): boolean {
    return !bill.lineNumber && this.isGranted('Pages.Tenant.Bills.Edit') && !isLockedBill(bill, this.tenantSettings);
  }

  protected read(id: Id) {
    return this.billServiceProxy.getBillForEdit(id).pipe(
      switchMap(async (bill) => {
        const offer = bill?.offerId ? this.offerServiceProxy.getOfferForEdit(bill.offerId) : of(undefined);
        this.offer.set(await firstValueFrom(offer));
        return bill;
      }),
    );
  }

  protected describe(bill: EditBillDto) {
    return billSections(bill, this.offer(), this.texts);
  }
}
