import { Component } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '@kiv/form/control.directive';
import { KivFieldRow } from '@kiv/form/fields/field-row';
import { KivTextRowComponent } from '@kiv/form/text-row.component';

/** Whether a bill comes with receipts, and how many copies of each. */
@Component({
  selector: 'app-receipt-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivControlDirective, KivTextRowComponent],
  template: `
    @let bill = form().current();
    @if (readonly()) {
      <kiv-text-row
        [heading]="item().title"
        [text]="value() ? '回单' + (bill['receiptAmount'] || 0) + '份' + (bill['receiptCopy'] || 0) + '联' : '无回单'"
      />
    } @else {
      <label class="kiv-input-list-item">
        <span class="kiv-input-list-item-label" [class.kiv-required]="item().required">{{
          item().title | localize
        }}</span>
        <input class="kiv-input-list-item-checkbox" type="checkbox" [form]="form()" kivControl="hasReceipts" />
      </label>
      @if (value()) {
        <div class="kiv-input-list-item">
          <span class="kiv-input-list-item-label">回单数目</span>
          @for (count of counts; track count.field) {
            <input
              class="kiv-input-list-item-input kiv-bound"
              type="number"
              inputmode="numeric"
              placeholder="0"
              [attr.aria-label]="'回单数目 ' + (count.unit | localize)"
              [form]="form()"
              [kivControl]="count.field"
            />
            <span class="kiv-input-list-item-unit">{{ count.unit | localize }}</span>
          }
        </div>
      }
    }
  `,
})
export class ReceiptRowComponent extends KivFieldRow {
  protected readonly counts = [
    { field: 'receiptAmount', unit: 'ReceiptAmount' },
    { field: 'receiptCopy', unit: 'ReceiptCopy' },
  ];
}
