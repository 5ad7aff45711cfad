import { Component } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '../control.directive';
import { KivFieldRowComponent } from '../field-row.component';
import { KivFieldBase } from './field-base';

/** The lower and the upper bound of an amount: the fields "…From" and "…To". */
@Component({
  selector: 'kiv-bounds-field',
  imports: [AppLocalizePipe, KivControlDirective, KivFieldRowComponent],
  template: `
    <div [kivFieldRow]="item()">
      @for (bound of bounds; track bound.end) {
        <input
          class="kiv-input-list-item-input kiv-bound"
          autocomplete="off"
          inputmode="decimal"
          [attr.aria-label]="(item().title | localize) + ' ' + bound.text"
          [placeholder]="bound.text"
          [form]="form()"
          [kivControl]="item().field! + bound.end"
        />
      }
    </div>
  `,
})
export class KivBoundsFieldComponent extends KivFieldBase {
  protected readonly bounds = [
    { end: 'From', text: '从' },
    { end: 'To', text: '到' },
  ];
}
