import { Component, input, type TemplateRef } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { AppLocalizePipe } from '@core/localization';
import { KivComponentRowComponent } from './component-row.component';
import { KivControlDirective } from './control.directive';
import { displayText, type DrawnElement } from './drawn-element';
import { KivSelectRowComponent } from './fields/select/select-row.component';
import { KivTextareaRowComponent } from './fields/textarea/textarea-row.component';
import type { KivFormGroup } from './form-group';
import { KivTemplateRowComponent, type KivTemplateContext } from './named-template';

/** Items as the rows of a list: inputs, or values where the item or the whole list is read-only. */
@Component({
  selector: 'kiv-dynamic-form-item-table',
  host: { class: 'kiv-row-host' },
  imports: [
    AppLocalizePipe,
    KivComponentRowComponent,
    KivControlDirective,
    KivSelectRowComponent,
    KivTemplateRowComponent,
    KivTextareaRowComponent,
  ],
  templateUrl: './item-table.component.html',
})
export class KivDynamicFormItemTableComponent {
  readonly form = input.required<KivFormGroup>();
  readonly items = input.required<DrawnElement[]>();
  readonly readonly = input(false);
  /** The screen's templates, for items that name one. */
  readonly templates = input<ReadonlyMap<string, TemplateRef<KivTemplateContext>>>(new Map());

  protected readonly displayText = displayText;

  protected controlOf({ field }: DrawnElement): AbstractControl | undefined {
    return field ? this.form().controls[field] : undefined;
  }
}
