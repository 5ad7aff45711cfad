import { Component, computed } from '@angular/core';
import { personAndTime } from '@kiv/format/time';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldRow } from './field-row';

/** Who did something with the record, and when. Nothing is shown of what nobody did yet. */
@Component({
  selector: 'kiv-act-row',
  host: { class: 'kiv-row-host' },
  imports: [KivTextRowComponent],
  template: `
    @if (text(); as text) {
      <kiv-text-row [heading]="item().title" [text]="text" />
    }
  `,
})
export class KivActRowComponent extends KivFieldRow<{ person: string; time: string }> {
  protected readonly text = computed(() => {
    const { person, time } = this.params();
    return this.form().get(person) ? personAndTime(this.form().get(person), this.form().get(time)) : '';
  });
}
