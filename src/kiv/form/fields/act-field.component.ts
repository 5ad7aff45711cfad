import { Component, computed } from '@angular/core';
import { personAndTime } from '@kiv/format/time';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/** Who did something with the record, and when. Nothing is shown of what nobody did yet. */
@Component({
  selector: 'kiv-act-field',
  imports: [KivTextRowComponent],
  template: `
    @if (text(); as text) {
      <kiv-text-row [heading]="item().title" [text]="text" />
    }
  `,
})
export class KivActFieldComponent extends KivFieldBase<{ person: string; time: string }> {
  protected readonly text = computed(() => {
    const { person, time } = this.params();
    return this.form().get(person) ? personAndTime(this.form().get(person), this.form().get(time)) : '';
  });
}
