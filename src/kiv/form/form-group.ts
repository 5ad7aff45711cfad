import { signal } from '@angular/core';
import { isDate } from '@platform/date';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- fields of any record
type Values = Readonly<Record<string, any>>;

/** `isAccepted`: the server's state was taken over, and nobody has changed anything. */
type Listener = (isAccepted: boolean) => void;

/** The values of one form by the names of its fields; "bill.filter" is a field of the record "bill". */
export class KivFormGroup {
  private readonly values = signal<Values>({});
  private readonly lastRead = signal<Values>({});
  private readonly listeners = new Set<Listener>();
  private isTouched = false;

  /** All values. Templates and marks that read them follow their changes. */
  current(): Values {
    return this.values();
  }
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- a field of any record
  get(field: string): any {
    return read(this.values(), field);
  }

  /** The record as the server holds it, whatever has been entered since. */
  get stored(): Values {
    return this.lastRead();
  }

  /** Starts with the values of a record. */
  load(record: object): void {
    this.lastRead.set({ ...record });
    this.values.set(this.stored);
    this.isTouched = false;
  }

  /** Takes over what the user entered. */
  enter(values: Values): void {
    this.isTouched = true;
    this.patch(values);
  }

  patch(values: Values): void {
    this.write(values);
    this.tell(false);
  }

  /** Takes over what the server holds by now. What was changed here and isn't stored yet stays. */
  accept(record: object): void {
    const kept = Object.entries(record).filter(([field]) => !isSame(this.get(field), this.stored[field]));
    this.lastRead.update((stored) => ({ ...stored, ...record }));
    this.write({ ...record, ...Object.fromEntries(kept.map(([field]) => [field, this.get(field)])) });
    this.tell(true);
  }

  /** The user has entered something that would be lost. */
  get hasChanges(): boolean {
    const values = this.values();
    return this.isTouched && Object.keys(values).some((field) => !isSame(values[field], this.stored[field]));
  }

  onChange(tell: Listener): () => void {
    this.listeners.add(tell);
    return () => this.listeners.delete(tell);
  }

  private tell(isAccepted: boolean): void {
    for (const listener of [...this.listeners]) listener(isAccepted);
  }

  private write(values: Values): void {
    this.values.update((current) =>
      Object.entries(values).reduce((all, [field, value]) => put(all, field, value), current),
    );
  }
}

function read(values: Values | undefined, path: string): unknown {
  return path.split('.').reduce<Values | undefined>((record, field) => record?.[field], values);
}

/** Records inside are replaced, not changed: whoever holds one keeps it as it was. */
function put(values: Values, path: string, value: unknown): Values {
  const [field, ...rest] = path.split('.');
  const copy = Object.assign(Object.create(Object.getPrototypeOf(values)), values);
  copy[field] = rest.length ? put(values[field] ?? {}, rest.join('.'), value) : value;
  return copy;
}

/** A number and its text are one value, and so are an absent and an empty one. */
export function isSame(a: unknown, b: unknown): boolean {
  if (isDate(a) && isDate(b)) return a.valueOf() === b.valueOf();
  const isPlain = (value: unknown): boolean => typeof value !== 'object' || value === null;
  return isPlain(a) && isPlain(b) ? String(a ?? '') === String(b ?? '') : a === b;
}
