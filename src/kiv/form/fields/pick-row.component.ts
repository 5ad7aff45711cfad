import { Component, input, output } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivTextRowComponent } from '../text-row.component';

/** A row whose value is picked in a dialog of its own. */
@Component({
  selector: 'kiv-pick-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="heading()" [text]="text()" />
    } @else {
      <button type="button" class="kiv-input-list-item" [disabled]="disabled()" (click)="pick.emit()">
        <span class="kiv-input-list-item-label" [class.kiv-required]="required()">{{ heading() | localize }}</span>
        <span class="kiv-input-list-item-input kiv-input-list-item-select" [class.kiv-medium]="!text()">
          {{ text() || placeholder() || '请选择' }}
        </span>
      </button>
    }
  `,
})
export class KivPickRowComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  readonly text = input<string>();
  readonly placeholder = input<string>();
  readonly readonly = input(false);
  readonly required = input<boolean | undefined>(false);
  readonly disabled = input(false);
  readonly pick = output<void>();
}
