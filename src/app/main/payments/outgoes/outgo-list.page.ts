/*
 * Lists outgoes through the payment list shared with incomes, adding only the query, the right,
 * the request and the screens that belong to outgoes. The list manager is provided per page, and
 * the other screens are imported when they are needed.
 */
import { Component, inject } from '@angular/core';
import { GetOutgoesInput } from '@api/finance/outgo-query';
import type { OutgoListDto } from '@api/finance/outgo-records';
import { OutgoServiceProxy } from '@api/finance/outgo-service';
import { KivListManger } from '@kiv/list/list-manager';
import { PaymentListPageBase } from '../payment-list-page-base';
import { PaymentListComponent } from '../payment-list.component';

@Component({
  selector: 'app-outgo-list',
  imports: [PaymentListComponent],
  providers: [KivListManger],
  template: `<app-payment-list heading="Outgoes" [page]="this" />`,
})
export class OutgoListPage extends PaymentListPageBase<OutgoListDto, GetOutgoesInput> {
  private readonly outgoServiceProxy = inject(OutgoServiceProxy);

  readonly query = new GetOutgoesInput();
  override readonly rights = 'Pages.Tenant.Outgoes';
  override readonly drawer = () => import('./outgo-query.page').then((m) => m.OutgoQueryPage);
  override readonly form = () => import('./create-or-edit-outgo.page').then((m) => m.CreateOrEditOutgoPage);
  readonly ask = (input: GetOutgoesInput) => this.outgoServiceProxy.getOutgoes(input);

  /** For reading only: a tap on a row opens the form. */
  async showDetail(outgo: OutgoListDto): Promise<void> {
    // Hands over the row that the list already holds, so no further request is made. The key must
    // stay outgo to reach the detail page's required input.
    await this.openScreen(() => import('./outgo-detail.page').then((m) => m.OutgoDetailPage), { outgo });
  }
}
