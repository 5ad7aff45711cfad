/*
 * Lists bills of the branch together with their settlements, each drawn as a settlement card. The
 * optional status from a notification runs through the whole page: it goes into the query
 * conditions, widens the period that is searched and is passed on to the search drawer. The
 * methods further down tell the shared base class what to call a row and whom it concerns.
 */
import { Component, input } from '@angular/core';
import type { SettlementStatusEnum } from '@api/finance/enums';
import { GetSettlementAndBillsInput } from '@api/finance/settlement-pair-query';
import type { SettlementAndBillListDto } from '@api/finance/settlement-pair-records';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { SettlementCardComponent } from './settlement-card.component';
import { anySettlement, billSpan } from './settlement-conditions';
import { SettlementPairListPageBase } from './settlement-pair-list-page-base';
import { income, type Side } from './settlement-sides';

/** What the bills of the current branch bring in and cost. A notification opens those that it warns of. */
@Component({
  selector: 'app-settlement-bill-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="SettlementBills" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementBillListPage extends SettlementPairListPageBase<
  SettlementAndBillListDto,
  GetSettlementAndBillsInput
> {
  /** What a notification asks for. */
  readonly settlementStatus = input<SettlementStatusEnum>();

  readonly query = new GetSettlementAndBillsInput();
  protected readonly settled = 'bill';
  protected override readonly areCosts = false;
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementBillQueryPage);
  readonly ask = (input: GetSettlementAndBillsInput) => this.settlementServiceProxy.getSettlementAndBills(input);

  /**
   * Switches searching on for this list whatever the row holds or the notification asked for.
   */
  override get canSearch(): boolean {
    return true;
  }

  protected override drawerInputs() {
    return { settlementStatus: this.settlementStatus() };
  }

  protected override enter(): void {
    // Done here and not where the query is created, because Angular has not set the inputs yet
    // when fields are initialized. Conditions that are already there are kept; without a status,
    // anySettlement falls back to 0.
    this.query.settlement ??= anySettlement(this.settlementStatus());
  }

  protected override span() {
    // With a status, the months come from the WarningQueryTimeSpan setting; without one, or with
    // 0, they are left undefined.
    return billSpan(this.tenantSettings, this.settlementStatus());
  }

  protected objectName({ bill }: SettlementAndBillListDto) {
    return bill?.billNumber;
  }

  protected payee({ settlement }: SettlementAndBillListDto) {
    // Stays empty when there is no partner, so that no label without a name appears.
    return settlement?.partner && this.named('Partner', settlement.partner);
  }

  override about(row: SettlementAndBillListDto, side: Side): [string, string?] {
    // The income side names the sender of the bill in one text; the other side keeps the texts of
    // the base class.
    return side === income ? [this.named('SenderName', row.bill?.senderName)] : super.about(row, side);
  }
}
