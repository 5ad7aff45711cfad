/*
 * Draws one offer as a card: cargo and number, the fees less the costs, the margin and the route.
 * The unit follows the profit only if the offer has both a charge unit and a name for it. The
 * whole host element is the click target that emits open. Projected content comes after the route
 * but inside the host, so a click on it also emits open unless its propagation is stopped.
 */
import { Component, input, output } from '@angular/core';
import type { OfferListDto } from '@api/trade/offer-records';
import { AppLocalizePipe } from '@core/localization';
import { RouteComponent } from '@freight/route.component';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivMoneyPipe, KivPercentPipe } from '@kiv/format/precision.pipes';

/** One offer of the list. The buttons of the check and the approvals are its content. */
@Component({
  selector: 'app-offer-card',
  host: { class: 'kiv-card', '(click)': 'open.emit()' },
  imports: [AppLocalizePipe, KivCardHeaderComponent, KivMoneyPipe, KivPercentPipe, RouteComponent],
  template: `
    @let price = offer();
    @let unit = price.chargeUnit && price.chargeUnitName ? '/' + price.chargeUnitName : '';
    <kiv-card-header [text]="price.cargoName" [size]="price.size" [label]="price.offerNumber" />
    <div class="kiv-card-content">
      <div class="kiv-grid ug-content-between">
        <span>单号 : {{ price.offerNumber }}</span>
        @if (price.isContracted) {
          <span class="kiv-medium">{{ 'IsContracted' | localize }}</span>
        }
      </div>
      <div>
        <span class="kiv-done">毛利</span>
        = 应收 {{ price.feeAmountUnitPrice }} - 应付 {{ price.costAmountUnitPrice }} =
        <b class="kiv-done">{{ price.grossProfitUnitPrice | kivMoney }}{{ unit }}</b>
      </div>
      <div class="kiv-done">毛利率 : {{ price.grossProfitMargin | kivPercent }}</div>
    </div>
    <app-route [of]="price" />
    <ng-content />
  `,
  styles: `
    b {
      white-space: nowrap;
    }
  `,
})
export class OfferCardComponent {
  /**
   * Required, so the template can read the offer without a test for undefined.
   */
  readonly offer = input.required<OfferListDto>();
  /**
   * Carries no value, as the parent knows which offer it bound.
   */
  readonly open = output<void>();
}
