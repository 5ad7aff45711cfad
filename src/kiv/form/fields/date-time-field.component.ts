import { Component, computed, inject } from '@angular/core';
import { KivLoadingService } from '@kiv/messages/loading';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { fromWallClock, inZone, now, readDate } from '@platform/date';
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
  private readonly time = computed(() => {
    const value = this.value();
    return value ? inZone(readDate(value)) : undefined;
  });
  protected readonly text = computed(() => this.time()?.format('YYYY-MM-DD HH:mm'));

  @preventRepeatedTaps()
  async pick(): Promise<void> {
    const load = () => import('./date-time-picker.component');
    const { KivDateTimePickerComponent } = await this.loading.during('正在加载', load);
    const opened = this.time()?.format(MINUTE);
    const picker = await this.modals.create({
      component: KivDateTimePickerComponent,
      componentProps: {
        value: opened ?? now().format(MINUTE),
        onPick: (picked: string) => this.take(picked, opened),
      },
      cssClass: 'kiv-date-time-picker',
    });
    await picker.present();
    await picker.onDidDismiss();
  }

  /** The picker knows no seconds: the minute with which it was opened is no change. */
  private take(picked: string, opened?: string): void {
    const time = fromWallClock(picked);
    if (inZone(time).format(MINUTE) !== opened) this.enter(time);
  }
}
