import { Component } from '@angular/core';
import { KivControlDirective } from '../control.directive';
import { KivFieldRowComponent } from '../field-row.component';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/** Text of several lines. A copy of the text stands behind the input and gives it its height. */
@Component({
  selector: 'kiv-textarea-field',
  imports: [KivControlDirective, KivFieldRowComponent, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="item().title" [text]="value()" />
    } @else {
      <label class="kiv-input-list-item-textarea" [kivFieldRow]="item()">
        <span class="kiv-growing" [attr.data-text]="value()">
          <textarea
            rows="1"
            [placeholder]="placeholder()"
            [disabled]="item().disabled"
            [form]="form()"
            [kivControl]="item().field!"
          ></textarea>
        </span>
      </label>
    }
  `,
})
export class KivTextareaFieldComponent extends KivFieldBase {}
