/*
 * Draws a native input whose text lives in a two-way signal: typing writes to the signal, and the
 * signal sets what the input shows. The clear button exists only while there is text.
 */
import { Component, ElementRef, input, model, viewChild } from '@angular/core';

/** A one-line text input that can be cleared. Lighter than the kit's own: it shows with the sign-in. */
@Component({
  selector: 'kiv-text-field',
  host: { class: 'kiv-text-field' },
  template: `
    <input
      #field
      [type]="type()"
      [name]="name()"
      [placeholder]="placeholder()"
      [attr.aria-label]="label()"
      [autocomplete]="autocomplete()"
      autocapitalize="off"
      spellcheck="false"
      [value]="value()"
      (input)="value.set(field.value)"
    />
    @if (value()) {
      <button type="button" aria-label="清除" tabindex="-1" (click)="clear()">
        <svg viewBox="0 0 24 24" aria-hidden="true"><path d="m8 8 8 8M16 8l-8 8" /></svg>
      </button>
    }
  `,
})
export class KivTextFieldComponent {
  readonly value = model('');
  readonly type = input<'text' | 'password'>('text');
  readonly name = input('');
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly autocomplete = input('off');
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  /**
   * Needs the rendered input: the required view query throws when it is read before that.
   */
  focus(): void {
    this.field().nativeElement.focus();
  }

  clear(): void {
    this.value.set('');
    // Emptying the value removes the tapped button, so the focus goes back to the input for
    // further typing.
    this.focus();
  }
}
