/*
 * Offers the conditions by which offers can be searched: the page supplies just the rows, limited
 * by the tenant's query span, and the shared frame draws them.
 */
import { Component } from '@angular/core';
import type { GetOffersInput } from '@api/trade/offer-query';
import { searchRows } from '@freight/query-rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-offer-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class OfferQueryPage extends KivQueryPageBase<GetOffersInput> {
  readonly rows = searchRows('Offer', this.tenantSettings.querySpan);
}
