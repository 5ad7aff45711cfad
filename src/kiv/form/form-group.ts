import { signal } from '@angular/core';
import { Subject } from 'rxjs';
import { KivTotals, type FormState } from './totals';
import { isAlike, isSame, ofAll, omit, pick, put, read, without, type Values } from './values';

/** What was sent, what of it was chosen, and what of that nobody has entered anew. */
interface Sent {
  values: Values;
  fields: readonly string[];
  chosen: readonly string[];
}

export interface KivRenewal {
  /** Values that were put together elsewhere. */
  joined?: Values;
  /** Those of them that somebody else has decided on: where they differ, the next save asks. */
  disputed?: readonly string[];
  /** How much more it looks like what was sent without an answer than like the one that was read before. */
  likeSent?: number;
}

/**
 * The values of one form by the names of its fields; "bill.filter" is a field of the record "bill".
 *
 * Two people may work on the record. Who has changed a field is told by three states of it:
 *
 *   known to the user | on the screen | stored by now | what the form holds then
 *   a                 | a             | b             | b: somebody else has changed it
 *   a                 | b             | a             | b: the user has
 *   a                 | b             | b             | b: both have, alike
 *   a                 | b             | c             | b, and the next save asks which one counts
 *   a                 | a, typed      | b             | a, and the next save asks, too
 *
 * Fields that are one decision go through this together (`addDecisions`). A total goes with its parts, and is made anew
 * where these come from both (`totals`).
 */
