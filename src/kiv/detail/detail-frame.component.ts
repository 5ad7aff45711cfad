import { Component, input } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { KivLadderRowsComponent } from '@kiv/ladder/ladder-rows.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import type { KivDetailPageBase } from './detail-page-base';
import { KivDetailSectionComponent } from './detail-section.component';

/** The frame of every detail screen: title, "编辑", the ladder and the sections. What the screen draws itself follows. */
@Component({
  selector: 'kiv-detail-frame',
  host: { class: 'ion-page' },
  imports: [pageControls, KivDetailSectionComponent, KivLadderRowsComponent, KivModalHeaderComponent],
  template: `
    @let record = page().record();
    <kiv-modal-header [heading]="heading()">
      @if (record && page().mayEdit(record)) {
        <ion-button slot="end" (click)="page().edit()">编辑</ion-button>
      }
    </kiv-modal-header>
    <ion-content>
      @if (record) {
        @if (page().ladder; as ladder) {
          <kiv-detail-section heading="检查&审批">
            <kiv-ladder-rows [record]="record" [ladder]="ladder" />
          </kiv-detail-section>
        }
        @for (section of page().sections(); track $index) {
          <kiv-detail-section [heading]="section.heading" [rows]="section.rows" />
        }
        <ng-content />
      }
    </ion-content>
  `,
})
export class KivDetailFrameComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- details of any record
  readonly page = input.required<KivDetailPageBase<any>>();
}
