import { Component, computed, input, output } from '@angular/core';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { Checkable, KivLadder, LadderChange, Level } from './ladder';

const pending = ['未检查', '未一审', '未二审', '未三审'];
const done = ['已检查', '已一审', '已二审', '已三审'];

/** The steps of a list card. A tap beside a button, or on a disabled one, doesn't reach the card. */
@Component({
  selector: 'kiv-ladder-buttons',
  host: { class: 'kiv-card-btns-sm kiv-grid ug-content-between', '(click)': '$event.stopPropagation()' },
  template: `
    @for (step of steps(); track step.level) {
      <button
        type="button"
        class="kiv-step"
        [class.kiv-step-done]="step.flag"
        [disabled]="!step.granted || !step.possible"
        (click)="take(step.level)"
      >
        {{ (step.flag ? done : pending)[step.level] }}
      </button>
    }
  `,
})
export class KivLadderButtonsComponent<T extends Checkable, A extends Checkable = T> {
  readonly record = input.required<T>();
  readonly ladder = input.required<KivLadder<T, A>>();
  /** A step was taken. */
  readonly changed = output<LadderChange<A>>();
  readonly steps = computed(() => this.ladder().steps(this.record()));
  readonly pending = pending;
  readonly done = done;

  @preventRepeatedTaps()
  take(level: Level): Promise<unknown> {
    return this.ladder().take(this.record(), level, (change) => this.changed.emit(change));
  }
}
