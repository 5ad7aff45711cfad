import type { KivFormGroup } from './form-group';
import type { KivTotal } from './totals';
import { definedIn, isSame, ofAll, without, type Values } from './values';

/** Writes values that begin anew. Emptied by the user: what somebody else stores there isn't emptied unasked. */
export const beginIn =
  (form: KivFormGroup) =>
  (made: Values): void =>
    Object.values(made).some(Boolean) ? form.patch(made) : form.enter(made);

/** A form's values, and the fields that had been entered. */
interface State {
  values: Values;
  entered: readonly string[];
}

/**
 * Lets fields follow others, such as a total its parts or an invoice the choice whether there is one. What somebody has
 * decided stands as long as what he has decided it for, and is back with it: a slip in a part leaves no trace.
 */
export class KivFollowing {
  /** How the form stood beside other values of the parts since the record was read. */
  private known: readonly (State & { parts: Values })[] = [];
  /** The form when the parts last changed, with all that has followed from that. */
  private last: Values;
  /** The record as it was read. */
  private stored: Values;
  private now: State;
  /** The form before its latest change. */
  private before: State;

  constructor(
    private readonly form: KivFormGroup,
    private readonly total: KivTotal,
    private readonly write = (made: Values): void => form.patch(made),
  ) {
    this.now = this.before = this.state;
    this.stored = form.stored;
    this.last = form.current();
    form.changes.subscribe((isAccepted) => {
      [this.before, this.now] = [this.now, this.state];
      if (isAccepted && !this.isAsRead()) this.begin();
      this.stored = this.form.stored;
    });
  }

  private get state(): State {
    return { values: this.form.current(), entered: this.form.entered() };
  }
  private begin(): void {
    this.known = [];
    // Where a part had changed and nothing has followed yet, that is still to come.
    if (this.isPresent(this.last, this.before.values)) this.rest();
  }
  /** The record was read again, and nobody has stored anything of this otherwise. */
  private isAsRead(): boolean {
    const { parts, make } = this.total;
    const { stored } = this.form;
    if (stored === this.stored) return false; // the user has taken it
    const fields = [...parts, ...Object.keys(make(this.form.current(), stored, this.last))];
    return this.isPresent(this.last) && fields.every((field) => isSame(stored[field], this.stored[field]));
  }
  private isPresent(parts: Values, values = this.form.current()): boolean {
    return this.total.parts.every((part) => isSame(parts[part], values[part]));
  }

  /** A part has changed: the other fields get what stood beside these parts before, or what these make. */
  follow(): void {
    const { before, form, last } = this;
    if (this.isPresent(last)) return;
    const known = this.known.find(({ parts }) => this.isPresent(parts));
    const left = { ...before, parts: ofAll(this.total.parts, last) };
    this.known = [left, ...this.known.filter((one) => one !== known)];
    this.last = form.current();

    const made = this.total.make(form.current(), form.stored, last);
    const fields = without(Object.keys(made), this.total.parts);
    const isOther = (field: string, values: Values): boolean => !isSame(form.get(field), values[field]);
    // Whoever has changed them together with a part has decided on both.
    if (!this.isPresent(before.values) && fields.some((field) => isOther(field, before.values))) return;
    // What isn't made of the parts is left to the user: there the latest entry counts.
    const own = fields.filter((field) => made[field] === undefined && form.entered().includes(field));
    if (known && !own.some((field) => isOther(field, last))) {
      const entered = fields.filter((field) => known.entered.includes(field));
      form.enter(ofAll(fields, known.values), entered);
    } else if (!known && !own.length && this.isPresent(form.stored)) form.restore(fields);
    else this.write(definedIn(made));
    this.rest();
  }

  /** What the fields hold by now was decided for the present parts. */
  rest(): void {
    this.last = this.form.current();
  }
}
