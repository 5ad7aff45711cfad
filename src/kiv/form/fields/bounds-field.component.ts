/*
 * Draws two decimal inputs in one row and ties each to its own form field, with the names of both
 * fields taken from the item itself.
 */
import { Component, computed } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '../control.directive';
import { fieldsOf } from '../elements';
import { KivFieldRowComponent } from '../field-row.component';
import { KivFieldBase } from './field-base';

/** The lower and the upper bound of an amount: the fields "…From" and "…To". */
@Component({
  selector: 'kiv-bounds-field',
  imports: [AppLocalizePipe, KivControlDirective, KivFieldRowComponent],
  template: `
    <div [kivFieldRow]="item()">
      @for (bound of bounds(); track bound.field) {
        <input
          class="kiv-input-list-item-input kiv-bound"
          autocomplete="off"
          inputmode="decimal"
          [attr.aria-label]="(item().title | localize) + ' ' + bound.text"
          [placeholder]="bound.text"
          [form]="form()"
          [kivControl]="bound.field"
        />
      }
    </div>
  `,
})
export class KivBoundsFieldComponent extends KivFieldBase {
  protected readonly bounds = computed(() => {
    // The order decides which is which: `fieldsOf` gives `field` first, then `fields`, so `field:
    // 'priceFrom', fields: ['priceTo']` puts `priceFrom` at 从. Equal names collapse into one, so
    // the item needs two different ones.
    const [from, to] = fieldsOf(this.item());
    return [
      { field: from, text: '从' },
      { field: to, text: '到' },
    ];
  });
}
