import { Component, computed, inject } from '@angular/core';
import { KivFieldBase } from '@kiv/form/fields/field-base';
import { KivPickRowComponent } from '@kiv/form/fields/pick-row.component';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRegionPicker } from './region-picker';
import { codesOf, getCityValueStr, regionValues } from './region-value';

export interface RegionParams {
  /** What the names of the region's fields begin with, such as "sender". */
  prefix?: string;
}

/** Province, city and county. */
@Component({
  selector: 'kiv-region-field',
  imports: [KivPickRowComponent],
  template: `<kiv-pick-row [item]="item()" [text]="text()" [readonly]="readonly()" (pick)="openCityPicker()" />`,
})
export class KivRegionFieldComponent extends KivFieldBase<RegionParams> {
  private readonly picker = inject(KivRegionPicker);
  protected readonly text = computed(() => getCityValueStr(this.form(), this.params().prefix));

  @preventRepeatedTaps()
  async openCityPicker(): Promise<void> {
    const { prefix } = this.params();
    const codes = codesOf(this.form(), prefix);
    const path = await this.picker.choose(codes);
    // Left as it was, it doesn't replace what has been read while the picker was open.
    if (path?.some((region, level) => region?.value !== codes[level]))
      this.form().enter(regionValues(this.form(), path, prefix));
  }
}
