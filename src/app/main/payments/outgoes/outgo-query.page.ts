/*
 * Puts the query for outgoes on the shared query frame, with rows built by paymentConditions for
 * the tenant's query span.
 */
import { Component } from '@angular/core';
import type { GetOutgoesInput } from '@api/finance/outgo-query';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { paymentConditions } from '../payment-rows';

@Component({
  selector: 'app-outgo-query',
  imports: [KivQueryFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-query-frame [page]="this" />`,
})
export class OutgoQueryPage extends KivQueryPageBase<GetOutgoesInput> {
  readonly rows = paymentConditions('Outgo', this.tenantSettings.querySpan);

  /**
   * Nothing is chosen at first. The keys are the field names that paymentConditions gives its two
   * multiple-choice rows.
   */
  protected override initial() {
    return { paymentTypes: [], settlementTypes: [] };
  }
}
