import { computed, DestroyRef, inject, Injectable, isDevMode, signal, type Type } from '@angular/core';
import type { KivFormDefinition, KivFormElement } from './definition';
import { conflictsOf, type KivConflict } from './conflicts';
import { undeclaredFields } from './declared-fields';
import { fieldsOf, rowsOf } from './elements';
import { FieldWatch } from './field-watch';
import { beginIn, KivFollowing } from './following';
import { KivFormGroup, type KivRenewal } from './form-group';
import type { KivTotal } from './totals';
import { KivDynamicFormUtility } from './layout/dynamic-form-utility';
import { applyMarks, mergeMarks, type Marks } from './marks';
import { isSame } from './values';

/** Changes that follow from each other, such as a weight, its fees and their sum, need a few rounds. */
const MAX_ROUNDS = 20;

const isOpen = (row: KivFormElement): boolean => !row.readonly && !row.disabled;

type FieldOf<T> = keyof T & string;
/** Null empties a field. */
type Values<T> = { [K in keyof T]?: T[K] | null };

/** One form: its values, its rows and what a screen does with them. Every screen has its own. */
@Injectable()
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- for screens that name no record
export class KivDynamicForm<T extends object = any> {
  private readonly kivDynamicFormUtility = inject(KivDynamicFormUtility);
  private readonly watches: FieldWatch[] = [];
  private readonly sources = signal<readonly (() => Marks)[]>([]);

  readonly form = new KivFormGroup();
  /** What the layout shows, for the screen to add to. */
  readonly items = signal<KivFormElement[]>([]);
  /** They are made anew with every change of a value: rows are drawn again only when theirs differ. */
  private readonly marks = computed(() => mergeMarks(this.sources().map((marks) => marks())), {
    equal: (a, b) => JSON.stringify(a) === JSON.stringify(b),
  });
  /** The sections and rows as they are drawn. */
  readonly elements = computed(() => {
    if (isDevMode()) {
      this.checkMarks();
      this.checkFields();
    }
    return applyMarks(this.items(), this.marks());
  });
  /** The screen's own rows, also those that a layout hides. */
  private defined: readonly KivFormElement[] = [];
  private record?: T;
  private sentAs?: Type<object>;

  constructor() {
    this.form.addDecisions(() => this.allRows().map((row) => fieldsOf({ ...row, parts: [] })));
    inject(DestroyRef).onDestroy(() => this.form.changes.complete());
  }

  /**
   * Starts with a record, which may still be on its way, and with the rows in the order that the tenant or the user chose.
   * `sentAs` is the record that the server takes, where it is another one.
   */
  async init(definition: KivFormDefinition, record: T | Promise<T>, sentAs?: Type<object>): Promise<T> {
    this.sentAs = sentAs;
    const [loaded, items] = await Promise.all([record, this.kivDynamicFormUtility.resolve(definition)]);
    this.defined = definition.settings;
    this.start(loaded, items);
    return loaded;
  }

  /** The same with a record and rows that are there already. */
  start(record: T, items: KivFormElement[]): void {
    this.record = record;
    this.form.load(record);
    this.items.set(items);
  }

  /** Every value, for templates and marks. */
  get values(): Readonly<Partial<T>> {
    return this.form.current() as Partial<T>;
  }

  /** What the server holds: the check and the approvals are about this, not about what is being entered. */
  get stored(): Readonly<Partial<T>> {
    return this.form.stored as Partial<T>;
  }

  /** What is sent: every value whose field isn't disabled. */
  get value(): Partial<T> {
    const value = { ...this.form.current() };
    for (const { field, disabled } of rowsOf(this.elements())) if (field && disabled) delete value[field];
    return value as Partial<T>;
  }

  patchValue(values: Values<T>): void {
    this.form.patch(values);
  }

  /**
   * Changes rows and sections by their titles. The marks are derived: they are read again whenever a signal or a value
   * in them changes.
   */
  mark(marks: () => Marks): void {
    this.sources.update((sources) => [...sources, marks]);
  }

  private checkMarks(): void {
    const idsOf = (elements: readonly KivFormElement[], section = ''): string[] =>
      elements.flatMap(({ title, content = [] }) => [section + title, ...idsOf(content, title + '-')]);
    const known = new Set(idsOf([...this.defined, ...this.items()]));
    const unknown = Object.keys(this.marks()).filter((id) => !known.has(id));
    if (this.defined.length && unknown.length) throw new Error(`No section or row is called ${unknown.join(', ')}.`);
  }

  /** What is entered into a field that one of the records doesn't declare looks stored, and is lost. */
  private checkFields(): void {
    for (const type of [this.record?.constructor ?? Object, this.sentAs ?? Object] as Type<object>[]) {
      const unknown = [this.defined, this.items()].flatMap((rows) => undeclaredFields(new type(), rows));
      if (unknown.length)
        throw new Error(`${type.name} doesn't declare the field ${[...new Set(unknown)].join(', ')}.`);
    }
  }

  /** Calls back once a field has rested for `delay` ms, with values that differ from the last one told. */
  valueChanges<K extends FieldOf<T>>(fields: K | K[], callback: (value: T[K]) => unknown, delay = 500): void {
    for (const field of [fields].flat())
      this.watches.push(new FieldWatch(this.form, field, callback as (value: unknown) => unknown, delay));
  }

