import { Component, input, output } from '@angular/core';

/** A row of a plain list: a text, a note below it, and small buttons at its end. */
@Component({
  selector: 'kiv-list-row',
  host: { class: 'kiv-list-row', '(click)': 'open.emit()' },
  template: `
    <button type="button" class="kiv-list-row-text">
      {{ text() }}
      @if (count(); as count) {
        <span class="kiv-total-count">{{ count }}</span>
      }
      @if (note(); as note) {
        <small>{{ note }}</small>
      }
    </button>
    <ng-content />
    <span class="kiv-detail-arrow" aria-hidden="true"></span>
  `,
})
export class KivListRowComponent {
  readonly text = input<string>();
  /** Stands behind the text, less strong. */
  readonly count = input<string>();
  readonly note = input<string>();
  readonly open = output<void>();
}
