import { Component, computed, input } from '@angular/core';
import type { Checkable, KivLadder } from './ladder';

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
        (click)="ladder().take(record(), step.level)"
      >
        {{ (step.flag ? '已' : '未') + step.name }}
      </button>
    }
  `,
})
export class KivLadderButtonsComponent<T extends Checkable> {
  readonly record = input.required<T>();
  readonly ladder = input.required<KivLadder<T>>();
  readonly steps = computed(() => this.ladder().steps(this.record()));
}
