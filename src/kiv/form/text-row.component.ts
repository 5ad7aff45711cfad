import { Component, input } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';

/** A row of a form that only tells something. */
@Component({
  selector: 'kiv-text-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe],
  template: `
    <div class="kiv-grid kiv-detail-list-item">
      <span class="kiv-detail-list-item-label">{{ heading() | localize }}</span>
      <span class="kiv-detail-list-item-note">{{ text() }}</span>
    </div>
  `,
})
export class KivTextRowComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  readonly text = input<unknown>();
}
