/*
 * Shows start and end of a bill or an offer as two lines, each with a place and the name of the
 * party there. A missing place reads 无, while a missing name leaves its spot empty. The huge
 * shrink factor makes the name give way first, down to 30% of the line; only then does the place
 * shrink.
 */
import { Component, input } from '@angular/core';
import type { OfferListDto } from '@api/trade/offer-records';
import type { BillListDto } from '@api/waybills/bill-records';

/** Where cargo comes from and where it goes, on a card. */
@Component({
  selector: 'app-route',
  host: { class: 'kiv-card-content' },
  template: `
    <div>
      <i>始</i><span>{{ of().startingPlace || '无' }}</span
      ><small class="kiv-medium kiv-text-ellipsis">{{ of().senderName }}</small>
    </div>
    <div>
      <i class="end">终</i><span>{{ of().endPlace || '无' }}</span
      ><small class="kiv-medium kiv-text-ellipsis">{{ of().receiverName }}</small>
    </div>
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      gap: 8px;
    }
    i {
      flex: none;
      padding: 0 0.42em;
      border-radius: 50%;
      background: var(--ion-color-primary);
      color: #fff;
      font-size: 0.75rem;
      font-style: normal;
      line-height: 1.375rem;
    }
    .end {
      background: #bf4a76;
    }
    span {
      flex: 1 1 auto;
    }
    /* Where there is little room the place stays whole and the name beside it is cut. */
    small {
      flex: 0 1000000 auto;
      min-width: 30%;
      font-size: inherit;
      text-align: end;
    }
  `,
})
export class RouteComponent {
  /**
   * Required, so a parent must bind it: reading it before it is set throws. The template reads it
   * as a signal and follows a new record.
   */
  readonly of = input.required<BillListDto | OfferListDto>();
}
