import { Component, input, output } from '@angular/core';

/** Stands in place of rows: there are none, or they could not be read. */
@Component({
  selector: 'kiv-no-data',
  host: { class: 'kiv-no-data kiv-grid ug-content-center ug-align-center' },
  template: `
    @if (failed()) {
      <p>加载失败</p>
      <button type="button" class="kiv-step kiv-step-done" (click)="retry.emit()">重试</button>
    } @else {
      <ng-content />
      <p>暂无数据哟~</p>
    }
  `,
})
export class KivNoDataComponent {
  readonly failed = input(false);
  readonly retry = output<void>();
}
