import { isSame, type KivFormGroup } from './form-group';

/** No value is like this one. */
const FAILED = Symbol('failed');

/** Tells a callback the value of a field once it has rested; a value like the last one told is left out. */
export class FieldWatch {
  private timer?: ReturnType<typeof setTimeout>;
  private seen: unknown;
  private told: unknown;
  private readonly work = new Set<Promise<unknown>>();
  readonly stop: () => void;

  constructor(
    private readonly form: KivFormGroup,
    private readonly field: string,
    private readonly callback: (value: unknown) => unknown,
    private readonly delay: number,
  ) {
    this.seen = this.told = form.get(field);
    const stop = form.onChange((isAccepted) => this.look(isAccepted));
    this.stop = () => {
      stop();
      clearTimeout(this.timer);
    };
  }

  /** A value waits for its pause, the callback is still at work on one, or it has failed at the last one. */
  get isBusy(): boolean {
    return this.timer !== undefined || this.work.size > 0 || this.told === FAILED;
  }

  /** Tells a waiting value at once and waits until all work on earlier ones is done. Fails with the callback. */
  async settle(): Promise<void> {
    if (this.timer !== undefined || this.told === FAILED) this.tell();
    await Promise.all(this.work);
  }

  private look(isAccepted: boolean): void {
    const value = this.form.get(this.field);
    if (isSame(value, this.seen)) return;
    this.seen = value;
    clearTimeout(this.timer);
    this.timer = undefined;
    if (isAccepted) this.told = value;
    else if (this.delay > 0) this.timer = setTimeout(() => this.tell(), this.delay);
    else this.tell();
  }

  private tell(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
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
