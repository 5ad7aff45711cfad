/*
 * Draws a form as a list of sections and hands the rows of each to the item table, or the whole
 * section to a named template. The elements pass through `firstRows`, which limits them to the
 * current number of rows; an effect raises that number until no element is left out. Submitting,
 * for which the hidden button is there, never loads a page but only emits `enter`.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, input, output, signal } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import type { KivFormElement } from './definition';
import type { KivDynamicForm } from './dynamic-form';
import { firstRows, isSection } from './elements';
import { KivDynamicFormItemTableComponent } from './item-table.component';
import { KivTemplates } from './named-template';
import { KivRowActionComponent } from './row-action.component';

/** Rows that are drawn at a time: a long form opens with its first screen, and the rest follows at once. */
const ROWS = 20;

/** Draws a screen's `KivDynamicForm`: its sections, all open at first, or one list of rows. */
@Component({
  selector: 'kiv-dynamic-form-table',
  imports: [AppLocalizePipe, KivDynamicFormItemTableComponent, KivRowActionComponent, NgTemplateOutlet],
  template: `
    @let form = kivDynamicForm().form;
    <form novalidate autocomplete="new-password" (submit)="$event.preventDefault(); enter.emit()">
      @for (section of sections(); track section.title) {
        @if (!section.invisible) {
          @let context = { $implicit: form, item: section, readonly: readonly() || !!section.readonly };
          <details class="kiv-section" open>
            <summary [hidden]="!section.title">
              @if (templates.of(section.titleTpl); as template) {
                <ng-container *ngTemplateOutlet="template; context: context" />
              } @else {
                {{ section.title | localize }}
              }
              @if (section.action; as action) {
                <kiv-row-action [action]="action" />
              }
            </summary>
            @if (section.content) {
              <div class="kiv-input-list">
                <kiv-dynamic-form-item-table [form]="form" [items]="section.content" [readonly]="readonly()" />
              </div>
            } @else if (templates.of(section.contentTpl); as template) {
              <ng-container *ngTemplateOutlet="template; context: context" />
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
  /** The keyboard's enter key. */
  readonly enter = output<void>();

  protected readonly templates = inject(KivTemplates);
  /**
   * How many rows may be drawn by now. It only grows, and keeps its value when another form is
   * bound.
   */
  private readonly rows = signal(ROWS);
  /**
   * Plain rows are wrapped in one section without a title, whose summary is hidden, so the
   * template has to know sections only. The first element decides for all of them; an empty form
   * stays an empty list.
   */
  protected readonly sections = computed((): KivFormElement[] => {
    const drawn = firstRows(this.kivDynamicForm().elements(), this.rows());
    return !drawn.length || isSection(drawn[0]) ? drawn : [{ title: '', content: drawn }];
  });

  constructor() {
    // Reads both the elements and the number of rows, so it runs again after each increase and
    // also when the form gets other elements. It comes to rest once as many elements are drawn as
    // there are.
    effect(() => {
      const elements = this.kivDynamicForm().elements();
      const isWhole = firstRows(elements, this.rows()).length === elements.length;
      // The increase waits for a timer, so that the browser can show the rows drawn so far before
      // more are added. Each step adds 20: 20, 40, 60.
      if (!isWhole) setTimeout(() => this.rows.update((rows) => rows + ROWS));
    });
  }
}
