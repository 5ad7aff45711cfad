/*
 * Draws one row for each element that isn't invisible, tracked by its title, so titles must differ
 * within one list. A template that `KivTemplates` finds for the element's `fieldTpl` goes before
 * its own `component`. Either one gets the same form, element and read-only flag.
 */
import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import { Component, inject, input } from '@angular/core';
import type { KivFormElement } from './definition';
import type { KivFormGroup } from './form-group';
import { KivTemplates } from './named-template';

/** The rows of a form: inputs, or values where the row or the whole list is read-only. */
@Component({
  selector: 'kiv-dynamic-form-item-table',
  host: { class: 'kiv-row-host' },
  imports: [NgComponentOutlet, NgTemplateOutlet],
  template: `
    @for (item of items(); track item.title) {
      @if (!item.invisible) {
        @let locked = readonly() || !!item.readonly;
        <div class="kiv-row-host" [attr.data-row]="item.title">
          @if (templates.of(item.fieldTpl); as template) {
            <ng-container *ngTemplateOutlet="template; context: { $implicit: form(), item, readonly: locked }" />
          } @else {
            <ng-container *ngComponentOutlet="item.component!; inputs: { form: form(), item, readonly: locked }" />
          }
        </div>
      }
    }
  `,
})
export class KivDynamicFormItemTableComponent {
  readonly form = input.required<KivFormGroup>();
  /**
   * An element without such a template must bring a `component`: the non-null assertion hides a
   * lack of it from the type check.
   */
  readonly items = input.required<KivFormElement[]>();
  /**
   * True locks every row; false leaves a row locked that is `readonly` itself.
   */
  readonly readonly = input(false);
  protected readonly templates = inject(KivTemplates);
}
