import type { KivFormGroup } from './form-group';
import { isSame } from './values';

/** No value is like this one. */
const FAILED = Symbol('failed');

/** Tells a callback the value of a field once it has rested; a value like the last one told is left out. */
export class FieldWatch {
  private timer?: ReturnType<typeof setTimeout>;
  private seen: unknown;
  private told: unknown;
  private readonly work = new Set<Promise<unknown>>();

  constructor(
    private readonly form: KivFormGroup,
    private readonly field: string,
    private readonly callback: (value: unknown) => unknown,
    private readonly delay: number,
  ) {
    this.seen = this.told = form.get(field);
    form.changes.subscribe({
      next: (isAccepted) => this.look(isAccepted),
      complete: () => clearTimeout(this.timer),
    });
  }

  /** A value isn't told yet, the callback is still at work on one, or it has failed at the last one. */
  get isBusy(): boolean {
    return !isSame(this.seen, this.told) || this.work.size > 0;
  }

  /** Tells a waiting value at once and waits until all work on earlier ones is done. Fails with the callback. */
  async settle(): Promise<void> {
    this.tell();
    await Promise.all(this.work);
  }

  private look(isAccepted: boolean): void {
    const value = this.form.get(this.field);
    if (isSame(value, this.seen)) return;
    this.seen = value;
    clearTimeout(this.timer);
    if (isAccepted) this.told = value;
    else if (this.delay > 0) this.timer = setTimeout(() => this.tell(), this.delay);
    else this.tell();
  }

  private tell(): void {
    clearTimeout(this.timer);
    if (isSame(this.seen, this.told)) return;
    this.told = this.seen;
    const result = this.callback(this.seen);
    if (!(result instanceof Promise)) return;
    const work = result
      .catch((error: unknown) => {
        this.told = FAILED;
        throw error;
      })
      .finally(() => this.work.delete(work));
    this.work.add(work);
  }
}
