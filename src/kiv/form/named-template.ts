import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, Directive, inject, input, TemplateRef } from '@angular/core';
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

/** Draws a row with the screen's template. */
@Component({
  selector: 'kiv-template-row',
  host: { class: 'kiv-row-host' },
  imports: [NgTemplateOutlet],
  template: `<ng-container *ngTemplateOutlet="template(); context: context()" />`,
})
export class KivTemplateRowComponent {
  readonly template = input.required<TemplateRef<KivTemplateContext>>();
  readonly form = input.required<KivFormGroup>();
  readonly item = input.required<DrawnElement>();
  readonly readonly = input(false);
  protected readonly context = computed(() => ({
    $implicit: this.form(),
    item: this.item(),
    readonly: this.readonly(),
  }));
}
