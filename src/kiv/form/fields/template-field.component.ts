/*
 * Renders a template of the surrounding form table in place of a row. The table, injected from an
 * ancestor, looks up both the template and its context for the item, so this component can't stand
 * outside such a table.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { KivDynamicFormTableComponent } from '../table.component';
import { KivFieldBase } from './field-base';

/** The screen draws the row itself, with the template that the definition names. */
@Component({
  selector: 'kiv-template-field',
  imports: [NgTemplateOutlet],
  template: `<ng-container *ngTemplateOutlet="template(); context: context()" />`,
})
export class KivTemplateFieldComponent extends KivFieldBase {
  private readonly table = inject(KivDynamicFormTableComponent);
  protected readonly template = computed(() => this.table.templateOf(this.item().fieldTpl));
  protected readonly context = computed(() => this.table.contextOf(this.item()));
}
