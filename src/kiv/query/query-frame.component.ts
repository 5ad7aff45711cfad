import { Component, input } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { KivDynamicFormTableComponent } from '@kiv/form/table.component';
import type { KivQueryPageBase } from './query-page-base';

/** The frame of a list's conditions, with "重置" and "确定". */
@Component({
  selector: 'kiv-query-frame',
  host: { class: 'ion-page' },
  imports: [pageControls, KivDynamicFormTableComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><ion-button (click)="page().close()">取消</ion-button></ion-buttons>
        <ion-title>查询</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <kiv-dynamic-form-table [kivDynamicForm]="page().kivDynamicForm" (enter)="page().close(true)" />
    </ion-content>
    <ion-footer class="kiv-footer">
      <button type="button" class="reset" (click)="page().reset()">重置</button>
      <button type="button" class="confirm" (click)="page().close(true)">确定</button>
    </ion-footer>
  `,
})
export class KivQueryFrameComponent {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- conditions of any list
  readonly page = input.required<KivQueryPageBase<any>>();
}
