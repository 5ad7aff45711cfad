import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-datetime.js';

defineCustomElement();

/** Loaded with the first date that is picked. Its buttons close the dialog that it stands in. */
@Component({
  selector: 'kiv-date-time-picker',
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-datetime
      presentation="date-time"
      locale="zh-CN"
      hour-cycle="h23"
      first-day-of-week="1"
      min="1920-01-01T00:00:00"
      max="2099-12-31T23:59:59"
      cancel-text="取消"
      done-text="确定"
      show-default-buttons="true"
      [value]="value()"
      (ionChange)="onPick()($any($event.detail.value))"
    >
      <span slot="time-label">时间</span>
    </ion-datetime>
  `,
})
export class KivDateTimePickerComponent {
  readonly value = input.required<string>();
  readonly onPick = input.required<(value: string) => void>();
}
