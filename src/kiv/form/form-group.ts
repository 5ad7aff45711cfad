import { signal } from '@angular/core';
import { Subject } from 'rxjs';
import { isDate } from '@platform/date';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- fields of any record
type Values = Readonly<Record<string, any>>;

export interface Renewal {
  /** Everything is entered anew: what it depends on has changed elsewhere too. */
  isAnew?: boolean;
  /** Can patch the record before that. */
  adapt?: () => void;
  /** Entries into these fields wait aside. */
  locked?: readonly string[];
}

/** The values of one form by the names of its fields; "bill.filter" is a field of the record "bill". */
export class KivFormGroup {
  private readonly values = signal<Values>({});
  private readonly lastRead = signal<Values>({});
  /** Tells of changes at once; true when the stored record was taken over, and nobody has changed anything. */
  readonly changes = new Subject<boolean>();
  /** What the user has entered, in that order. The fields of one entry belong together, such as those of a region. */
  private entries: readonly Values[] = [];
  /** Entries that nobody can make at present. They come back as soon as that is possible again. */
  private aside: readonly Values[] = [];
  /** By field: the stored values that the user knew when entering, and what was sent since then. */
  private known: Readonly<Record<string, readonly unknown[]>> = {};

  /** All values. Templates and marks that read them follow their changes. */
  readonly current = this.values.asReadonly();

  get(field: string): Values[string] {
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
    this.patch(values);
  }

  /** Takes over what follows from the entries. */
  patch(values: Values): void {
    this.values.update((current) =>
      Object.entries(values).reduce((all, [field, value]) => put(all, field, value), current),
    );
    this.changes.next(false);
  }

  /** What is stored in these fields takes the place of what the user has entered. */
  restore(fields: readonly string[]): void {
    this.entries = this.entries.map((entry) => omit(entry, fields));
    this.patch(Object.fromEntries(fields.map((field) => [field, this.stored[field]])));
  }

  /**
   * Takes over the whole record as it is stored by now: a field that is missing in it has been emptied. What the user has
   * changed stays. Where somebody else has changed it too, all entries are entered anew, in their order, so that what
   * follows from them follows from the newer record. Tells whether it came to that.
   */
  renew(record: object, { isAnew = false, adapt, locked = [] }: Renewal = {}): boolean {
    const entered = [...this.aside, ...this.entries].filter((entry) => this.isChange(entry) || this.wasOther(entry));
    const [current, newer] = [this.values(), record as Values];
    const own = this.own(entered);
    const isDisputed = own.some((field) => this.isNews(field, newer[field]));
    const fields = entered.flatMap((entry) => Object.keys(entry));
    this.known = Object.fromEntries(fields.map((field) => [field, this.knownOf(field)]));
    this.lastRead.set({ ...record });
    if (!isAnew && !isDisputed && !this.aside.length) {
      this.entries = entered;
      this.values.set({ ...record, ...pick(current, own) });
      this.changes.next(true);
      return false;
    }
    this.aside = entered.map((entry) => pick(entry, locked)).filter((entry) => Object.keys(entry).length);
    this.entries = [];
    this.values.set(this.stored);
    this.changes.next(true);
    adapt?.();
    for (const entry of entered) this.enter(omit(entry, locked));
    return true;
  }

  /** From now on the server may hold what the user has changed. */
  markSent(): void {
    this.know(this.own(this.entries), this.values());
  }

  /** The fields that were entered otherwise than somebody else has stored them meanwhile. */
  conflicts(): string[] {
    const isOther = (field: string): boolean =>
      !isSame(this.get(field), this.stored[field]) && this.isNews(field, this.stored[field]);
    return this.entries.flatMap((entry) => Object.keys(entry).filter(isOther));
  }

  /** The user knows what is stored in these fields by now, and keeps the entries. */
  keep(fields: readonly string[]): void {
    this.know(fields, this.stored);
  }

  /** What the user has entered otherwise than it is stored, in that order. */
  entered(): readonly Values[] {
    return this.entries.filter((entry) => this.isChange(entry));
  }
  /** Their fields. */
  enteredFields(): string[] {
    return this.entered().flatMap((entry) => Object.keys(entry));
  }

  /** The user has entered something that would be lost. */
  get hasChanges(): boolean {
    const present = this.entries.map((entry) => pick(this.values(), Object.keys(entry)));
    return [...present, ...this.aside].some((entry) => this.isChange(entry));
  }

  /** The fields of these entries, and those that differ because of them. */
  private own(entries: readonly Values[]): string[] {
    const changed = changesOf(this.values(), this.stored);
    return [...new Set([changed, ...entries].flatMap((entry) => Object.keys(entry)))];
  }

  private know(fields: readonly string[], values: Values): void {
    const known = fields.map((field) => [field, [...this.knownOf(field), read(values, field)]]);
    this.known = { ...this.known, ...Object.fromEntries(known) };
  }
  private knownOf(field: string): readonly unknown[] {
    return this.known[field] ?? [this.stored[field]];
  }
  private isNews(field: string, value: unknown): boolean {
    return !this.knownOf(field).some((known) => isSame(known, value));
  }

  private isChange(entry: Values): boolean {
    return Object.entries(entry).some(([field, value]) => !isSame(value, read(this.stored, field)));
  }

  /** Something else was sent before, and may be stored: an entry that is like the last reading counts too. */
  private wasOther(entry: Values): boolean {
    return Object.entries(entry).some(([field, value]) => this.known[field]?.some((other) => !isSame(other, value)));
  }
}

const pick = (values: Values, fields: readonly string[]): Values =>
  Object.fromEntries(Object.entries(values).filter(([field]) => fields.includes(field)));
const omit = (values: Values, fields: readonly string[]): Values =>
  Object.fromEntries(Object.entries(values).filter(([field]) => !fields.includes(field)));

/** The value at a dotted path. */
export function read(values: Values | undefined, path: string): unknown {
  return path.split('.').reduce<Values | undefined>((record, field) => record?.[field], values);
}

/** Records inside are replaced, not changed: whoever holds one keeps it as it was. */
function put(values: Values, path: string, value: unknown): Values {
  const [field, ...rest] = path.split('.');
  const copy = Object.assign(Object.create(Object.getPrototypeOf(values)), values);
  copy[field] = rest.length ? put(values[field] ?? {}, rest.join('.'), value) : value;
  return copy;
}

/** What differs from older values. */
export function changesOf(values: Values, older: Values): Values {
  return Object.fromEntries(Object.entries(values).filter(([field, value]) => !isSame(value, older[field])));
}

/** A number and its text are one value, and so are an absent, an empty and an unticked one. */
export function isSame(a: unknown, b: unknown): boolean {
  if (isDate(a) && isDate(b)) return a.valueOf() === b.valueOf();
  const isPlain = (value: unknown): boolean => typeof value !== 'object' || value === null;
  const textOf = (value: unknown): string => (value === false ? '' : String(value ?? ''));
  return isPlain(a) && isPlain(b) ? textOf(a) === textOf(b) : a === b;
}
