/*
 * Shows a single income by handing it to the detail component shared with outgoes; it loads
 * nothing and relies on the record its opener passes in.
 */
import { Component, input } from '@angular/core';
import type { IncomeListDto } from '@api/finance/income-records';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { PaymentDetailComponent } from '../payment-detail.component';

@Component({
  selector: 'app-income-detail',
  imports: [PaymentDetailComponent],
  template: `<app-payment-detail kind="Income" [payment]="income()" />`,
})
export class IncomeDetailPage extends KivModalPageBase {
  readonly income = input.required<IncomeListDto>();
}