export class KivFormGroup {
  private readonly values = signal<Values>({});
  private readonly lastRead = signal<Values>({});
  /** The stored record as the user knows it: older than the last reading in fields that both have changed. */
  private known: Values = {};
  /** Fields whose present value the user has chosen, the latest last. */
  private chosen: readonly string[] = [];
  /** What the server may have stored without a word. */
  private sent?: Sent;
  /** Entries that nobody can make at present, and what the user knew to be stored there. */
  private aside: FormState = { values: {}, known: {} };
  readonly totals = new KivTotals(this);
  private readonly decisions: ((known: Values) => readonly (readonly string[])[])[] = [];
  /** Tells of changes at once; true when the stored record was taken over, and nobody has changed anything. */
  readonly changes = new Subject<boolean>();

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
    this.known = { ...record };
    this.lastRead.set(this.known);
    this.values.set(this.known);
    this.chosen = [];
    this.sent = undefined;
    this.aside = { values: {}, known: {} };
  }

  /**
   * Sets of fields that are one decision each, at present: what is kept of them is never half of each person's. They may
   * depend on what the user knows to be stored.
   */
  addDecisions(decisions: (known: Values) => readonly (readonly string[])[]): void {
    this.decisions.push(decisions);
  }

  /** Takes over what the user entered; of values that are back after a slip only some were. */
  enter(values: Values, entered = Object.keys(values)): void {
    const fields = Object.keys(values);
    this.chosen = [...without(this.chosen, fields), ...entered];
    if (this.sent) this.sent = { ...this.sent, chosen: without(this.sent.chosen, fields) };
    this.write(values);
  }

  /** Takes over what follows from that. A field that it empties was emptied by it, even if it stood empty. */
  patch(values: Values): void {
    const fields = Object.keys(values).filter((field) => !values[field] || !isSame(values[field], this.get(field)));
    this.chosen = without(this.chosen, fields);
    this.write(values);
  }

  /** What is stored in these fields takes the place of what stands there, as if the user had entered it. */
  restore(fields: readonly string[]): void {
    this.learn(fields);
    this.chosen = without(this.chosen, fields);
    this.write(ofAll(fields, this.stored));
  }

  /** From now on the server may hold what stands in the form, until it says that it doesn't. */
  markSent(isSent: boolean): void {
    this.sent = isSent ? { values: this.values(), fields: this.chosen, chosen: this.chosen } : undefined;
  }

  /**
   * Takes over the whole record as it is stored by now: a field that is missing in it has been emptied. What the user has
   * changed stays as the screen shows it.
   */
  renew(
    record: object,
    { joined = {}, disputed = [], likeSent = this.likeSent(record as Values) }: KivRenewal = {},
  ): void {
    const newer = { ...record } as Values;
    // Whoever has entered what was stored agrees with it.
    this.learn(this.chosen.filter((field) => isSame(this.get(field), this.stored[field])));
    if (this.sent) this.hearOfSent(this.sent, newer, likeSent);
    const before = { values: this.values(), known: this.known };
    this.lastRead.set(newer);
    const changed = Object.keys({ ...newer, ...before.values }).filter((field) => this.isOwn(field));
    const own = without(this.whole(changed), Object.keys(joined));
    const values = { ...newer, ...ofAll(own, before.values), ...joined };
    const asked = [...disputed, ...own].filter((field) => !isSame(values[field], newer[field]));
    this.known = { ...newer, ...ofAll(asked, before.known) };
    this.accept(values, before, this.chosen);
  }

  /** After a save without an answer the first reading tells whether it has arrived. */
  private hearOfSent({ values, fields }: Sent, newer: Values, likeSent: number): void {
    const arrived = this.arrived(newer, likeSent);
    this.sent = undefined;
    if (likeSent < 0) return;
    if (likeSent > 0) {
      this.known = values;
      this.chosen = without(this.chosen, arrived);
    }
    // What looks like neither may be somebody else's, before or after the save.
    const unsure = fields.filter(
      (field) => !isAlike(values[field], this.stored[field]) && !(likeSent > 0 && isAlike(values[field], newer[field])),
    );
    this.known = { ...this.known, ...Object.fromEntries(unsure.map((field) => [field, UNSURE])) };
  }

  /** The fields that were sent without an answer, are stored like that, and that nobody has entered anew. */
  arrived(record: Values, likeSent: number): string[] {
    const { sent } = this;
    return sent && likeSent > 0 ? sent.chosen.filter((field) => isAlike(sent.values[field], record[field])) : [];
  }

  /** How much more a record looks like what was sent without an answer than like the one that was read before. */
  likeSent(record: Values): number {
    const { stored } = this;
    const { values, fields } = this.sent ?? { values: stored, fields: [] };
    const changed = fields.filter((field) => !isAlike(values[field], stored[field]));
    const agreeing = (other: Values): number => changed.filter((field) => isAlike(record[field], other[field])).length;
    return agreeing(values) - agreeing(stored);
  }

  /** The fields that both have changed, each in another way. */
  conflicts(): string[] {
    return this.asked().filter((field) => !isAlike(this.get(field), this.stored[field]));
  }
  /** A total that is only what its parts come to, on both sides, is decided with these. */
  private asked(): string[] {
    const disputed = this.disputed();
    const totals = without(this.totals.madeOf(disputed), this.chosen);
    return this.whole(disputed.filter((field) => !totals.includes(field) || !this.totals.isSummedUp(field)));
  }

  /**
   * The user knows by now what both have stored and entered, and keeps the one or the other. `decideMore` does the same
   * beside these values, and may change some of them.
   */
  decide(isMine: boolean, decideMore = (): void => undefined): void {
    const [asked, fields] = [this.asked(), this.whole(this.disputed())];
    if (!isMine) this.changes.next(true); // nothing that was decided before comes back with what is taken
    decideMore();
    if (isMine) return this.learn(fields);
    const before = { values: this.values(), known: this.known };
    this.restore(fields);
    this.chosen = without(this.chosen, this.totals.madeOfTotals(fields));
    // What followed from that may have made some of them anew. What the question showed is what is taken.
    this.accept({ ...this.values(), ...ofAll(fields, this.stored) }, before, [...this.chosen, ...asked]);
  }

  /** Nobody can change these fields at present: what is stored there is back, and what was entered waits. */
  setAside(fields: readonly string[]): void {
    this.aside = {
      values: { ...this.aside.values, ...ofAll(fields, this.values()) },
      known: { ...this.aside.known, ...ofAll(fields, this.known) },
    };
    this.restore(fields);
  }
  /** The fields whose entries wait. */
  waiting(): readonly string[] {
    return Object.keys(this.aside.values);
  }
  /** What was entered in these fields is back. */
  bringBack(fields: readonly string[]): void {
    const { values, known } = this.aside;
    this.aside = { values: omit(values, fields), known: omit(known, fields) };
    this.known = { ...this.known, ...pick(known, fields) };
    this.enter(pick(values, fields));
    this.enter(pick(values, fields)); // one may have made another begin anew
  }

  /** The fields that the user has entered and that nothing has replaced since, the latest last. */
  entered(): readonly string[] {
    return this.chosen;
  }

  /** Those of them that are stored otherwise. */
  changed(): readonly string[] {
    return this.chosen.filter((field) => !isSame(this.get(field), read(this.stored, field)));
  }

  /** The user has entered something that would be lost. */
  get hasChanges(): boolean {
    return this.waiting().length > 0 || this.changed().length > 0;
  }

  /** The user knows by now what is stored there. */
  private learn(fields: readonly string[]): void {
    this.known = { ...this.known, ...ofAll(fields, this.stored) };
  }

  private isOwn(field: string): boolean {
    return this.chosen.includes(field) || !isSame(this.get(field), this.known[field]);
  }

  private disputed(): string[] {
    const { stored, known } = this;
    return Object.keys({ ...stored, ...this.values() }).filter(
      (field) => !isAlike(stored[field], known[field]) && !isAlike(this.get(field), stored[field]),
    );
  }

  /** With all that is decided together with these fields. */
  private whole(fields: readonly string[]): string[] {
    const sets = this.decisions.flatMap((decisions) => decisions(this.known));
    const touched = sets.filter((set) => set.some((field) => fields.includes(field)));
    return [...new Set([...fields, ...touched.flat()])];
  }

  /** Takes over values that were put together, with their totals. */
  private accept(values: Values, before: FormState, fixed: readonly string[]): void {
    const joined = this.totals.addUp({ values, known: this.known }, before, fixed);
    this.known = joined.known;
    this.values.set(joined.values);
    this.changes.next(true);
  }

  private write(values: Values): void {
    this.values.update((current) =>
      Object.entries(values).reduce((all, [field, value]) => put(all, field, value), current),
    );
    this.changes.next(false);
  }
}

/** What the user knows to be stored after a save without an answer, when nothing tells whether it has arrived. */
const UNSURE = {};
