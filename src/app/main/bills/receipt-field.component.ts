import { Component } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '@kiv/form/control.directive';
import type { KivFormElement } from '@kiv/form/definition';
import { KivFieldBase } from '@kiv/form/fields/field-base';
import { KivInputFieldComponent } from '@kiv/form/fields/input-field.component';
import { KivFieldRowComponent } from '@kiv/form/field-row.component';
import { flag, type RowOptions } from '@kiv/form/rows';
import { KivTextRowComponent } from '@kiv/form/text-row.component';

/** Whether a bill comes with receipts, and how many copies of each. */
@Component({
  selector: 'app-receipt-field',
  imports: [AppLocalizePipe, KivControlDirective, KivFieldRowComponent, KivInputFieldComponent, KivTextRowComponent],
  template: `
    @let bill = form().current();
    @if (readonly()) {
      <kiv-text-row
        [heading]="item().title"
        [text]="value() ? '回单' + (bill['receiptAmount'] || 0) + '份' + (bill['receiptCopy'] || 0) + '联' : '无回单'"
      />
    } @else {
      <kiv-input-field [form]="form()" [item]="item()" />
      @if (value()) {
        <div [kivFieldRow]="{ title: '回单数目' }">
          @for (part of item().parts; track part.field) {
            <input
              class="kiv-input-list-item-input kiv-bound"
              type="number"
              inputmode="numeric"
              placeholder="0"
              [attr.aria-label]="'回单数目 ' + (part.title | localize)"
              [form]="form()"
              [kivControl]="part.field!"
            />
            <span class="kiv-input-list-item-unit">{{ part.title | localize }}</span>
          }
        </div>
      }
    }
  `,
})
export class ReceiptFieldComponent extends KivFieldBase {}

/** The row for it. */
export const receipts = (title: string, options?: RowOptions): KivFormElement =>
  flag(title, {
    field: 'hasReceipts',
    parts: [
      { title: 'ReceiptAmount', field: 'receiptAmount' },
      { title: 'ReceiptCopy', field: 'receiptCopy' },
    ],
    component: ReceiptFieldComponent,
    ...options,
  });
