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
  /** What the user has entered, in that order. The fields of one entry belong together, such as those of a region. */
  private entries: readonly Values[] = [];
  /** Entries that nobody can make at present. They come back as soon as that is possible again. */
  private aside: readonly Values[] = [];
  /** By field: the stored values that the user knew when entering, and what was sent since then. */
  private known: Readonly<Record<string, readonly unknown[]>> = {};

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
    this.entries = [];
    this.aside = [];
    this.known = {};
  }

  /** Takes over what the user entered. A text that is typed letter by letter is one entry. */
  enter(values: Values): void {
    const isReplaced = (entry: Values): boolean => Object.keys(entry).every((field) => field in values);
    this.entries = [...this.entries.filter((entry) => !isReplaced(entry)), values];
    this.write(values);
    this.tell(false);
  }

  /** Takes over what follows from the entries. */
  patch(values: Values): void {
    this.forget(Object.keys(values));
    this.write(values);
    this.tell(false);
  }

  /** These fields are no entries of the user's any more. */
  forget(fields: readonly string[]): void {
    const without = (entry: Values): Values =>
      Object.fromEntries(Object.entries(entry).filter(([field]) => !fields.includes(field)));
    this.entries = this.entries.map(without).filter((entry) => Object.keys(entry).length);
  }

  /**
   * Takes over the whole record as it is stored by now: a field that is missing in it has been emptied. What was entered
   * and isn't stored yet is entered anew, in its order, so that all that follows from it follows from the newer record.
   * Before that, `adapt` can patch the record; entries into `locked` fields wait aside.
   */
  renew(record: object, adapt = (): void => undefined, locked: readonly string[] = []): void {
    const entered = [...this.aside, ...this.entries].filter((entry) => this.isChange(entry) || this.wasOther(entry));
    const fields = entered.flatMap((entry) => Object.keys(entry));
    this.known = Object.fromEntries(fields.map((field) => [field, this.known[field] ?? [this.stored[field]]]));
    const isLocked = (entry: Values): boolean => locked.some((field) => field in entry);
    this.aside = entered.filter(isLocked);
    this.entries = [];
    this.lastRead.set({ ...record });
    this.values.set(this.stored);
    this.tell(true);
    adapt();
    for (const entry of entered) if (!isLocked(entry)) this.enter(entry);
  }

  /** From now on the server may hold what was entered. */
  markSent(): void {
    const sent = this.entries.flatMap((entry) => Object.entries(entry));
    const all = sent.map(([field, value]) => [field, [...(this.known[field] ?? [this.stored[field]]), value]]);
    this.known = { ...this.known, ...Object.fromEntries(all) };
  }

  /** The fields that were entered otherwise than somebody else has stored them meanwhile. */
  conflicts(): string[] {
    const isOther = (entry: Values) => (field: string) =>
      !isSame(entry[field], this.stored[field]) &&
      !!this.known[field] &&
      !this.known[field].some((value) => isSame(value, this.stored[field]));
    return this.entries.flatMap((entry) => Object.keys(entry).filter(isOther(entry)));
  }

  /** The user knows what is stored in these fields by now, and keeps the entries. */
  keep(fields: readonly string[]): void {
    const known = fields.map((field) => [field, [...(this.known[field] ?? []), this.stored[field]]]);
    this.known = { ...this.known, ...Object.fromEntries(known) };
  }

  /** What the user has entered otherwise than it is stored, in that order. */
  entered(): readonly Values[] {
    return this.entries.filter((entry) => this.isChange(entry));
  }

  /** The user has entered something that would be lost. */
  get hasChanges(): boolean {
    return [...this.entries, ...this.aside].some((entry) => this.isChange(entry));
  }

  onChange(tell: Listener): () => void {
    this.listeners.add(tell);
    return () => this.listeners.delete(tell);
  }

  private isChange(entry: Values): boolean {
    return Object.entries(entry).some(([field, value]) => !isSame(value, read(this.stored, field)));
  }

  /** Something else was sent before, and may be stored: an entry that is like the last reading counts too. */
  private wasOther(entry: Values): boolean {
    return Object.entries(entry).some(([field, value]) => this.known[field]?.some((other) => !isSame(other, value)));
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
