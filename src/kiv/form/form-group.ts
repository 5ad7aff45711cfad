import { signal } from '@angular/core';
import { isDate } from '@platform/date';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- fields of any record
type Values = Readonly<Record<string, any>>;

/** `isAccepted`: the stored record was taken over, and nobody has changed anything. */
type Listener = (isAccepted: boolean) => void;

/** The values of one form by the names of its fields; "bill.filter" is a field of the record "bill". */
export class KivFormGroup {
  private readonly values = signal<Values>({});
  private readonly lastRead = signal<Values>({});
  private readonly listeners = new Set<Listener>();
  /** What the user has entered, in that order; the other changes follow from it. */
  private readonly typed = new Set<string>();
  /** What was entered into fields that nobody can change at present. It comes back as soon as they can be changed. */
  private aside: Values = {};
  /** The stored values that the user knew when a field was entered, and what was sent since then. */
  private known: Record<string, unknown[]> = {};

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

  /** The stored values of those fields that the user hasn't entered. */
  storedOf(fields: readonly string[]): Values {
    const typed = this.typedFields;
    return Object.fromEntries(
      fields.filter((field) => !typed.includes(field)).map((field) => [field, this.stored[field]]),
    );
  }

  /** Starts with the values of a record. */
  load(record: object): void {
    this.lastRead.set({ ...record });
    this.values.set(this.stored);
    this.typed.clear();
    this.aside = {};
    this.known = {};
  }

  /** Takes over what the user entered. */
  enter(values: Values): void {
    for (const field of Object.keys(values)) {
      this.typed.delete(field);
      this.typed.add(field);
    }
    this.write(values);
    this.tell(false);
  }

  /** Takes over what follows from the other values. */
  patch(values: Values): void {
    for (const field of Object.keys(values)) this.typed.delete(field);
    this.write(values);
    this.tell(false);
  }

  /**
   * Takes over the whole record as it is stored by now: a field that is missing in it has been emptied. What was entered
   * here and isn't stored yet stays; where nobody can change it any more it waits aside. Gives the fields of the latter.
   */
  renew(record: object, isLocked: (field: string) => boolean = () => false): string[] {
    const entered: Values = { ...this.entries(), ...this.aside };
    this.known = Object.fromEntries(
      Object.keys(entered).map((field) => [field, this.known[field] ?? [this.stored[field]]]),
    );
    const before = this.aside;
    const part = (locked: boolean): Values =>
      Object.fromEntries(Object.entries(entered).filter(([field]) => isLocked(field) === locked));
    this.aside = part(true);
    this.lastRead.set({ ...record });
    this.values.set({ ...record, ...part(false) });
    this.tell(true);
    return Object.keys(this.aside).filter((field) => !(field in before));
  }

  /** From now on the server may hold what was entered. */
  markSent(): void {
    for (const [field, value] of Object.entries(this.entries()))
      this.known[field] = [...(this.known[field] ?? [this.stored[field]]), value];
  }

  /** Fields that somebody else has stored meanwhile, other than they were entered here. */
  conflicts(): string[] {
    return this.typedFields.filter(
      (field) => this.known[field] && !this.known[field].some((value) => isSame(value, this.stored[field])),
    );
  }

  /** Takes what somebody else has stored in place of what was entered. */
  yield(): void {
    this.enter(Object.fromEntries(this.conflicts().map((field) => [field, this.stored[field]])));
  }

  /** The fields that differ from the stored record by the user's own hand, the latest last. */
  get typedFields(): string[] {
    return [...this.typed].filter((field) => this.isEntered(field));
  }

  isEntered(field: string): boolean {
    return !isSame(this.values()[field], this.stored[field]);
  }

  /** The user has entered something that would be lost. */
  get hasChanges(): boolean {
    return this.typed.size > 0 && Object.keys({ ...this.entries(), ...this.aside }).length > 0;
  }

  onChange(tell: Listener): () => void {
    this.listeners.add(tell);
    return () => this.listeners.delete(tell);
  }

  /** What differs from the stored record. */
  private entries(): Values {
    const fields = Object.keys({ ...this.stored, ...this.values() });
    return Object.fromEntries(fields.filter((field) => this.isEntered(field)).map((field) => [field, this.get(field)]));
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
