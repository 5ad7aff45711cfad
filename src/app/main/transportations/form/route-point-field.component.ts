import { Component, computed } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivDateTimeFieldComponent } from '@kiv/form/fields/date-time-field.component';
import { KivFieldBase } from '@kiv/form/fields/field-base';
import { KivInputFieldComponent } from '@kiv/form/fields/input-field.component';
import { KivFieldRowComponent } from '@kiv/form/field-row.component';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { formatTime } from '@kiv/format/time';

type Step = 'Arrived' | 'Departed';

/** SD is the place of loading, SS the starting station, ES the end station and ED the place of unloading. */
export interface RoutePoint {
  name: 'SD' | 'SS' | 'ES' | 'ED';
  /** The step that is taken with the cargo, not here. */
  fixed?: Step;
}

/** When the truck came to a point of its route, when it left, and who was in charge there. */
@Component({
  selector: 'app-route-point-field',
  imports: [
    AppLocalizePipe,
    KivDateTimeFieldComponent,
    KivInputFieldComponent,
    KivFieldRowComponent,
    KivTextRowComponent,
  ],
  template: `
    <h3 class="kiv-divider">{{ params().name | localize }}</h3>
    @for (step of steps(); track step.name) {
      @let isDone = !!form().get(step.flag);
      @if (readonly() || step.name === params().fixed) {
        <kiv-text-row [heading]="step.name" [text]="isDone ? '是' : '否'" />
      } @else {
        <label [kivFieldRow]="{ title: step.name }">
          <input
            #box
            class="kiv-input-list-item-checkbox"
            type="checkbox"
            [checked]="isDone"
            (change)="take(step.flag, box.checked)"
          />
        </label>
      }
      @if (isDone && readonly()) {
        <kiv-text-row [heading]="step.time.title" [text]="formatTime(form().get(step.time.field))" />
      } @else if (isDone) {
        <kiv-date-time-field [form]="form()" [item]="step.time" />
      }
    }
    <kiv-input-field [form]="form()" [item]="supervisor()" [readonly]="readonly()" />
  `,
})
export class RoutePointFieldComponent extends KivFieldBase<RoutePoint> {
  protected readonly formatTime = formatTime;
  private readonly prefix = computed(() => this.params().name.toLowerCase());
  protected readonly supervisor = computed(() => ({
    title: 'SupervisorName',
    field: this.prefix() + 'SupervisorName',
  }));
  protected readonly steps = computed(() =>
    (['Arrived', 'Departed'] as const).map((name) => {
      const title = name === 'Arrived' ? 'ArrivalTime' : 'DepartureTime';
      return { name, flag: this.prefix() + name, time: { title, field: this.prefix() + title } };
    }),
  );

  /** The screen gives the step its time. */
  protected take(flag: string, isDone: boolean): void {
    this.form().enter({ [flag]: isDone });
  }
}
