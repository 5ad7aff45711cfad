import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { timeInText } from '@kiv/format/time';
import type { Checkable, KivLadder, Level } from './ladder';

/** The steps of a detail or a form: who took them and when. Without the right there is no button. */
@Component({
  selector: 'kiv-ladder-rows',
  imports: [IonIcon],
  template: `
    @for (step of steps(); track step.level) {
      <div class="kiv-detail-list-item kiv-grid ug-align-center">
        @if (step.flag) {
          <span class="ugc-auto kiv-done">已{{ step.name }} {{ step.person }} {{ step.time }}</span>
        } @else {
          <span class="ugc-auto kiv-pending">未{{ step.name }}</span>
        }
        @if (step.granted) {
          <button
            type="button"
            class="kiv-step"
            [class.kiv-step-done]="!step.flag"
            [disabled]="!step.possible"
            (click)="ladder().take(record(), step.level)"
          >
            <ion-icon [name]="step.flag ? 'close-outline' : 'checkmark-outline'" aria-hidden="true" />
            {{ step.flag ? '取消' : step.level ? '批准' : '完成' }}
          </button>
        }
      </div>
    }
  `,
})
export class KivLadderRowsComponent<T extends Checkable> {
  readonly record = input.required<T>();
  readonly ladder = input.required<KivLadder<T>>();
  readonly levels = input<readonly Level[]>([0, 1, 2, 3]);
  /** A record that doesn't tell a step's state, as while it loads, has no row for it. */
  readonly steps = computed(() => {
    const steps = this.ladder().steps(this.record());
    return steps
      .filter(({ flag, level }) => typeof flag === 'boolean' && this.levels().includes(level))
      .map((step) => ({ ...step, time: timeInText(step.time) }));
  });
}
