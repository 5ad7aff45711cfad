/*
 * Offers the conditions for the list of incomes, with rows built by a helper for payments and a
 * KivDynamicForm instance of its own.
 */
import { Component } from '@angular/core';
import type { GetIncomesInput } from '@api/finance/income-query';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { paymentConditions } from '../payment-rows';

@Component({
  selector: 'app-income-query',
  imports: [KivQueryFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-query-frame [page]="this" />`,
})
export class IncomeQueryPage extends KivQueryPageBase<GetIncomesInput> {
  readonly rows = paymentConditions('Income', this.tenantSettings.querySpan);

  /**
   * Both lists of types start as empty arrays rather than undefined, with no type chosen.
   */
  protected override initial() {
    return { paymentTypes: [], settlementTypes: [] };
  }
}
