import { inject, Injectable } from '@angular/core';
import { KitModals } from '@platform/kit';
import { cityData, type RegionPath } from './region-data';

@Injectable({ providedIn: 'root' })
export class KivRegionPicker {
  private readonly modals = inject(KitModals);

  /** Lets the user choose, from the region with these codes on. Nothing when the user leaves it. */
  async choose(codes: string[] = []): Promise<RegionPath | undefined> {
    const [provinces, { RegionPickerComponent }] = await Promise.all([cityData(), import('./region-picker.component')]);
    const sheet = await this.modals.create({
      component: RegionPickerComponent,
      componentProps: { provinces, codes },
      cssClass: 'kiv-modal-bottom',
    });
    await sheet.present();
    return (await sheet.onWillDismiss<RegionPath>()).data;
  }
}
