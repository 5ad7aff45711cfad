/*
 * Draws the row that the picking fields share: a button with the text or a placeholder, or a plain
 * text row when readonly. It opens no dialog and writes nothing; a tap is emitted as pick, and the
 * parent acts on it.
 */
import { Component, computed, input, output } from '@angular/core';
import type { KivFormElement } from '../definition';
import { placeholderOf } from '../elements';
import { KivFieldRowComponent } from '../field-row.component';
import { KivTextRowComponent } from '../text-row.component';

/** A row whose value is picked in a dialog of its own. */
@Component({
  selector: 'kiv-pick-row',
  host: { class: 'kiv-row-host' },
  imports: [KivFieldRowComponent, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="item().title" [text]="text()" />
    } @else {
      <button type="button" [kivFieldRow]="item()" [disabled]="item().disabled" (click)="pick.emit()">
        <span class="kiv-input-list-item-input kiv-input-list-item-select" [class.kiv-medium]="!text()">
          @for (word of words(); track $index) {
            <span>{{ word }}</span>
            {{ ' ' }}
          }
        </span>
      </button>
    }
  `,
})
export class KivPickRowComponent {
  readonly item = input.required<KivFormElement>();
  /**
   * Undefined and empty alike bring the placeholder and the kiv-medium class. "2024-05-01 08:30"
   * becomes two spans, with a break possible between them.
   */
  readonly text = input<string>();
  readonly readonly = input(false);
  /**
   * Comes from the button alone, so a readonly row or a disabled item emits nothing.
   */
  readonly pick = output<void>();
  /** Lines end between words: a date isn't torn at its hyphens. */
  protected readonly words = computed(() => (this.text() || placeholderOf(this.item(), '请选择')).split(' '));
}
