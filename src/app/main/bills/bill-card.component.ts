import { formatPercent } from '@angular/common';
import { Component, computed, inject, input, LOCALE_ID, output } from '@angular/core';
import type { BillListDto } from '@api/waybills/bill-records';
import { AppLocalizationService, AppLocalizePipe } from '@core/localization';

/** One bill of the list. The buttons of the check and the approvals are its content. */
@Component({
  selector: 'app-bill-card',
  host: { class: 'kiv-card', '[class]': 'warningClass()', '(click)': 'open.emit()' },
  imports: [AppLocalizePipe],
  templateUrl: './bill-card.component.html',
})
export class BillCardComponent {
  readonly bill = input.required<BillListDto>();
  readonly open = output<void>();
  readonly warning = output<Event>();
  private readonly locale = inject(LOCALE_ID);
  private readonly localization = inject(AppLocalizationService);

  readonly warningClass = computed(() => {
    const { billWarningType, isWarningConfirmed } = this.bill();
    if (!billWarningType) return '';
    return isWarningConfirmed ? 'kiv-bill-warning-confirmed' : 'kiv-bill-warning-type' + billWarningType;
  });
  /** How the cargo travels and whether it has arrived. */
  readonly state = computed(() => {
    const { transportationMode, transportationModeName = '', isCompleted } = this.bill();
    const completed = isCompleted ? this.localization.l('IsCompleted') : '';
    if (!transportationMode) return completed;
    return transportationModeName + (completed && `（${completed}）`);
  });
  readonly grossProfitMargin = computed(() => {
    const margin = this.bill().grossProfitMargin;
    return typeof margin === 'number' ? formatPercent(margin, this.locale, '1.0-2') : '';
  });
}
