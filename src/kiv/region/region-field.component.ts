/*
 * Shows a form's province, city and county as one row and lets the user change them in a modal.
 * The row's text is computed from the form's own fields, so nothing is kept here. A tap reads the
 * codes, loads the region data together with the picker, and waits for the modal to close. The
 * chosen path goes back into the form through `regionValues`.
 */
import { Component, computed, inject } from '@angular/core';
import { KivFieldBase } from '@kiv/form/fields/field-base';
import { KivPickRowComponent } from '@kiv/form/fields/pick-row.component';
import { KivLoadingService } from '@kiv/messages/loading';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KitModals } from '@platform/kit';
import { cityData, type RegionPath } from './region-data';
import { codesOf, getCityValueStr, regionValues } from './region-value';

/** Province, city and county. Its `params` are what the names of their fields begin with, such as "sender". */
@Component({
  selector: 'kiv-region-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="openCityPicker()" />`,
})
export class KivRegionFieldComponent extends KivFieldBase<string> {
  private readonly modals = inject(KitModals);
  private readonly loading = inject(KivLoadingService);
  protected readonly text = computed(() => getCityValueStr(this.form(), this.params()));

  @preventRepeatedTaps()
  async openCityPicker(): Promise<void> {
    // Read once, before anything is awaited: the picker opens at these codes, and the result is
    // compared with them. With ['33', '3301'] a path that ends in county 330106 differs at level 2
    // and is entered.
    const codes = codesOf(this.form(), this.params());
    const load = () => Promise.all([cityData(), import('./region-picker.component')]);
    const loaded = await this.loading.reading(load);
    if (!loaded) return;
    const [provinces, { RegionPickerComponent }] = loaded.result;
    const picker = await this.modals.create({
      component: RegionPickerComponent,
      componentProps: { provinces, codes },
      cssClass: 'kiv-modal-bottom',
    });
    await picker.present();
    const { data: path } = await picker.onWillDismiss<RegionPath>();
    // Left as it was, it doesn't replace what has been read while the picker was open.
    if (path?.some((region, level) => region?.value !== codes[level]))
      this.form().enter(regionValues(this.form(), path, this.params()));
  }
}
