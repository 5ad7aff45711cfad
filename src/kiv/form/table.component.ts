import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChildren, effect, inject, input, output, signal, untracked } from '@angular/core';
import { AppLocalizePipe } from '@core/localization';
import { isSection } from './definition';
import { firstRows } from './drawn-element';
import { KivDynamicForm } from './dynamic-form';
import { KivDynamicFormItemTableComponent } from './item-table.component';
import { KivNamedTemplateDirective } from './named-template';

/** Rows that are drawn at a time: a long form opens with its first screen, and the rest follows at once. */
const ROWS = 20;

/**
 * Draws the screen's own `KivDynamicForm`: its sections, all open at first, or one list of items. The templates that
 * the definition names stand inside it.
 */
@Component({
  selector: 'kiv-dynamic-form-table',
  imports: [AppLocalizePipe, KivDynamicFormItemTableComponent, NgTemplateOutlet],
  template: `
    <form novalidate autocomplete="new-password" (submit)="_onSubmit($event)">
      @if (hasSection()) {
        @for (section of drawn(); track section.title) {
          @if (section.show) {
            <details class="kiv-section" open>
              <summary (click)="keepOpen($event)">
                @if (!section.titleTpl) {
                  {{ section.title | localize }}
                } @else if (templates().get(section.titleTpl!); as template) {
                  <ng-container *ngTemplateOutlet="template; context: context" />
                }
              </summary>
              @if (section.content) {
                <div class="kiv-input-list">
                  <kiv-dynamic-form-item-table
                    [form]="form"
                    [items]="section.content"
                    [readonly]="readonly()"
                    [templates]="templates()"
                  />
                </div>
              } @else if (templates().get(section.contentTpl!); as template) {
                <ng-container *ngTemplateOutlet="template; context: context" />
              } @else {
                未能提供【栏目内容】模板
              }
            </details>
          }
        }
      } @else {
        <div class="kiv-section kiv-input-list">
          <kiv-dynamic-form-item-table
            [form]="form"
            [items]="drawn()"
            [readonly]="readonly()"
            [templates]="templates()"
          />
        </div>
      }
      <button type="submit" hidden></button>
    </form>
  `,
})
export class KivDynamicFormTableComponent {
  readonly readonly = input(false);
  /** The keyboard's enter key. */
  readonly onSubmit = output<void>(); // eslint-disable-line @angular-eslint/no-output-on-prefix

  private readonly kivDynamicForm = inject(KivDynamicForm);
  private readonly kivTemplates = contentChildren(KivNamedTemplateDirective);
  protected readonly templates = computed(
    () => new Map(this.kivTemplates().map(({ name, template }) => [name(), template])),
  );
  protected readonly form = this.kivDynamicForm.form;
  private readonly rows = signal(ROWS);
  protected readonly drawn = computed(() => firstRows(this.kivDynamicForm.elements(), this.rows()));
  protected readonly hasSection = computed(() => isSection(this.drawn()[0]));
  protected readonly context = { $implicit: this.form };

  constructor() {
    effect(() => {
      const items = this.kivDynamicForm.items();
      const templates = this.templates();
      if (!items.length) return;
      untracked(() => this.kivDynamicForm.$draw());
      const report = (name: string | undefined, tell: (message: string) => void): void => {
        if (name && !templates.has(name)) tell(`未能正确提供${name}模板，请检查`);
      };
      for (const { titleTpl, contentTpl } of items) {
        report(titleTpl, (text) => alert(text));
        report(contentTpl, (text) => alert(text));
      }
      for (const { fieldTpl } of items.flatMap((item) => item.content ?? [item])) report(fieldTpl, console.error);
    });
    effect((onCleanup) => {
      if (this.drawn().length === this.kivDynamicForm.elements().length) return;
      const timer = setTimeout(() => this.rows.update((rows) => rows + ROWS));
      onCleanup(() => clearTimeout(timer));
    });
  }

  _onSubmit(event: Event): void {
    event.preventDefault();
    if (this.form.valid) this.onSubmit.emit();
  }

  /** A button in a header does its own work only. */
  protected keepOpen(event: Event): void {
    if ((event.target as Element).closest('ion-button, button, .kiv-section-title-btn')) event.preventDefault();
  }
}
