/*
 * Shows one bill together with its outsourcing bill: cargo, number and partner, then the
 * receivable beside the cost, then the way it travels. It only reads the pair it is given. Either
 * half may be absent, in which case its values stay blank instead of failing.
 */
import { Component, computed, input } from '@angular/core';
import type { OutsourcingBillAndBillListDto } from '@api/finance/outsourcing-bill-records';
import { AppLocalizePipe } from '@core/localization';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';

/** A bill with its partner, what is received for it and what the partner costs. */
@Component({
  selector: 'app-outsourcing-bill-card',
  host: { class: 'kiv-card' },
  imports: [AppLocalizePipe, KivCardHeaderComponent, KivMoneyPipe],
  template: `
    @let bill = pair().bill;
    @let outsourcingBill = pair().outsourcingBill;
    <kiv-card-header [text]="bill?.cargoName" [size]="bill?.size" [label]="bill?.billNumber" />
    <div class="kiv-card-content">
      <div class="kiv-grid ug-content-between">
        <span>单号 : {{ bill?.billNumber }}</span>
        <span class="kiv-medium kiv-text-ellipsis">{{ outsourcingBill?.partnerName }}</span>
      </div>
      <div class="kiv-grid ug-content-between">
        <span
          >{{ 'Charge' | localize }} <b class="kiv-done">{{ outsourcingBill?.charge | kivMoney }}</b></span
        >
        <span
          >{{ 'Cost' | localize }} <b>{{ outsourcingBill?.costAmount | kivMoney }}</b></span
        >
      </div>
      <div class="kiv-medium">{{ way() }}</div>
    </div>
  `,
})
export class OutsourcingBillCardComponent {
  readonly pair = input.required<OutsourcingBillAndBillListDto>();
  /**
   * An empty routing place is left out, so that no two separators meet: A and B give "A ••• B",
   * and with C in between "A ••• C ••• B". A missing start or end leaves its side blank but keeps
   * the separator.
   */
  protected readonly way = computed(() => {
    const { startingPlace = '', routingPlace, endPlace = '' } = this.pair().bill ?? {};
    return [startingPlace, ...(routingPlace ? [routingPlace] : []), endPlace].join(' ••• ');
  });
}
