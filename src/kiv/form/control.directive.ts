import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import type { KivFormGroup } from './form-group';

/**
 * Binds an input to a field of a `KivFormGroup`. The framework's own binding checks the whole form again for every
 * input, and writes numbers back: "1.0" would become "1" before the "5" is typed.
 */
@Directive({ selector: '[kivControl]', host: { '(input)': 'take()' } })
export class KivControlDirective {
  readonly kivControl = input.required<AbstractControl>();
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    effect(() => {
      const control = this.kivControl();
      (control.root as KivFormGroup).current();
      this.show(control.value);
      this.input.disabled = control.disabled;
    });
  }

  take(): void {
    this.kivControl().setValue(this.typed());
  }

  private typed(): unknown {
    const { type, checked, value } = this.input;
    if (type === 'checkbox') return checked;
    return type === 'number' ? (value === '' ? null : Number(value)) : value;
  }

  private show(value: unknown): void {
    if (this.input.type === 'checkbox') this.input.checked = !!value;
    else if (String(this.typed() ?? '') !== String(value ?? '')) this.input.value = String(value ?? '');
  }
}
