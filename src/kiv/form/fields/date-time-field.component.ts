import { Component, computed, inject } from '@angular/core';
import { formatTime } from '@kiv/format/time';
import { KivLoadingService } from '@kiv/messages/loading';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { fromWallClock, now } from '@platform/date';
import { KitModals } from '@platform/kit';
import { KivFieldBase } from './field-base';
import { KivPickRowComponent } from './pick-row.component';

const MINUTE = 'YYYY-MM-DDTHH:mm';

/** A date with its time of day. Without a value it shows none; the picker then opens at the present time. */
@Component({
  selector: 'kiv-date-time-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="pick()" />`,
})
export class KivDateTimeFieldComponent extends KivFieldBase {
  private readonly modals = inject(KitModals);
  private readonly loading = inject(KivLoadingService);
  protected readonly text = computed(() => formatTime(this.value(), 'YYYY-MM-DD HH:mm'));

  @preventRepeatedTaps()
  async pick(): Promise<void> {
    const loaded = await this.loading.reading(() => import('./date-time-picker.component'));
    if (!loaded) return;
    const opened = formatTime(this.value(), MINUTE);
    // The picker knows no seconds: the minute with which it was opened is no change.
    const onPick = (picked: string): void => {
      if (!opened || !picked.startsWith(opened)) this.enter(fromWallClock(picked));
    };
    const picker = await this.modals.create({
      component: loaded.result.KivDateTimePickerComponent,
      componentProps: { value: opened || now().format(MINUTE), onPick },
      cssClass: 'kiv-date-time-picker',
    });
    await picker.present();
    await picker.onDidDismiss();
  }
}
