import { Component, computed, inject } from '@angular/core';
import { pickDays } from '@kiv/calendar/pick-days';
import { KivFieldBase } from '@kiv/form/fields/field-base';
import { KivFieldRowComponent } from '@kiv/form/field-row.component';
import { timeInText } from '@kiv/format/time';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { boundsOf, type OverviewPeriod } from './overview-query';

/** One of the periods to choose from, with its days. The user's own one is picked in the calendar. */
@Component({
  selector: 'app-overview-period-field',
  imports: [KivFieldRowComponent],
  template: `
    <button
      type="button"
      [kivFieldRow]="item()"
      [attr.aria-pressed]="value() === params()"
      (click)="params() === 'custom' ? openCalendar() : enter(params())"
    >
      <span class="kiv-input-list-item-input">{{ days() }}</span>
    </button>
  `,
  styles: `
    [aria-pressed='true'] {
      color: var(--ion-color-primary);
      font-weight: 600;
    }
    .kiv-input-list-item-input {
      font-size: 0.875rem;
      white-space: normal;
    }
  `,
})
export class OverviewPeriodFieldComponent extends KivFieldBase<OverviewPeriod> {
  private readonly modal = inject(KivModalService);
  private readonly bounds = computed(() => boundsOf(this.params(), this.form().current()));
  protected readonly days = computed(() => {
    const [from, to] = this.bounds().map((day) => timeInText(day, 'YYYY-MM-DD'));
    return ['day', 'yesterday'].includes(this.params()) ? from : `${from} 至 ${to}`;
  });

  @preventRepeatedTaps(2000)
  async openCalendar(): Promise<void> {
    await pickDays(this.modal, this.bounds(), (customFrom, customTo) =>
      this.form().enter({ queryTimeRange: 'custom', customFrom, customTo }),
    );
  }
}
