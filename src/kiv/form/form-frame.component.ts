import { Component, input } from '@angular/core';
import { pageControls } from '@kiv/controls/page';
import { KivLadderRowsComponent } from '@kiv/ladder/ladder-rows.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import type { KivFormPageBase } from './form-page-base';
import { KivNamedTemplateDirective, KivTemplates } from './named-template';
import { KivDynamicFormTableComponent } from './table.component';

/**
 * The frame of every form screen: title, form, and the button that saves. The templates that the form's definition names
 * stand inside it, buttons for the header with `slot="end"`, and what belongs above the save button with `slot="footer"`.
 */
@Component({
  selector: 'kiv-form-frame',
  host: { class: 'ion-page' },
  providers: [KivTemplates],
  imports: [
    pageControls,
    KivDynamicFormTableComponent,
    KivLadderRowsComponent,
    KivModalHeaderComponent,
    KivNamedTemplateDirective,
  ],
  template: `
    <kiv-modal-header [heading]="heading()">
      <ng-content select="[slot=end]" ngProjectAs="[slot=end]" />
    </kiv-modal-header>
    @if (page().ladder; as ladder) {
      <ng-template kivNamedTemplate name="checkSection">
        <kiv-ladder-rows [levels]="[0]" [record]="page().kivDynamicForm.stored" [ladder]="ladder" />
      </ng-template>
      <ng-template kivNamedTemplate name="approvalSection" let-item="item">
        <kiv-ladder-rows
          [levels]="$any(item.params) ?? [1, 2, 3]"
          [record]="page().kivDynamicForm.stored"
          [ladder]="ladder"
        />
      </ng-template>
    }
    <ion-content>
      @if (page().isOpen()) {
        <kiv-dynamic-form-table
          [kivDynamicForm]="page().kivDynamicForm"
          [readonly]="page().readonly()"
          (enter)="page().save()"
        />
      }
    </ion-content>
    @if (page().isOpen()) {
      <ion-footer>
        <ng-content select="[slot=footer]" />
        @if (!page().readonly()) {
          <ion-toolbar><ion-button expand="block" (click)="page().save()">保存</ion-button></ion-toolbar>
        }
      </ion-footer>
    }
  `,
})
export class KivFormFrameComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- forms of any record
  readonly page = input.required<KivFormPageBase<any, any>>();
}
