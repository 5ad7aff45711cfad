import { Component, inject } from '@angular/core';
import { GetOffersInput } from '@api/trade/offer-query';
import type { OfferListDto } from '@api/trade/offer-records';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { periodOf } from '@kiv/format/period';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';
import { OfferCardComponent } from './offer-card.component';
import { offerLadder } from './offer-ladder';

/** The offers of the current branch. */
@Component({
  selector: 'app-offer-list',
  imports: [KivLadderButtonsComponent, KivListFrameComponent, KivRowDirective, OfferCardComponent],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="Offers" [page]="this">
      <app-offer-card *kivRow="let offer of kivListManger" [offer]="offer" (open)="openRecord(offer)">
        <kiv-ladder-buttons [record]="offer" [ladder]="ladder" />
      </app-offer-card>
    </kiv-list-frame>
  `,
})
export class OfferListPage extends KivListPageBase<OfferListDto, GetOffersInput> {
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  readonly ladder = offerLadder<OfferListDto>();

  readonly query = new GetOffersInput();
  override readonly rights = 'Pages.Tenant.Offers';
  override readonly drawer = () => import('./offer-query.page').then((m) => m.OfferQueryPage);
  override readonly form = () => import('./create-or-edit-offer.page').then((m) => m.CreateOrEditOfferPage);
  readonly ask = (input: GetOffersInput) => this.offerServiceProxy.getOffers(input);

  protected override conditions(): Partial<GetOffersInput> {
    return periodOf(this.query, 'operationTime', this.tenantSettings.querySpan);
  }
}
