/*
 * Lists incomes through the payment list shared with outgoes, adding only the query, the right,
 * the request and the screens that belong to incomes. Each page provides its own list manager, and
 * the other screens are imported when they are needed.
 */
import { Component, inject } from '@angular/core';
import { GetIncomesInput } from '@api/finance/income-query';
import type { IncomeListDto } from '@api/finance/income-records';
import { IncomeServiceProxy } from '@api/finance/income-service';
import { KivListManger } from '@kiv/list/list-manager';
import { PaymentListPageBase } from '../payment-list-page-base';
import { PaymentListComponent } from '../payment-list.component';

@Component({
  selector: 'app-income-list',
  imports: [PaymentListComponent],
  providers: [KivListManger],
  template: `<app-payment-list heading="Incomes" [page]="this" />`,
})
export class IncomeListPage extends PaymentListPageBase<IncomeListDto, GetIncomesInput> {
  private readonly incomeServiceProxy = inject(IncomeServiceProxy);

  readonly query = new GetIncomesInput();
  override readonly rights = 'Pages.Tenant.Incomes';
  override readonly drawer = () => import('./income-query.page').then((m) => m.IncomeQueryPage);
  override readonly form = () => import('./create-or-edit-income.page').then((m) => m.CreateOrEditIncomePage);
  readonly ask = (input: GetIncomesInput) => this.incomeServiceProxy.getIncomes(input);

  /** For reading only: a tap on a row opens the form. */
  async showDetail(income: IncomeListDto): Promise<void> {
    // The row is passed on as it is, without asking the server again. The key has to be income,
    // the name of the detail page's required input.
    await this.openScreen(() => import('./income-detail.page').then((m) => m.IncomeDetailPage), { income });
  }
}
