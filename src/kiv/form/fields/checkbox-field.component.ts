/*
 * Shows a yes-or-no value as a checkbox tied to the form, or as plain text while the row is
 * read-only.
 */
import { Component } from '@angular/core';
import { KivControlDirective } from '../control.directive';
import { KivFieldRowComponent } from '../field-row.component';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/**
 * Read-only text goes by truthiness, so null or undefined reads 否 just like false. A row that is
 * only disabled keeps its checkbox, greyed out.
 */
@Component({
  selector: 'kiv-checkbox-field',
  imports: [KivControlDirective, KivFieldRowComponent, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="item().title" [text]="value() ? '是' : '否'" />
    } @else {
      <label [kivFieldRow]="item()">
        <input
          class="kiv-input-list-item-checkbox"
          type="checkbox"
          [disabled]="item().disabled"
          [form]="form()"
          [kivControl]="item().field!"
        />
      </label>
    }
  `,
})
export class KivCheckboxFieldComponent extends KivFieldBase {}
