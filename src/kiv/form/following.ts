import type { KivFormGroup } from './form-group';
import type { KivTotal } from './totals';
import { definedIn, isSame, ofAll, without, type Values } from './values';

/** Writes values that begin anew. Emptied by the user: what somebody else stores there isn't emptied unasked. */
export const beginIn =
  (form: KivFormGroup, all = (made: Values): Values => made) =>
  (made: Values): void =>
    Object.values(all(made)).some(Boolean) ? form.patch(made) : form.enter(made);

/** How a form stands, and which of its fields were entered. */
interface State {
  values: Values;
  entered: readonly string[];
  /** All that stands there was decided for these parts. */
  isDecided?: boolean;
}

/**
 * Lets fields follow others, such as a total its parts or an invoice the choice whether there is one. What somebody has
 * entered or stored beside some values of the parts is back with these. All else is made anew.
 */
export class KivFollowing {
  /** How the form last stood beside other values of the parts since the record was read. */
  private known: readonly State[] = [];
  /** The form when the parts last changed, with all that has followed from that. */
  private last: Values;
  /** How it last stood beside these parts. */
  private now: State;
  /** A part has changed since then. */
  private isWaiting = false;
  /** The record as it was read. */
  private stored: Values;

  constructor(
    private readonly form: KivFormGroup,
    private readonly total: KivTotal,
    private readonly write = (made: Values): void => form.patch(made),
  ) {
    this.stored = form.stored;
    this.last = form.current();
    this.now = this.state;
    form.changes.subscribe((isAccepted) => {
      if (isAccepted && !this.isAsRead()) this.begin();
      this.isWaiting = !this.isPresent(this.last);
      if (!this.isWaiting) this.now = { ...this.now, ...this.state };
      this.stored = form.stored;
    });
  }

  private get state(): State {
    return { values: this.form.current(), entered: this.form.entered() };
  }
  private begin(): void {
    this.known = [];
    // What is still to follow from a part follows from its change, not from the news.
    const old = this.isWaiting ? ofAll(this.total.parts, this.last) : {};
    this.last = { ...this.form.current(), ...old };
    this.now = { ...this.state, values: this.last };
  }
  /** The record was read again, and nobody has stored anything of this otherwise. */
  private isAsRead(): boolean {
    const { parts, make } = this.total;
    const { stored } = this.form;
    if (stored === this.stored) return false; // the user has taken it
    const states = [this.last, ...this.known.map(({ values }) => values)];
    const fields = [...parts, ...states.flatMap((values) => Object.keys(make(values, stored, values)))];
    return this.isPresent(this.last) && fields.every((field) => isSame(stored[field], this.stored[field]));
  }
  private isPresent(values: Values): boolean {
    return this.total.parts.every((part) => isSame(values[part], this.form.get(part)));
  }

  /** A part has changed: the other fields get what was decided beside these parts before, or what these make. */
  follow(): void {
    const { form, last, now } = this;
    const { stored } = form;
    if (this.isPresent(last)) return;
    const known = this.known.find(({ values }) => this.isPresent(values));
    this.known = [now, ...this.known];
    this.last = form.current();

    const made = this.total.make(form.current(), stored, last);
    const fields = without(Object.keys(made), this.total.parts);
    const isOther = (field: string, values: Values): boolean => !isSame(form.get(field), values[field]);
    // Whoever has changed them together with a part has decided on both.
    if (!fields.some((field) => isOther(field, now.values))) {
      const back: State = known ?? { values: stored, entered: [] };
      const entered = fields.filter((field) => back.entered.some((one) => one.split('.')[0] === field));
      const isStored = this.isPresent(stored) && fields.every((field) => isSame(back.values[field], stored[field]));
      // What isn't made of the parts is left to the user: there the latest entry counts, and nothing is no entry.
      const left = fields.filter((field) => made[field] === undefined);
      const latest = left.filter((field) => form.entered().includes(field));
      const isLatest = known ? latest.some((field) => isOther(field, last)) : latest.length > 0;
      const isNothing = known && left.length > 0 && !fields.some((field) => known.values[field]);

      if (isLatest || isNothing || !(isStored || entered.length || back.isDecided)) this.write(definedIn(made));
      else if (isStored) form.restore(fields);
      else form.enter(ofAll(fields, back.values), entered);
    }
    this.last = form.current();
    this.now = this.state;
  }

  /** What the fields hold by now was decided for the present parts. */
  rest(): void {
    this.last = this.form.current();
    this.now = { ...this.state, isDecided: true };
  }
}
