import { Component, input } from '@angular/core';

/** The head of a card: what it is about, with the size of the cargo where there is one. */
@Component({
  selector: 'kiv-card-header',
  host: { class: 'kiv-card-header kiv-grid ug-align-center' },
  template: `
    <h2 class="ugc-auto">
      @if (text(); as text) {
        <span class="kiv-text-ellipsis">{{ text }}</span>
      }
      @if (size() && size() !== '0') {
        <span class="kiv-cargo-size">({{ size() }})</span>
      }
      <ng-content />
    </h2>
    <button type="button" class="kiv-detail-arrow" [attr.aria-label]="label()"></button>
  `,
})
export class KivCardHeaderComponent {
  readonly text = input<string>();
  readonly size = input<string>();
  /** What opening the card is called for screen readers, such as the record's number. */
  readonly label = input<string>();
}
