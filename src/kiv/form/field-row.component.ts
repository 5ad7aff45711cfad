import { Component, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivFormElement } from './definition';

/** A row of a form with its control inside: `<label [kivFieldRow]="{ title: 'Remark' }"><input /></label>`. */
@Component({
  selector: '[kivFieldRow]', // eslint-disable-line @angular-eslint/component-selector -- the row itself is the label or button
  host: { class: 'kiv-input-list-item' },
  imports: [AppLocalizePipe],
  template: `
    <span class="kiv-input-list-item-label" [class.kiv-required]="kivFieldRow().required">{{
      kivFieldRow().title | localize
    }}</span>
    <ng-content />
  `,
})
export class KivFieldRowComponent {
  readonly kivFieldRow = input.required<Pick<KivFormElement, 'title' | 'required'>>();
}
