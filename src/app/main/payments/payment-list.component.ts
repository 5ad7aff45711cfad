import { Component, input } from '@angular/core';
import { DateFormatPipe } from '@kiv/format/date.pipes';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { plainList } from '@kiv/list/plain-list';
import type { PaymentListPageBase } from './payment-list-page-base';

/** What the lists of incomes and of outgoes look like. */
@Component({
  selector: 'app-payment-list',
  imports: [DateFormatPipe, KivMoneyPipe, plainList],
  template: `
    <kiv-list-frame [heading]="page().title() || heading()" [page]="page()">
      <kiv-list-row
        *kivRow="let payment of page().kivListManger"
        [text]="(payment.settlementTypeName ?? '') + ' ' + (payment.amount | kivMoney)"
        [note]="payment.relatedObject || (payment.operationTime | dateFormat)"
        (open)="page().openRecord(payment)"
      />
    </kiv-list-frame>
  `,
})
export class PaymentListComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- both kinds of payment
  readonly page = input.required<PaymentListPageBase<any, any>>();
}
