/*
 * Opens the region picker as a modal for callers that hold codes and want a path back. It touches
 * no form: writing the result is left to the caller.
 */
import { inject, Injectable } from '@angular/core';
import { KivLoadingService } from '@kiv/messages/loading';
import { KitModals } from '@platform/kit';
import { cityData, type RegionPath } from './region-data';

@Injectable({ providedIn: 'root' })
export class KivRegionPicker {
  private readonly modals = inject(KitModals);
  private readonly loading = inject(KivLoadingService);

  /** Lets the user choose, from the region with these codes on. Nothing when the user leaves it. */
  async choose(codes: string[] = []): Promise<RegionPath | undefined> {
    // Both imports run side by side, and the modal is created only once the data and the component
    // are there.
    const load = () => Promise.all([cityData(), import('./region-picker.component')]);
    const [provinces, { RegionPickerComponent }] = await this.loading.during('正在加载', load);
    const sheet = await this.modals.create({
      component: RegionPickerComponent,
      componentProps: { provinces, codes },
      cssClass: 'kiv-modal-bottom',
    });
    await sheet.present();
    // Waits until the modal is about to close. Cancelling dismisses it without data, which gives
    // undefined.
    return (await sheet.onWillDismiss<RegionPath>()).data;
  }
}
