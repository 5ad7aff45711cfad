import { Component, inject, input, output, signal } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { periodOf } from '@kiv/list/default-period';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { readDate, type Dayjs } from '@platform/date';
import type { Condition } from './conditions';

type Query = Record<string, unknown>;

/** The drawer of a list's query: conditions, "重置" and "确定". What is edited stays, also when the drawer is left. */
@Component({
  selector: 'kiv-query-frame',
  host: { class: 'ion-page' },
  imports: [pageControls],
  templateUrl: './query-frame.component.html',
})
export class KivQueryFrameComponent {
  readonly conditions = input.required<Condition[]>();
  readonly query = input.required<object>();
  readonly cancel = output<void>();
  readonly reset = output<void>();
  readonly confirm = output<void>();
  private readonly modal = inject(KivModalService);
  /** The record itself isn't a signal: the template follows this one. */
  private readonly changed = signal(0);

  value(field: string): unknown {
    this.changed();
    return (this.query() as Query)[field];
  }

  set(field: string, value: unknown): void {
    (this.query() as Query)[field] = value;
    this.changed.update((count) => count + 1);
  }

  typed(field: string, event: Event): void {
    this.set(field, (event.target as HTMLInputElement).value);
  }

  period({ from, to, days }: { from: string; to: string; days: number }): string {
    const period = this.periodOf(from, to, days);
    return ` ${period.from.format('YYYY-MM-DD')} 至 ${period.to.format('YYYY-MM-DD')} `;
  }

  @preventRepeatedTaps(2000)
  async openCalendar({ from, to, days }: { from: string; to: string; days: number }): Promise<void> {
    const { DateRangeCalendarModal } = await import('@kiv/calendar/date-range-calendar.modal');
    const period = this.periodOf(from, to, days);
    const options = { defaultDateRange: { from: period.from.toDate(), to: period.to.toDate() } };
    await this.modal.open(DateRangeCalendarModal, { options }, (chosen) => {
      if (!chosen) return;
      this.set(from, readDate(chosen.from.dateObj).startOf('day'));
      this.set(to, readDate(chosen.to.dateObj).endOf('day'));
    });
  }

  resetAll(): void {
    this.reset.emit();
    this.changed.update((count) => count + 1);
  }

  private periodOf(from: string, to: string, days: number): { from: Dayjs; to: Dayjs } {
    const chosen = { operationTimeFrom: this.value(from) as Dayjs, operationTimeTo: this.value(to) as Dayjs };
    const period = periodOf(chosen, days);
    return { from: period.operationTimeFrom, to: period.operationTimeTo };
  }
}
