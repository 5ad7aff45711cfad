import { Directive, effect, ElementRef, inject, input } from '@angular/core';
import type { KivFormGroup } from './form-group';

/** Binds an input to a field. What is being typed stays as it is: "1.0" doesn't become "1" before the "5" is typed. */
@Directive({
  selector: '[kivControl]',
  host: { '(input)': 'take()', '(beforeinput)': 'mendPoint($event)', '(compositionend)': 'addPoint($event)' },
})
export class KivControlDirective {
  /** The name of the field. */
  readonly kivControl = input.required<string>();
  readonly form = input.required<KivFormGroup>();
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    effect(() => this.show(this.form().get(this.kivControl())));
  }

  take(): void {
    this.form().enter({ [this.kivControl()]: this.typed() });
  }

  /** Chinese keyboards write "。" for the point. A number's input drops it, and 12.5 would become 125. */
  protected mendPoint(event: InputEvent): void {
    if (this.input.type !== 'number' || !event.cancelable || !event.data?.includes('。')) return;
    event.preventDefault();
    document.execCommand('insertText', false, event.data.replaceAll('。', '.'));
  }
  /** What a keyboard composes can't be prevented: the point follows once the other one has been dropped. */
  protected addPoint({ data }: CompositionEvent): void {
    if (this.input.type === 'number' && data === '。') document.execCommand('insertText', false, '.');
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
