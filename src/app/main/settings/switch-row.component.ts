/*
 * Draws a labelled row with a checkbox styled as a switch and reports each change to the parent
 * through `checked`. The knob is 24 px wide with a margin of 2 px and moves 20 px when on; 2 + 24
 * + 20 + 2 fills the 48 px track, so change these sizes together.
 */
import { Component, input, model } from '@angular/core';

/** A setting that is on or off. */
@Component({
  selector: 'app-switch-row',
  host: { class: 'kiv-row-host' },
  template: `
    <label class="kiv-input-list-item">
      <span class="ugc-auto">{{ heading() }}</span>
      <input
        type="checkbox"
        role="switch"
        #box
        [checked]="checked()"
        [disabled]="disabled()"
        (change)="checked.set(box.checked)"
      />
    </label>
  `,
  styles: `
    input {
      appearance: none;
      flex: none;
      width: 48px;
      height: 28px;
      margin: 0;
      border-radius: 14px;
      background: #cfd5de;
      transition: background 0.2s;
    }
    input::before {
      content: '';
      display: block;
      width: 24px;
      height: 24px;
      margin: 2px;
      border-radius: 50%;
      background: #fff;
      transition: transform 0.2s;
    }
    input:checked {
      background: var(--ion-color-primary);
    }
    input:checked::before {
      transform: translateX(20px);
    }
  `,
})
export class SwitchRowComponent {
  readonly heading = input<string>();
  /**
   * A parent can bind it both ways, as the push settings do, or one way with checkedChange, as the
   * printer page does. Undefined is drawn as off.
   */
  readonly checked = model<boolean>();
  readonly disabled = input(false);
}
