import type { AbstractControl } from '@angular/forms';

const NOTHING = Symbol('nothing told yet');

/** Tells a callback the value of a field once it has rested; a value like the last one told is left out. */
export class FieldWatch {
  private timer?: ReturnType<typeof setTimeout>;
  private value: unknown;
  private told: unknown = NOTHING;
  private work?: Promise<unknown>;
  private readonly subscription;

  constructor(
    control: AbstractControl,
    private readonly callback: (value: unknown) => unknown,
    private readonly delay: number,
  ) {
    this.subscription = control.valueChanges.subscribe((value) => this.take(value));
  }

  /** A value waits for its pause, or the callback is still at work on one. */
  get isBusy(): boolean {
    return this.timer !== undefined || this.work !== undefined;
  }

  /** Tells a waiting value at once and waits until the callback is done. */
  async settle(): Promise<void> {
    if (this.timer !== undefined) this.tell();
    await this.work;
  }

  stop(): void {
    this.subscription.unsubscribe();
    clearTimeout(this.timer);
  }

  private take(value: unknown): void {
    this.value = value;
    clearTimeout(this.timer);
    if (this.delay > 0) this.timer = setTimeout(() => this.tell(), this.delay);
    else this.tell();
  }

  private tell(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.value === this.told) return;
    this.told = this.value;
    const result = this.callback(this.value);
    if (!(result instanceof Promise)) return;
    const work = result.finally(() => {
      if (this.work === work) this.work = undefined;
    });
    this.work = work;
  }
}
