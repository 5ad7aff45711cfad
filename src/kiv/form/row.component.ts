import { Component, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivFormElement } from './definition';

/** A row of a form with its control inside: `<label [kivRow]="{ title: 'Remark' }"><input /></label>`. */
@Component({
  selector: '[kivRow]', // eslint-disable-line @angular-eslint/component-selector -- the row itself is the label or button
  host: { class: 'kiv-input-list-item' },
  imports: [AppLocalizePipe],
  template: `
    <span class="kiv-input-list-item-label" [class.kiv-required]="kivRow().required">{{
      kivRow().title | localize
    }}</span>
    <ng-content />
  `,
})
export class KivRowComponent {
  readonly kivRow = input.required<Pick<KivFormElement, 'title' | 'required'>>();
}
