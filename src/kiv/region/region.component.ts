import { Component, computed, inject, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivFormGroup } from '@kiv/form/form-group';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRegionPicker } from './region-picker';
import { codesOf, regionText, writeRegion, type RegionControls } from './region-value';

/** The row of a form's province, city and county. */
@Component({
  selector: 'kiv-region',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe],
  template: `
    @if (readonly()) {
      <div class="kiv-grid kiv-detail-list-item">
        <span class="kiv-detail-list-item-label">{{ title() | localize }}</span>
        <span class="kiv-detail-list-item-note">{{ text() }}</span>
      </div>
    } @else {
      <button type="button" class="kiv-input-list-item" (click)="openCityPicker()">
        <span class="kiv-input-list-item-label" [class.kiv-required]="required()">{{ title() | localize }}</span>
        <span class="kiv-input-list-item-input kiv-input-list-item-select" [class.kiv-medium]="!text()">
          {{ text() || '请选择' }}
        </span>
      </button>
    }
  `,
})
export class KivRegionComponent {
  readonly form = input.required<KivFormGroup>();
  readonly controls = input.required<RegionControls>();
  readonly title = input.required<string>();
  readonly readonly = input(false);
  readonly required = input(false);
  private readonly picker = inject(KivRegionPicker);

  protected readonly text = computed(() => {
    this.form().current();
    return regionText(this.form(), this.controls());
  });

  @preventRepeatedTaps()
  async openCityPicker(): Promise<void> {
    const path = await this.picker.choose(codesOf(this.form(), this.controls()));
    if (path) writeRegion(this.form(), this.controls(), path);
  }
}
