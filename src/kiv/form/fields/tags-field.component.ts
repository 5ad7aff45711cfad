import { Component, inject } from '@angular/core';
import { AppLocalizationService, AppLocalizePipe } from '@core/localization';
import { KivFieldRowComponent } from '../field-row.component';
import { KivTextRowComponent } from '../text-row.component';
import { KivFieldBase } from './field-base';

/** A tag and what its fields hold while it is chosen. */
export interface KivTag {
  /** Localization key. */
  text: string;
  values: Readonly<Record<string, unknown>>;
  /** What a second tap leaves in its place; without it the tag stays chosen. */
  otherwise?: Readonly<Record<string, unknown>>;
  /** Also stands for fields without a value. */
  isDefault?: boolean;
}

/** Choices that stand open, for values of one field or of several. */
@Component({
  selector: 'kiv-tags-field',
  imports: [AppLocalizePipe, KivFieldRowComponent, KivTextRowComponent],
  template: `
    @if (readonly()) {
      <kiv-text-row [heading]="item().title" [text]="chosen()" />
    } @else {
      <div class="ug-wrap" [kivFieldRow]="item()">
        @for (tag of params(); track tag.text) {
          <button
            type="button"
            class="kiv-tag"
            [class.kiv-tag-active]="isChosen(tag)"
            [attr.aria-pressed]="isChosen(tag)"
            (click)="tap(tag)"
          >
            {{ tag.text | localize }}
          </button>
        }
      </div>
    }
  `,
})
export class KivTagsFieldComponent extends KivFieldBase<readonly KivTag[]> {
  private readonly localization = inject(AppLocalizationService);

  protected isChosen({ values, isDefault }: KivTag): boolean {
    return Object.entries(values).every(([field, value]) => {
      const current = this.form().get(field) ?? undefined;
      return current === value || (isDefault && current === undefined);
    });
  }

  protected tap(tag: KivTag): void {
    if (!this.isChosen(tag)) this.form().enter(tag.values);
    else if (tag.otherwise) this.form().enter(tag.otherwise);
  }

  /** A text that none of the tags stands for is shown as it is. */
  protected chosen(): string {
    const tags = this.params().filter((tag) => this.isChosen(tag));
    if (!tags.length && typeof this.value() === 'string') return this.value();
    return tags.map(({ text }) => this.localization.l(text)).join(' ');
  }
}
