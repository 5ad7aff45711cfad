/*
 * Shows the date and time held by one form control and lets the user change it in a dialog. The
 * control's value is read into the zone's time for the row and for the opening of the picker, and
 * a picked wall-clock text is converted back before it is set on the same control.
 */
import { Component, computed, inject, input } from '@angular/core';
import { KitModals } from '@platform/kit';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { fromWallClock, inZone, now, readDate } from '@platform/date';
import type { KivFormGroup } from '../../form-group';
import { KivPickRowComponent } from '../pick-row.component';
import { currentDateFormat } from './current-date-format';

/** The row of a date with its time of day. Without a value it shows none; the picker then opens at the present time. */
@Component({
  selector: 'kiv-date-time',
  host: { class: 'kiv-row-host' },
  imports: [KivPickRowComponent],
  template: `
    <kiv-pick-row
      [heading]="title()"
      [text]="text()"
      [readonly]="readonly()"
      [required]="required()"
      [disabled]="disabled()"
      (pick)="pick()"
    />
  `,
})
export class KivDateTimeComponent {
  readonly form = input.required<KivFormGroup>();
  readonly field = input.required<string>();
  readonly title = input.required<string>();
  readonly readonly = input(false);
  readonly required = input(false);
  private readonly modals = inject(KitModals);

  protected readonly dateTime = computed(() => {
    // The result is dropped: the call is there as a dependency, since a control's value and its
    // disabled state are no signals of their own.
    this.form().current();
    const value = this.form().get(this.field())?.value;
    // An empty value gives undefined, which leaves the row's text empty and lets pick() fall back
    // to now().
    return value ? inZone(readDate(value)) : undefined;
  });
  protected readonly text = computed(() => currentDateFormat(this.dateTime()));
  protected readonly disabled = computed(() => {
    this.form().current();
    return !!this.form().get(this.field())?.disabled;
  });

  @preventRepeatedTaps()
  async pick(): Promise<void> {
    const { KivDateTimePickerComponent } = await import('./date-time-picker.component');
    // The picker gets the seconds too, which the row leaves out: 08:30:15 on 2024-05-01 opens as
    // 2024-05-01T08:30:15 and reads 2024-05-01 08:30.
    const value = (this.dateTime() ?? now()).format('YYYY-MM-DDTHH:mm:ss');
    const picker = await this.modals.create({
      component: KivDateTimePickerComponent,
      componentProps: { value, onPick: (picked: string) => this.setVaule(picked) },
      cssClass: 'kiv-date-time-picker',
    });
    await picker.present();
    // The dismissal carries no value here; a picked one has its way through onPick. Waiting for it
    // keeps pick() running while the dialog is open.
    await picker.onDidDismiss();
  }

  /** Without an event: a pick is no change that other fields are computed from. */
  private setVaule(picked: string): void {
    // A field name without a control is passed over, here as in the reading above.
    this.form().get(this.field())?.setValue(fromWallClock(picked), { emitEvent: false });
  }
}
