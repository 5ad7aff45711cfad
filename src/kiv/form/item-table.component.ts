import { NgComponentOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import type { DrawnElement } from './drawn-element';
import type { KivFormGroup } from './form-group';

/** The rows of a form: inputs, or values where the row or the whole list is read-only. */
@Component({
  selector: 'kiv-dynamic-form-item-table',
  host: { class: 'kiv-row-host' },
  imports: [NgComponentOutlet],
  template: `
    @for (item of items(); track item.title) {
      @if (item.show) {
        <div class="kiv-row-host" [attr.data-row]="item.title">
          <ng-container
            *ngComponentOutlet="
              item.component ?? null;
              inputs: { form: form(), item, readonly: readonly() || !!item.readonly }
            "
          />
        </div>
      }
    }
  `,
})
export class KivDynamicFormItemTableComponent {
  readonly form = input.required<KivFormGroup>();
  readonly items = input.required<DrawnElement[]>();
  readonly readonly = input(false);
}
