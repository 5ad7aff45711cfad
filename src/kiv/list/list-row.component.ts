/*
 * Shows one row as a flex line: a button with the texts, then whatever the parent projects, then
 * an arrow. The inner button has no handler of its own; its click bubbles to the host, which emits
 * `open`. So a tap on the padding or the arrow opens the row as well.
 */
import { Component, input, output } from '@angular/core';

/** A row of a plain list: a text, a note below it, and small buttons at its end. */
@Component({
  selector: 'kiv-list-row',
  host: { '(click)': 'open.emit()' },
  template: `
    <button type="button">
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
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
      min-height: 48px;
      padding: 6px 12px;
      border-bottom: 1px solid var(--kiv-line);
      background: var(--kiv-surface);
      overflow-wrap: anywhere;
      word-break: keep-all; /* a number plate stays whole, and a long way breaks between its places */
    }
    :host:active {
      background: var(--ion-background-color);
    }
    button {
      flex: 1;
      min-width: 0;
      font-size: min(1rem, 7.8vw); /* a number plate has room beside two small buttons */
      line-height: 1.5;
      text-align: start;
    }
    small {
      display: block;
      color: var(--kiv-muted);
      font-size: 0.8125em;
    }
  `,
})
export class KivListRowComponent {
  readonly text = input<string>();
  /** Stands behind the text, less strong. */
  readonly count = input<string>();
  /**
   * An empty string counts as absent here and for `count`, so no empty element is rendered.
   */
  readonly note = input<string>();
  /**
   * A click on a projected button also emits this, unless that button stops the event.
   */
  readonly open = output<void>();
}
