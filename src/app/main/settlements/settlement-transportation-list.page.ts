/*
 * Gives the imported pair base what it needs to list trips with their settlements: the query, the
 * key of its other half, the request and the texts. The base puts the period and the branch into
 * the half named by `settled`, and `ask` sends the finished query.
 */
import { Component } from '@angular/core';
import { GetSettlementAndTransportationsInput } from '@api/finance/settlement-pair-query';
import type { SettlementAndTransportationListDto } from '@api/finance/settlement-pair-records';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { SettlementCardComponent } from './settlement-card.component';
import { anySettlement } from './settlement-conditions';
import { SettlementPairListPageBase } from './settlement-pair-list-page-base';

/** What the trips of the current branch cost, and what of it is still to be paid. */
@Component({
  selector: 'app-settlement-transportation-list',
  imports: [KivListFrameComponent, KivRowDirective, SettlementCardComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="SettlementTransportations" [page]="this">
      <app-settlement-card *kivRow="let row of kivListManger" [row]="row" [page]="this" />
    </kiv-list-frame>
  `,
})
export class SettlementTransportationListPage extends SettlementPairListPageBase<
  SettlementAndTransportationListDto,
  GetSettlementAndTransportationsInput
> {
  /**
   * The settlement half must exist before `fill()` runs, since the base assigns the branch and the
   * paging into it and its `conditions()` supplies only the other half.
   */
  readonly query = new GetSettlementAndTransportationsInput({ settlement: anySettlement() });
  protected readonly settled = 'transportation';
  override readonly drawer = () => import('./settlement-query.pages').then((m) => m.SettlementTransportationQueryPage);
  readonly ask = (input: GetSettlementAndTransportationsInput) =>
    this.settlementServiceProxy.getSettlementAndTransportations(input);

  /**
   * Comes first in the base's `relatedObject()` text; undefined adds nothing there.
   */
  protected objectName({ transportation }: SettlementAndTransportationListDto) {
    return transportation?.transportationName;
  }

  /**
   * Becomes the second text of the base's `about()`. Empty parts are left out: a falsy type, trip
   * 'T7' and no contact give 'T7', and a row without a trip gives an empty string.
   */
  protected payee({ transportation }: SettlementAndTransportationListDto) {
    const { transportationType, transportationTypeName, transportationName, contact } = transportation ?? {};
    return [transportationType && transportationTypeName, transportationName, contact].filter(Boolean).join(' ');
  }
}
