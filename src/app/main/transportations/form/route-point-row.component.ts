import { Component, computed } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from '@kiv/form/control.directive';
import { KivDateTimeRowComponent } from '@kiv/form/fields/date-time-row.component';
import { KivFieldRow } from '@kiv/form/fields/field-row';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { formatTime } from '@kiv/format/time';
import { now } from '@platform/date';

type Step = 'Arrived' | 'Departed';

/** SD is the place of loading, SS the starting station, ES the end station and ED the place of unloading. */
export interface RoutePoint {
  name: 'SD' | 'SS' | 'ES' | 'ED';
  /** The step that is taken with the cargo, not here. */
  fixed?: Step;
}

/** When the truck came to a point of its route, when it left, and who was in charge there. */
@Component({
  selector: 'app-route-point-row',
  host: { class: 'kiv-row-host' },
  imports: [AppLocalizePipe, KivControlDirective, KivDateTimeRowComponent, KivTextRowComponent],
  template: `
    <h3 class="kiv-divider">{{ params().name | localize }}</h3>
    @for (step of steps(); track step.name) {
      @let isDone = !!form().get(step.flag);
      @if (readonly() || step.name === params().fixed) {
        <kiv-text-row [heading]="step.name" [text]="isDone ? '是' : '否'" />
      } @else {
        <label class="kiv-input-list-item">
          <span class="kiv-input-list-item-label">{{ step.name | localize }}</span>
          <input
            #box
            class="kiv-input-list-item-checkbox"
            type="checkbox"
            [checked]="isDone"
            (change)="take(step, box.checked)"
          />
        </label>
      }
      @if (isDone && readonly()) {
        <kiv-text-row [heading]="step.time.title" [text]="formatTime(form().get(step.time.field))" />
      } @else if (isDone) {
        <kiv-date-time-row [form]="form()" [item]="step.time" />
      }
    }
    @if (readonly()) {
      <kiv-text-row heading="SupervisorName" [text]="form().get(supervisor())" />
    } @else {
      <label class="kiv-input-list-item">
        <span class="kiv-input-list-item-label">{{ 'SupervisorName' | localize }}</span>
        <input
          class="kiv-input-list-item-input"
          autocomplete="off"
          placeholder="请输入"
          [form]="form()"
          [kivControl]="supervisor()"
        />
      </label>
    }
  `,
})
export class RoutePointRowComponent extends KivFieldRow<RoutePoint> {
  protected readonly formatTime = formatTime;
  private readonly prefix = computed(() => this.params().name.toLowerCase());
  protected readonly supervisor = computed(() => this.prefix() + 'SupervisorName');
  protected readonly steps = computed(() =>
    (['Arrived', 'Departed'] as const).map((name) => {
      const title = name === 'Arrived' ? 'ArrivalTime' : 'DepartureTime';
      return { name, flag: this.prefix() + name, time: { title, field: this.prefix() + title, show: true } };
    }),
  );

  /** The time comes with the tap alone: one that an order of the freight platform brings stays. */
  protected take({ flag, time }: { flag: string; time: { field: string } }, isDone: boolean): void {
    this.form().enter({ [flag]: isDone, [time.field]: isDone ? now() : null });
  }
}
