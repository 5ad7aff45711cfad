/*
 * Lists outsourcing bills with their settlements on the same cards as the other settlement lists.
 * The page itself supplies only the query, the service call, the search drawer and two readings of
 * a row; the base classes do the rest, including opening records and recording money.
 */
import { Component } from '@angular/core';
import { GetSettlementAndOutsourcingBillsInput } from '@api/finance/settlement-pair-query';
import type { SettlementAndOutsourcingBillListDto } from '@api/finance/settlement-pair-records';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { SettlementCardComponent } from './settlement-card.component';
import { anySettlement } from './settlement-conditions';
import { SettlementPairListPageBase } from './settlement-pair-list-page-base';

/** What partners get for the cargo that they carry for the current branch. */
@Component({
  selector: 'app-settlement-outsourcing-bill-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="SettlementOutsourcingBills" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementOutsourcingBillListPage extends SettlementPairListPageBase<
  SettlementAndOutsourcingBillListDto,
  GetSettlementAndOutsourcingBillsInput
> {
  /**
   * Complete from the start, since no input feeds it: anySettlement without a status gives empty
   * types and payment units and status 0.
   */
  readonly query = new GetSettlementAndOutsourcingBillsInput({ settlement: anySettlement() });
  protected readonly settled = 'outsourcingBill';
  /**
   * The import runs only when this function is called, which keeps the query pages out of the
   * list's own code.
   */
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementOutsourcingBillQueryPage);
  readonly ask = (input: GetSettlementAndOutsourcingBillsInput) =>
    this.settlementServiceProxy.getSettlementAndOutsourcingBills(input);

  protected objectName({ outsourcingBill }: SettlementAndOutsourcingBillListDto) {
    return outsourcingBill?.outsourcingBillNumber;
  }

  /**
   * Taken from the outsourcing bill and not from the settlement, and without a label in front.
   */
  protected payee({ outsourcingBill }: SettlementAndOutsourcingBillListDto) {
    return outsourcingBill?.partnerName;
  }
}
