import { Directive, inject, input, TemplateRef } from '@angular/core';
import type { DrawnElement } from './drawn-element';
import type { KivFormGroup } from './form-group';

/** What a template gets: the form, and for a row what it is now. */
export interface KivTemplateContext {
  $implicit: KivFormGroup;
  item: DrawnElement;
  readonly: boolean;
}

/** A piece of a form that the screen draws itself: `<ng-template kivNamedTemplate name="route" let-item="item">`. */
@Directive({ selector: 'ng-template[kivNamedTemplate]' })
export class KivNamedTemplateDirective {
  readonly name = input.required<string>();
  readonly template = inject<TemplateRef<KivTemplateContext>>(TemplateRef);

  /** Gives the variables of these templates their types. */
  static ngTemplateContextGuard(directive: KivNamedTemplateDirective, context: unknown): context is KivTemplateContext {
    return !!directive && !!context;
  }
}
