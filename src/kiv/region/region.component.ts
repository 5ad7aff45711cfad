/*
 * Shows a region as one row for a form whose fields are named by `controls`, and opens the shared
 * picker on a tap. The form holds the only copy of the region: the text is derived from it, the
 * picker starts at its codes, and the chosen path is written back to it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { KivPickRowComponent } from '@kiv/form/fields/pick-row.component';
import type { KivFormGroup } from '@kiv/form/form-group';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRegionPicker } from './region-picker';
import { codesOf, regionText, writeRegion, type RegionControls } from './region-value';

/** The row of a form's province, city and county. */
@Component({
  selector: 'kiv-region',
  host: { class: 'kiv-row-host' },
  imports: [KivPickRowComponent],
  template: `
    <kiv-pick-row
      [heading]="title()"
      [text]="text()"
      [readonly]="readonly()"
      [required]="required()"
      (pick)="openCityPicker()"
    />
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
    // The result isn't used. A computed value runs again when a signal read during its run
    // changes, so the signals read by this call count for the text as well.
    this.form().current();
    return regionText(this.form(), this.controls());
  });

  @preventRepeatedTaps()
  async openCityPicker(): Promise<void> {
    const path = await this.picker.choose(codesOf(this.form(), this.controls()));
    // Without a path the user has left the picker, and the form stays untouched.
    if (path) writeRegion(this.form(), this.controls(), path);
  }
}
