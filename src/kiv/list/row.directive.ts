import { Directive, inject, input, TemplateRef } from '@angular/core';
import type { KivListManger } from './list-manager';

/** Marks what a list frame shows for each row: `<app-bill-card *kivRow="let bill of list" />`. */
@Directive({ selector: '[kivRow]' })
export class KivRowDirective<T extends object> {
  readonly template = inject<TemplateRef<{ $implicit: T }>>(TemplateRef);
  readonly kivRowOf = input.required<KivListManger<T>>();

  /** Gives the row its type in the template. */
  static ngTemplateContextGuard<T extends object>(
    _directive: KivRowDirective<T>,
    context: unknown,
  ): context is { $implicit: T } {
    return !!context;
  }
}
