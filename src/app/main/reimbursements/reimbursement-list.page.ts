/*
 * Supplies the reimbursement list with what its base class works from: the query, the right, the
 * period field, the request and the two pages that can be opened. The filter page takes its
 * initial values from the same function as `query`, so list and filter agree at the outset.
 */
import { Component, inject } from '@angular/core';
import { GetReimbursementsInput } from '@api/finance/reimbursement-query';
import type { ReimbursementListDto } from '@api/finance/reimbursement-records';
import { ReimbursementServiceProxy } from '@api/finance/reimbursement-service';
import { AppLocalizePipe } from '@core/localization';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';
import { startingConditions } from './reimbursement-conditions';
import { reimbursementLadder } from './reimbursement-ladder';

/** What colleagues of the current branch have laid out and want back. */
@Component({
  selector: 'app-reimbursement-list',
  imports: [
    AppLocalizePipe,
    KivCardHeaderComponent,
    KivLadderButtonsComponent,
    KivListFrameComponent,
    KivMoneyPipe,
    KivRowDirective,
  ],
  templateUrl: './reimbursement-list.page.html',
})
export class ReimbursementListPage extends KivListPageBase<ReimbursementListDto, GetReimbursementsInput> {
  private readonly reimbursementServiceProxy = inject(ReimbursementServiceProxy);
  /**
   * Made in a field initializer because reimbursementLadder injects its services.
   */
  readonly ladder = reimbursementLadder<ReimbursementListDto>();

  /**
   * tenantSettings is inherited and therefore ready before this initializer runs. A default status
   * of 0 counts as none and leaves the status open.
   */
  readonly query = new GetReimbursementsInput(startingConditions(this.tenantSettings));
  override readonly rights = 'Pages.Tenant.Reimbursements';
  protected override readonly period = 'operationTime';
  /**
   * The page's code is fetched when this function is called, so showing the list does not load it.
   */
  override readonly drawer = () => import('./reimbursement-query.page').then((m) => m.ReimbursementQueryPage);
  override readonly form = () =>
    import('./create-or-edit-reimbursement.page').then((m) => m.CreateOrEditReimbursementPage);
  /**
   * An arrow function in a field keeps `this`, even when it is handed on and called without the
   * page.
   */
  readonly ask = (input: GetReimbursementsInput) => this.reimbursementServiceProxy.getReimbursements(input);
}
