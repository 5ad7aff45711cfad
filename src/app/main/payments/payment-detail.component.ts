/*
 * Shows one payment in a modal without letting it be changed. The template formats the amount with
 * the money pipe, hands it to paymentDetails with the kind and the record, and gives the resulting
 * rows to the detail section.
 */
import { Component, input } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { KivDetailSectionComponent } from '@kiv/detail/detail-section.component';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { paymentDetails, type ListedPayment } from './payment-detail-rows';
import type { PaymentKind } from './payment-rows';

/** A payment to read, as its list holds it. */
@Component({
  selector: 'app-payment-detail',
  host: { class: 'ion-page' },
  imports: [pageControls, KivDetailSectionComponent, KivModalHeaderComponent, KivMoneyPipe],
  template: `
    <kiv-modal-header heading="详情" />
    <ion-content>
      <kiv-detail-section [rows]="paymentDetails(kind(), payment(), payment().amount | kivMoney)" />
    </ion-content>
  `,
})
export class PaymentDetailComponent {
  readonly kind = input.required<PaymentKind>();
  readonly payment = input.required<ListedPayment>();
  /**
   * A template reaches only members of its class, so the imported function needs this field to be
   * called there.
   */
  protected readonly paymentDetails = paymentDetails;
}
