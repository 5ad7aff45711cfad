/*
 * Draws one row by creating the component that its definition names, or nothing where it names
 * none. That component gets its data by injection: a child injector hands it a KivFieldParams
 * built from the inputs here.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, inject, Injector, input } from '@angular/core';
import type { DrawnElement } from './drawn-element';
import { KivFieldParams } from './field-params';
import type { KivFormGroup } from './form-group';

/** Draws an item with the field component that its definition names. */
@Component({
  selector: 'kiv-component-row',
  host: { class: 'kiv-row-host' },
  imports: [NgComponentOutlet],
  template: `<ng-container *ngComponentOutlet="component(); injector: injector" />`,
})
export class KivComponentRowComponent {
  readonly form = input.required<KivFormGroup>();
  readonly item = input.required<DrawnElement>();
  readonly readonly = input(false);

  protected readonly component = computed(() => this.item().fieldComponent ?? this.item().fieldsComponent ?? null);
  /**
   * The factory runs when the field component first asks for its params. By then the required
   * inputs are set, which they are not during construction.
   */
  protected readonly injector = Injector.create({
    parent: inject(Injector),
    providers: [{ provide: KivFieldParams, useFactory: () => this.params() }],
  });

  private params(): KivFieldParams {
    const { form, item, readonly } = this;
    return {
      // Read anew at each access, whereas `field` and `form` keep what they were when the params
      // were made.
      get title() {
        return item().title;
      },
      field: item().field ?? '',
      fields: item().fields ?? [],
      form: form(),
      cmptParams: item().fieldComponentParams ?? item().fieldsComponentParams,
      readonly,
      required: () => !!item().required,
    };
  }
}
