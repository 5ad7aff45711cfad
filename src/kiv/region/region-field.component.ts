import { Component, inject } from '@angular/core';
import { KivFieldParams } from '@kiv/form/field-params';
import { KivRegionComponent } from './region.component';
import type { RegionControls } from './region-value';

/** The `fieldComponent` of an item that holds a region. Its `fields`: the codes down to the street, then the names. */
@Component({
  selector: 'kiv-region-field',
  host: { class: 'kiv-row-host' },
  imports: [KivRegionComponent],
  template: `
    <kiv-region
      [form]="params.form"
      [controls]="controls"
      [title]="params.title"
      [readonly]="params.readonly()"
      [required]="params.required()"
    />
  `,
})
export class KivRegionFieldComponent {
  protected readonly params = inject(KivFieldParams);
  protected readonly controls = controlsOf(this.params.fields);
}

function controlsOf(fields: string[]): RegionControls {
  const [provinceCode, cityCode, countyCode, streetCode, provinceName, cityName, countyName, streetName] = fields;
  return { provinceCode, cityCode, countyCode, streetCode, provinceName, cityName, countyName, streetName };
}
