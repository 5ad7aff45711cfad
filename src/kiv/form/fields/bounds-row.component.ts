/*
 * Draws two decimal inputs in one row and makes the name of each one's form field from the item's
 * single `field` and a fixed ending.
 */
import { Component } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '../control.directive';
import { KivFieldRow } from './field-row';

/** The lower and the upper bound of an amount: the fields "…From" and "…To". */
@Component({
  selector: 'kiv-bounds-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivControlDirective],
  template: `
    <div class="kiv-input-list-item">
      <span class="kiv-input-list-item-label">{{ item().title | localize }}</span>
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
export class KivBoundsRowComponent extends KivFieldRow {
  /**
   * The endings are part of the field names, capital letter included: with `field` as `price`, the
   * inputs write `priceFrom` and `priceTo`. `end` also tracks the loop, so it has to differ
   * between entries.
   */
  protected readonly bounds = [
    { end: 'From', text: '从' },
    { end: 'To', text: '到' },
  ];
}
