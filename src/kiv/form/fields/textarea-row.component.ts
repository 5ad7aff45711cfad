import { Component } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '../control.directive';
import { KivFieldRow } from './field-row';

/** Text of several lines. A copy of the text stands behind the input and gives it its height. */
@Component({
  selector: 'kiv-textarea-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivControlDirective],
  template: `
    <label class="kiv-input-list-item-textarea">
      <span class="kiv-input-list-item-label" [class.kiv-required]="item().required">{{
        item().title | localize
      }}</span>
      <span class="kiv-growing" [attr.data-text]="value()">
        <textarea
          rows="1"
          [placeholder]="item().placeholder || '请输入'"
          [disabled]="item().disabled"
          [form]="form()"
          [kivControl]="item().field!"
        ></textarea>
      </span>
    </label>
  `,
})
export class KivTextareaRowComponent extends KivFieldRow {}
