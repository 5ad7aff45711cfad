/*
 * Shows a label, a value and, where given, a unit and an action, and takes no input from the user.
 */
import { Component, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivRowAction } from './definition';
import { KivRowActionComponent } from './row-action.component';

/** A row of a form that only tells something. */
@Component({
  selector: 'kiv-text-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivRowActionComponent],
  template: `
    <div class="kiv-grid kiv-detail-list-item">
      <span class="kiv-detail-list-item-label">{{ heading() | localize }}</span>
      <span class="kiv-detail-list-item-note">
        {{ text() }}
        @if (unit(); as unit) {
          {{ unit | localize }}
        }
      </span>
      @if (action(); as action) {
        <kiv-row-action [action]="action" />
      }
    </div>
  `,
})
export class KivTextRowComponent {
  /** Localization key, like the unit. */
  readonly heading = input.required<string>();
  /**
   * Shown as it is, without localization. Null and undefined leave the place empty, while 0 is
   * shown as 0.
   */
  readonly text = input<unknown>();
  /**
   * Localized like the heading; without one, or with an empty one, nothing follows the text.
   */
  readonly unit = input<string>();
  readonly action = input<KivRowAction>();
}
