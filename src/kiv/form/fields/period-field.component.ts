/*
 * Shows and picks a period that is kept in two form fields, the start and the end. The period is
 * computed from both fields and the span in the params; the row's text and the opening state of
 * the day picker both come from it.
 */
import { Component, computed, inject } from '@angular/core';
import { pickDays } from '@kiv/calendar/pick-days';
import { periodOf, type Span } from '@kiv/format/period';
import { formatTime } from '@kiv/format/time';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { Dayjs } from '@platform/date';
import { fieldsOf } from '../elements';
import { KivFieldBase } from './field-base';
import { KivPickRowComponent } from './pick-row.component';

/**
 * Two days read "2024-05-01 至 2024-05-07". If neither end gives a text, the result is empty
 * instead of a lone "至", so that the pick row falls back to its placeholder.
 */
export function periodText(ends: readonly unknown[]): string {
  const days = ends.map((day) => formatTime(day as Dayjs | undefined, 'YYYY-MM-DD'));
  return days.some(Boolean) ? days.join(' 至 ') : '';
}

/** A period of whole days: the fields "…From" and "…To". With a span, that one holds until the user picks another. */
@Component({
  selector: 'kiv-period-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="pick()" />`,
})
export class KivPeriodFieldComponent extends KivFieldBase<Span | undefined> {
  private readonly modal = inject(KivModalService);
  private readonly period = computed((): (Dayjs | undefined)[] => {
    const [dayFrom, dayTo] = fieldsOf(this.item()).map((end) => this.form().get(end));
    const span = this.params();
    // The ends are taken by position, so periodOf must return the start before the end.
    return span ? Object.values(periodOf({ dayFrom, dayTo }, 'day', span)) : [dayFrom, dayTo];
  });
  protected readonly text = computed(() => periodText(this.period()));

  @preventRepeatedTaps(2000)
  async pick(): Promise<void> {
    const [start, end] = fieldsOf(this.item());
    // Both ends are entered in one call, so the form doesn't get a new start beside the old end.
    await pickDays(this.modal, this.period(), (from, to) => this.form().enter({ [start]: from, [end]: to }));
  }
}
