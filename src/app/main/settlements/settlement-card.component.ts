/*
 * Draws one row of a settlement list and leaves every action to the page that it gets as input.
 * The settlement, its sides, its warning colour and its due day are computed from the row, so a
 * new row object renews them all. A click on the card opens the record through the page.
 */
import { Component, computed, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivTapDirective } from '@kiv/card/tap.directive';
import { DateFormatPipe } from '@kiv/format/date.pipes';
import { KivMoneyPipe } from '@kiv/format/precision.pipes';
import { KivLadderButtonsComponent } from '@kiv/ladder/ladder-buttons.component';
import { dueDate } from './due-date';
import type { SettlementListPageBase, SettlementRow } from './settlement-list-page-base';
import { income } from './settlement-sides';

/** One settlement of a list: what is to come in, what is to go out, and what of it is still open. */
@Component({
  selector: 'app-settlement-card',
  host: { class: 'kiv-card', '[class]': 'warningClass()', '(click)': 'page().openRecord(row())' },
  imports: [
    AppLocalizePipe,
    DateFormatPipe,
    KivCardHeaderComponent,
    KivLadderButtonsComponent,
    KivMoneyPipe,
    KivTapDirective,
  ],
  templateUrl: './settlement-card.component.html',
  styles: `
    .kiv-card-content + kiv-card-header {
      border-top: 1px solid var(--kiv-line);
    }
    /* What can be tapped stands as far from what can be tapped below it as a finger needs. */
    .money {
      row-gap: max(0px, 44px - 1lh);
    }
    :host([class*='-warning-']) .money:not(:last-child) {
      margin-bottom: max(0px, 40px - 1lh);
    }
    .open {
      color: var(--ion-color-warning);
    }
    time {
      white-space: nowrap;
    }
  `,
})
export class SettlementCardComponent {
  readonly row = input.required<SettlementRow>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- lists of settlements beside any record
  readonly page = input.required<SettlementListPageBase<any, any>>();

  /**
   * Relies on the row having a settlement, although the type of the row lets it be absent;
   * everything below reads from here.
   */
  protected readonly settlement = computed(() => this.row().settlement!);
  /**
   * Asked of the page and not worked out here, so that a list can decide for itself which sides
   * its cards show.
   */
  protected readonly sides = computed(() => this.page().sidesOf(this.settlement()));
  /**
   * Type 2 gives kiv-settlement-warning-type2 until it is confirmed, then
   * kiv-settlement-warning-confirmed; no type, or 0, gives no class. The styles above look for
   * '-warning-' in the class, so that part of the name has to stay.
   */
  protected readonly warningClass = computed(() => {
    const { settlementWarningType, isWarningConfirmed } = this.settlement();
    if (!settlementWarningType) return '';
    return 'kiv-settlement-warning-' + (isWarningConfirmed ? 'confirmed' : `type${settlementWarningType}`);
  });
  /**
   * Empty while the invoice time or the payment days are missing; 0 days is a valid term and gives
   * the day of the invoice.
   */
  protected readonly dueDate = computed(() => {
    const { lastInvoiceTime, paymentDays } = this.settlement();
    return dueDate(lastInvoiceTime, paymentDays);
  });
  protected readonly income = income;
}
