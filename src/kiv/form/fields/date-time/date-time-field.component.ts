/*
 * Takes the injected field parameters and hands them to kiv-date-time as inputs, which does the
 * showing and picking.
 */
import { Component, inject } from '@angular/core';
import { KivFieldParams } from '../../field-params';
import { KivDateTimeComponent } from './date-time.component';

/** The `fieldComponent` of the items that hold a date and time. */
@Component({
  selector: 'kiv-date-time-field',
  host: { class: 'kiv-row-host' },
  imports: [KivDateTimeComponent],
  template: `
    <kiv-date-time
      [form]="params.form"
      [field]="params.field"
      [title]="params.title"
      [readonly]="params.readonly()"
      [required]="params.required()"
    />
  `,
})
export class KivDateTimeFieldComponent {
  /**
   * readonly and required are called in the template, so their present result is handed on; the
   * others are passed as they stand.
   */
  protected readonly params = inject(KivFieldParams);
}
