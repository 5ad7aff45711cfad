import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, input, isDevMode, output, signal, type TemplateRef } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { isSection } from './definition';
import { firstRows, type DrawnElement } from './drawn-element';
import type { KivDynamicForm } from './dynamic-form';
import { KivDynamicFormItemTableComponent } from './item-table.component';
import type { KivTemplateContext } from './named-template';
import { KivRowActionComponent } from './row-action.component';

/** Rows that are drawn at a time: a long form opens with its first screen, and the rest follows at once. */
const ROWS = 20;

/** Draws a screen's `KivDynamicForm`: its sections, all open at first, or one list of rows. */
@Component({
  selector: 'kiv-dynamic-form-table',
  imports: [AppLocalizePipe, KivDynamicFormItemTableComponent, KivRowActionComponent, NgTemplateOutlet],
  template: `
    <form novalidate autocomplete="new-password" (submit)="$event.preventDefault(); enter.emit()">
      @for (section of sections(); track section.title) {
        @if (section.show) {
          <details class="kiv-section" open>
            <summary [hidden]="!section.title">
              @if (templateOf(section.titleTpl); as template) {
                <ng-container *ngTemplateOutlet="template; context: contextOf(section)" />
              } @else {
                {{ section.title | localize }}
              }
              @if (section.action; as action) {
                <kiv-row-action [action]="action" />
              }
            </summary>
            @if (section.content) {
              <div class="kiv-input-list">
                <kiv-dynamic-form-item-table
                  [form]="kivDynamicForm().form"
                  [items]="section.content"
                  [readonly]="readonly()"
                />
              </div>
            } @else if (templateOf(section.contentTpl); as template) {
              <ng-container *ngTemplateOutlet="template; context: contextOf(section)" />
            }
          </details>
        }
      }
      <button type="submit" hidden></button>
    </form>
  `,
})
export class KivDynamicFormTableComponent {
  readonly kivDynamicForm = input.required<KivDynamicForm>();
  readonly readonly = input(false);
  /** The screen's templates by their names. */
  readonly templates = input<ReadonlyMap<string, TemplateRef<KivTemplateContext>>>(new Map());
  /** The keyboard's enter key. */
  readonly enter = output<void>();

  private readonly rows = signal(ROWS);
  protected readonly sections = computed((): DrawnElement[] => {
    const drawn = firstRows(this.kivDynamicForm().elements(), this.rows());
    return !drawn.length || isSection(drawn[0]) ? drawn : [{ title: '', show: true, content: drawn }];
  });

  constructor() {
    effect((onCleanup) => {
      const { length } = this.kivDynamicForm().elements();
      if (firstRows(this.kivDynamicForm().elements(), this.rows()).length === length) return;
      const timer = setTimeout(() => this.rows.update((rows) => rows + ROWS));
      onCleanup(() => clearTimeout(timer));
    });
  }

  /** Nothing for an element that names no template. */
  templateOf(name?: string): TemplateRef<KivTemplateContext> | undefined {
    const template = this.templates().get(name!);
    if (name && !template && isDevMode()) throw new Error(`未能正确提供${name}模板，请检查`);
    return template;
  }

  contextOf(item: DrawnElement): KivTemplateContext {
    return { $implicit: this.kivDynamicForm().form, item, readonly: this.readonly() || !!item.readonly };
  }
}