  /**
   * Keeps fields with those that they belong to, such as a total with its parts: after a change, and when two people's
   * work is put together.
   */
  total(parts: FieldOf<T>[], make: (...states: Readonly<Partial<T>>[]) => Values<T>): void {
    const total = { parts, make } as KivTotal;
    this.form.totals.add(total);
    this.follow(total);
  }

  /** Values that begin anew when a field changes. Each that was entered or stored is back with what that was. */
  restart<K extends FieldOf<T>>(field: K, begin: (value: T[K]) => Values<T>): void {
    let begun: Record<string, unknown> = begin(this.values[field] as T[K]);
    this.valueChanges(field, (value) => void (begun = begin(value)), 0);
    const fields = Object.keys(begun);
    this.form.addDecisions(() => (isSame(this.form.get(field), this.form.stored[field]) ? [] : [[field, ...fields]]));
    const write = beginIn(this.form, () => begun);
    for (const one of fields) this.follow({ parts: [field], make: () => ({ [one]: begun[one] }) }, write);
  }

  /** Lets fields follow others after a change. `write` takes over what these make. */
  follow(total: KivTotal, write?: (made: object) => void): void {
    const following = new KivFollowing(this.form, total, write);
    this.valueChanges(total.parts as FieldOf<T>[], () => following.follow(), 0);
  }

  /**
   * Takes over the record as it is stored by now, beneath what was entered. `isLocked` tells that nobody can change it any
   * more. What was entered in rows that are locked by now waits until they can be changed again. Gives the rows whose
   * entries are gone from the screen, and those whose are back.
   */
  renew(record: T, isLocked = false, renewal?: KivRenewal): { lost: KivFormElement[]; back: KivFormElement[] } {
    const { form } = this;
    const openFields = (): string[] => rowsOf(this.elements()).filter(isOpen).flatMap(fieldsOf);
    const before = openFields();
    form.renew(record, renewal);
    const current = isLocked ? [] : openFields();
    const back = form.waiting().filter((field) => current.includes(field));
    if (back.length) form.bringBack(back);
    const isGone = (field: string): boolean => isLocked || (before.includes(field) && !current.includes(field));
    const locked = form.changed().filter(isGone);
    const lost = locked.length ? this.lost(() => form.setAside(locked), isLocked ? [] : locked) : [];
    return { lost, back: this.rowsWith(back) };
  }

  /** What the user has to decide before a save, also in rows that a layout hides. */
  conflicts(): KivConflict[] {
    return conflictsOf(this.form, this.allRows());
  }
  /** Keeps what was entered, or takes what is stored. Gives the rows whose other entries go with that. */
  decide(isMine: boolean, decideMore?: () => void): KivFormElement[] {
    const { form } = this;
    const disputed = form.conflicts();
    const named = [...disputed, ...form.totals.madeOfTotals(disputed)];
    const lost = this.lost(() => form.decide(isMine, decideMore));
    return lost.filter((row) => !fieldsOf(row).some((field) => named.includes(field)));
  }

  private allRows(): KivFormElement[] {
    const rows = rowsOf(this.elements());
    const isHidden = ({ field }: KivFormElement): boolean => rows.every((row) => row.field !== field);
    return [...rows, ...rowsOf(this.defined).filter(isHidden)];
  }

  /** The rows whose entries go with a change: those of these fields, and others in which something stood. */
  private lost(change: () => void, fields: readonly string[] = []): KivFormElement[] {
    const { form } = this;
    const entered = form.changed().filter((field) => fields.includes(field) || form.get(field));
    const before = form.current();
    change();
    return this.rowsWith(entered.filter((field) => !isSame(form.get(field), before[field])));
  }

  private rowsWith(fields: readonly string[]): KivFormElement[] {
    return this.allRows().filter((row) => fieldsOf(row).some((field) => fields.includes(field)));
  }

  /**
   * Every save awaits this first. It tells the callbacks of `valueChanges` what still waits for its pause, until nothing
   * more follows: what was typed in the last moment counts.
   */
  async settle(): Promise<void> {
    for (let round = 0; round < MAX_ROUNDS; round++) {
      const busy = this.watches.filter((watch) => watch.isBusy);
      if (!busy.length) return;
      for (const watch of busy) await watch.settle();
    }
  }

  /** The rows on the screen, also those of folded sections. */
  private shownRows(): readonly KivFormElement[] {
    const isShown = ({ invisible }: KivFormElement): boolean => !invisible;
    return rowsOf(this.elements().filter(isShown)).filter(isShown);
  }
  isShown(title: string): boolean {
    return this.shownRows().some((row) => row.title === title);
  }

  /** The first required row without a value, if there is one. Nobody is asked for what isn't shown or can't be edited. */
  missing(): KivFormElement | undefined {
    const isEmpty = ({ field, type }: KivFormElement): boolean => {
      const entry = this.form.get(field!);
      return !entry || (type === 'select' && Number(entry) === 0);
    };
    return this.shownRows().find((row) => row.required && row.field && isOpen(row) && isEmpty(row));
  }
}
