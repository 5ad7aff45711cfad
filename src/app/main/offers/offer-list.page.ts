/*
 * Lists offers as cards with the cargo, the profit, the margin, the route and the buttons of the
 * ladder. The base class works with the query object, the request in ask and the loaders for the
 * query drawer and the edit form. A click on a card opens its record; the ladder buttons lie
 * inside the same article, so a click on them gets there too unless its propagation is stopped. An
 * offer with fees of 12.5 and costs of 8 reads as 12.5 less 8, with the stored profit of 4.5
 * behind it.
 */
import { Component, inject } from '@angular/core';
import { GetOffersInput } from '@api/trade/offer-query';
import type { OfferListDto } from '@api/trade/offer-records';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { AppLocalizePipe } from '@core/localization';
import { RouteComponent } from '@freight/route.component';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivMoneyPipe, KivPercentPipe } from '@kiv/format/precision.pipes';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivRowDirective } from '@kiv/list/row.directive';
import { offerLadder } from './offer-ladder';

/** The offers of the current branch. */
@Component({
  selector: 'app-offer-list',
  imports: [
    AppLocalizePipe,
    KivCardHeaderComponent,
    KivLadderButtonsComponent,
    KivListFrameComponent,
    KivMoneyPipe,
    KivPercentPipe,
    KivRowDirective,
    RouteComponent,
  ],
  template: `
    <kiv-list-frame heading="Offers" [page]="this">
      <article *kivRow="let offer of kivListManger" class="kiv-card" (click)="openRecord(offer)">
        @let unit = offer.chargeUnit && offer.chargeUnitName ? '/' + offer.chargeUnitName : '';
        <kiv-card-header [text]="offer.cargoName" [size]="offer.size" [label]="offer.offerNumber" />
        <div class="kiv-card-content">
          <div class="kiv-grid ug-content-between">
            <span>单号 : {{ offer.offerNumber }}</span>
            @if (offer.isContracted) {
              <span class="kiv-medium">{{ 'IsContracted' | localize }}</span>
            }
          </div>
          <div>
            <span class="kiv-done">毛利</span>
            = 应收 {{ offer.feeAmountUnitPrice }} - 应付 {{ offer.costAmountUnitPrice }} =
            <b class="kiv-done">{{ offer.grossProfitUnitPrice | kivMoney }}{{ unit }}</b>
          </div>
          <div class="kiv-done">毛利率 : {{ offer.grossProfitMargin | kivPercent }}</div>
        </div>
        <app-route [of]="offer" />
        <kiv-ladder-buttons [record]="offer" [ladder]="ladder" />
      </article>
    </kiv-list-frame>
  `,
  styles: `
    b {
      white-space: nowrap;
    }
  `,
})
export class OfferListPage extends KivListPageBase<OfferListDto, GetOffersInput> {
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  /**
   * One ladder serves the whole list, and each card passes its own offer to the buttons along with
   * it.
   */
  readonly ladder = offerLadder<OfferListDto>();

  readonly query = new GetOffersInput();
  override readonly rights = 'Pages.Tenant.Offers';
  protected override readonly period = 'operationTime';
  /**
   * Both pages are imported inside functions, so their modules are requested only when the drawer
   * or the form is called for.
   */
  override readonly drawer = () => import('./offer-query.page').then((m) => m.OfferQueryPage);
  override readonly form = () => import('./create-or-edit-offer.page').then((m) => m.CreateOrEditOfferPage);
  /**
   * Sends the input it is given and does not reach for the query field itself.
   */
  readonly ask = (input: GetOffersInput) => this.offerServiceProxy.getOffers(input);
}
