/*
 * Shows a single outgo by handing it to the detail component shared with incomes; the record comes
 * from the opener, and nothing is loaded here.
 */
import { Component, input } from '@angular/core';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { PaymentDetailComponent } from '../payment-detail.component';

@Component({
  selector: 'app-outgo-detail',
  imports: [PaymentDetailComponent],
  template: `<app-payment-detail kind="Outgo" [payment]="outgo()" />`,
})
export class OutgoDetailPage extends KivModalPageBase {
  readonly outgo = input.required<OutgoListDto>();
}
