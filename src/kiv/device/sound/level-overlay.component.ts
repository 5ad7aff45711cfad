/*
 * Draws a microphone beside a column of ten bars, on top of the page. Whoever creates it sets
 * `level` again and again, and each bar whose threshold lies above that level is hidden but keeps
 * its place, so the column doesn't jump.
 */
import { Component, input } from '@angular/core';

/** Shows while speech is recorded how loud it is, from 0 to 1. */
@Component({
  selector: 'kiv-level-overlay',
  host: { class: 'kiv-asr', role: 'status', 'aria-label': '正在录音' },
  template: `
    <div>
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <path d="M12 3a3 3 0 0 0-3 3v5a3 3 0 0 0 6 0V6a3 3 0 0 0-3-3M6 11a6 6 0 0 0 12 0M12 17v4M8 21h8" />
      </svg>
      <p>
        @for (bar of bars; track bar) {
          <i [class.kiv-asr-hide]="level() < bar"></i>
        }
      </p>
    </div>
  `,
  styles: `
    :host {
      position: fixed;
      inset: 0;
      z-index: 40000;
      display: grid;
      place-content: center;
    }
    div {
      display: flex;
      gap: 16px;
      padding: 4px 27px;
      border-radius: 12px;
      background: rgb(0 0 0 / 70%);
    }
    svg {
      width: 56px;
      fill: none;
      stroke: #fff;
      stroke-linecap: round;
      stroke-width: 1.6;
    }
    i {
      display: block;
      width: 24px;
      height: 4px;
      margin: 4px 0;
      background: #fff;
    }
    .kiv-asr-hide {
      visibility: hidden;
    }
  `,
})
export class KivLevelOverlayComponent {
  /**
   * At 0.3 the four bars from 0.5 to 0.35 are hidden and six remain; from 0.5 upwards all of them
   * show.
   */
  readonly level = input(0);
  /** From the top; the lowest one always shows. */
  readonly bars = [0.5, 0.45, 0.4, 0.35, 0.3, 0.25, 0.2, 0.15, 0.1, 0];
}
