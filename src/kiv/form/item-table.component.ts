import { NgComponentOutlet } from '@angular/common';
import { Component, input, type TemplateRef } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { KivControlDirective } from './control.directive';
import { displayText, type DrawnElement } from './drawn-element';
import { KivSelectRowComponent } from './fields/select-row.component';
import { KivTextareaRowComponent } from './fields/textarea-row.component';
import type { KivFormGroup } from './form-group';
import { KivTemplateRowComponent, type KivTemplateContext } from './named-template';
import { KivRowActionComponent } from './row-action.component';

/** The rows of a form: inputs, or values where the row or the whole list is read-only. */
@Component({
  selector: 'kiv-dynamic-form-item-table',
  host: { class: 'kiv-row-host' },
  imports: [
    AppLocalizePipe,
    KivControlDirective,
    KivRowActionComponent,
    KivSelectRowComponent,
    KivTemplateRowComponent,
    KivTextareaRowComponent,
    NgComponentOutlet,
  ],
  templateUrl: './item-table.component.html',
})
export class KivDynamicFormItemTableComponent {
  readonly form = input.required<KivFormGroup>();
  readonly items = input.required<DrawnElement[]>();
  readonly readonly = input(false);
  /** The screen's templates, for rows that name one. */
  readonly templates = input<ReadonlyMap<string, TemplateRef<KivTemplateContext>>>(new Map());

  protected readonly displayText = displayText;
}
