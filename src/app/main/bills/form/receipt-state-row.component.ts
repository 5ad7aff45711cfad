/*
 * Shows four receipt flags of a bill as one row, either as tags to tap or as plain text. The flags
 * are read from the form's current values, and a tap writes the opposite value back into the same
 * form, so the row keeps no state of its own. Each flag is switched by itself: no order between
 * the steps is enforced.
 */
import { Component, computed, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivFormGroup } from '@kiv/form/form-group';

/** How far the receipts have come on their way back to the sender. */
@Component({
  selector: 'app-receipt-state-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe],
  template: `
    <div class="kiv-grid kiv-detail-list-item ug-wrap">
      <span [class]="readonly() ? 'kiv-detail-list-item-label' : 'kiv-input-list-item-label'">{{
        heading() | localize
      }}</span>
      @if (readonly()) {
        <span class="kiv-detail-list-item-note">
          @for (step of steps(); track step.key) {
            @if (step.done) {
              {{ step.key | localize }}
            }
          }
        </span>
      } @else {
        <div class="kiv-grid ug-wrap tags">
          @for (step of steps(); track step.key) {
            <button
              type="button"
              class="kiv-tag"
              [class.kiv-tag-active]="step.done"
              [attr.aria-pressed]="step.done"
              (click)="toggle(step.field)"
            >
              {{ step.key | localize }}
            </button>
          }
        </div>
      }
    </div>
  `,
  styles: `
    .tags {
      flex-basis: 100%;
    }
  `,
})
export class ReceiptStateRowComponent {
  readonly form = input.required<KivFormGroup>();
  /** Localization key. */
  readonly heading = input.required<string>();
  /**
   * When true, the flags that are set appear as text and the others are left out, with nothing to
   * tap.
   */
  readonly readonly = input(false);

  /**
   * One suffix yields both names: 'IsSentOff' gives the field 'receiptIsSentOff' and the key
   * 'ReceiptIsSentOff'. A null or absent value counts as not done.
   */
  protected readonly steps = computed(() => {
    const bill = this.form().current();
    return ['IsTakenBackFromReceiver', 'IsSentOff', 'IsTakenOver', 'IsDeliveredToSender'].map((step) => {
      const field = 'receipt' + step;
      return { field, key: 'Receipt' + step, done: !!bill[field] };
    });
  });

  /**
   * An empty control becomes true at the first tap; a field without a control is ignored.
   */
  protected toggle(field: string): void {
    const control = this.form().get(field);
    control?.setValue(!control.value);
  }
}
