import { Component, computed } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { personAndTime } from '@kiv/format/time';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/** Who did something with the record, and when: its `params` name the field of the time. Nothing is shown before that. */
@Component({
  selector: 'kiv-act-field',
  imports: [AppLocalizePipe, KivTextRowComponent],
  template: `
    @if (text(); as text) {
      <kiv-text-row [heading]="(item().title | localize) + (params().suffix ?? '')" [text]="text" />
    }
  `,
})
export class KivActFieldComponent extends KivFieldBase<{ time: string; suffix?: string }> {
  protected readonly text = computed(
    () => this.value() && personAndTime(this.value(), this.form().get(this.params().time)),
  );
}
