/*
 * Draws one input bound to its form field through kivControl, or a plain text row when readonly.
 * Typing therefore doesn't pass through enter() of the base class; value serves the readonly text.
 * The label encloses the input, so a tap on the row's heading reaches it as well.
 */
import { Component, computed } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '../control.directive';
import { textOf } from '../elements';
import { KivRowActionComponent } from '../row-action.component';
import { KivFieldRowComponent } from '../field-row.component';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/** A line of text, a number or a box to tick, with its unit and a button. */
@Component({
  selector: 'kiv-input-field',
  imports: [AppLocalizePipe, KivControlDirective, KivRowActionComponent, KivFieldRowComponent, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="item().title" [text]="text()" [unit]="item().fieldAppend" [action]="item().action" />
    } @else {
      <label [kivFieldRow]="item()">
        <input
          [class]="isBox() ? 'kiv-input-list-item-checkbox' : 'kiv-input-list-item-input'"
          autocomplete="off"
          step="any"
          [type]="item().type ?? 'text'"
          [attr.inputmode]="item().inputMode"
          [placeholder]="placeholder()"
          [disabled]="item().disabled"
          [form]="form()"
          [kivControl]="item().field!"
        />
        @if (item().fieldAppend; as unit) {
          <span class="kiv-input-list-item-unit">{{ unit | localize }}</span>
        }
        @if (item().action; as action) {
          <kiv-row-action [action]="action" />
        }
      </label>
    }
  `,
})
export class KivInputFieldComponent extends KivFieldBase {
  /**
   * Decides both the input's class and how the readonly text is made.
   */
  protected readonly isBox = computed(() => this.item().type === 'checkbox');
  /**
   * A box has no text of its own, so textOf words its state; a missing value is made false first
   * and reads like a box that isn't ticked. Other values go to the row unchanged.
   */
  protected readonly text = computed(() => (this.isBox() ? textOf(this.item(), !!this.value()) : this.value()));
}
