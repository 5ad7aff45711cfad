import { Component, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '@kiv/form/control.directive';
import type { KivFormGroup } from '@kiv/form/form-group';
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
        [heading]="heading()"
        [text]="
          bill['hasReceipts']
            ? '回单' + (bill['receiptAmount'] || 0) + '份' + (bill['receiptCopy'] || 0) + '联'
            : '无回单'
        "
      />
    } @else {
      <label class="kiv-input-list-item">
        <span class="kiv-input-list-item-label" [class.kiv-required]="required()">{{ heading() | localize }}</span>
        <input class="kiv-input-list-item-checkbox" type="checkbox" [kivControl]="form().controls['hasReceipts']" />
      </label>
      @if (bill['hasReceipts']) {
        <div class="kiv-input-list-item">
          <span class="kiv-input-list-item-label">回单数目</span>
          @for (count of counts; track count.field) {
            <input
              class="kiv-input-list-item-input count"
              type="number"
              inputmode="numeric"
              placeholder="0"
              [attr.aria-label]="'回单数目 ' + (count.unit | localize)"
              [kivControl]="form().controls[count.field]"
            />
            <span class="kiv-input-list-item-unit">{{ count.unit | localize }}</span>
          }
        </div>
      }
    }
  `,
  styles: `
    .count {
      border-bottom: 1px solid var(--kiv-line);
      text-align: center;
    }
  `,
})
export class ReceiptRowComponent {
  readonly form = input.required<KivFormGroup>();
  /** Localization key. */
  readonly heading = input.required<string>();
  readonly required = input(false);
  readonly readonly = input(false);
  protected readonly counts = [
    { field: 'receiptAmount', unit: 'ReceiptAmount' },
    { field: 'receiptCopy', unit: 'ReceiptCopy' },
  ];
}
