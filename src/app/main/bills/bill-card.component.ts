/*
 * Draws one bill as a card and reports taps to its parent, without changing the bill itself. The
 * two computed values follow the `bill` input: one gives the card's warning class, the other its
 * line on transport and arrival. A click on the host emits `open`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import type { BillListDto } from '@api/waybills/bill-records';
import { AppLocalizationService, AppLocalizePipe } from '@core/localization';
import { RouteComponent } from '@freight/route.component';
import { KivCardHeaderComponent } from '@kiv/card/card-header.component';
import { KivTapDirective } from '@kiv/card/tap.directive';
import { KivPercentPipe } from '@kiv/format/precision.pipes';

/** One bill of the list. The buttons of the check and the approvals are its content. */
@Component({
  selector: 'app-bill-card',
  host: { class: 'kiv-card', '[class]': 'warningClass()', '(click)': 'open.emit()' },
  imports: [AppLocalizePipe, KivCardHeaderComponent, KivPercentPipe, RouteComponent, KivTapDirective],
  templateUrl: './bill-card.component.html',
})
export class BillCardComponent {
  readonly bill = input.required<BillListDto>();
  readonly open = output<void>();
  /** The marked cost was tapped. */
  readonly warning = output<void>();
  private readonly localization = inject(AppLocalizationService);

  /**
   * A confirmed warning looks the same whatever its type, while an open one of type 2 gives
   * `kiv-bill-warning-type2`. A type of 0 or none gives no class, even if the confirmed flag is
   * set.
   */
  readonly warningClass = computed(() => {
    const { billWarningType, isWarningConfirmed } = this.bill();
    if (!billWarningType) return '';
    return isWarningConfirmed ? 'kiv-bill-warning-confirmed' : 'kiv-bill-warning-type' + billWarningType;
  });
  /** How the cargo travels and whether it has arrived. */
  readonly state = computed(() => {
    const { transportationMode, transportationModeName, isCompleted } = this.bill();
    const completed = isCompleted ? this.localization.l('IsCompleted') : '';
    if (!transportationMode) return completed;
    // An empty `completed` stays empty through `&&`, so an unfinished bill shows the mode's name
    // without brackets.
    return (transportationModeName ?? '') + (completed && `（${completed}）`);
  });
}
