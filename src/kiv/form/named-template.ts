import { Directive, HostAttributeToken, inject, Injectable, isDevMode, TemplateRef } from '@angular/core';
import type { KivFormElement } from './definition';
import type { KivFormGroup } from './form-group';

/** What a template gets: the form, and for a row what it is now. */
export interface KivTemplateContext {
  $implicit: KivFormGroup;
  item: KivFormElement;
  readonly: boolean;
}

/** What a screen draws itself, by name. Each form's frame has its own; where there is none, nothing is in it. */
@Injectable({ providedIn: 'root' })
export class KivTemplates {
  readonly all = new Map<string, TemplateRef<KivTemplateContext>>();

  /** Nothing for an element that names no template. */
  of(name?: string): TemplateRef<KivTemplateContext> | undefined {
    const template = this.all.get(name!);
    if (name && !template && isDevMode()) throw new Error(`未能正确提供${name}模板，请检查`);
    return template;
  }
}

/** A piece of a form that the screen draws itself: `<ng-template kivNamedTemplate name="route" let-item="item">`. */
@Directive({ selector: 'ng-template[kivNamedTemplate]' })
export class KivNamedTemplateDirective {
  constructor() {
    inject(KivTemplates).all.set(inject(new HostAttributeToken('name')), inject(TemplateRef));
  }

  /** Gives the variables of these templates their types. */
  static ngTemplateContextGuard(directive: KivNamedTemplateDirective, context: unknown): context is KivTemplateContext {
    return !!directive && !!context;
  }
}
