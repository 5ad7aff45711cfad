import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, Directive, inject, input, TemplateRef } from '@angular/core';
import type { DrawnElement } from './drawn-element';
import type { KivFormGroup } from './form-group';

/** What a template gets: the form, and for an item its attributes as they are now. */
export interface KivTemplateContext {
  $implicit: KivFormGroup;
  title: string;
  field?: string;
  required: boolean;
  disabled: boolean;
  readonly: boolean;
  placeholder: string;
  tplParams: any; // eslint-disable-line @typescript-eslint/no-explicit-any -- the definition's own
}

/** A piece of a form that the screen draws itself: `<ng-template kivNamedTemplate name="route" let-title="title">`. */
@Directive({ selector: 'ng-template[kivNamedTemplate]' })
export class KivNamedTemplateDirective {
  readonly name = input.required<string>();
  readonly template = inject<TemplateRef<KivTemplateContext>>(TemplateRef);

  /** Gives the variables of these templates their types. */
  static ngTemplateContextGuard(directive: KivNamedTemplateDirective, context: unknown): context is KivTemplateContext {
    return !!directive && !!context;
  }
}

/** Draws an item with the screen's template. */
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

  protected readonly context = computed((): KivTemplateContext => {
    const { title, field, required, disabled, placeholder, fieldTplParams } = this.item();
    return {
      $implicit: this.form(),
      title,
      field,
      required: !!required,
      disabled: !!disabled,
      readonly: this.readonly(),
      placeholder: placeholder ?? '',
      tplParams: fieldTplParams,
    };
  });
}
