import { definedIn, isAlike, isSame, ofAll, omit, type Values } from './values';

/** What belongs to other fields and is right only with them, such as a total with its parts. */
export interface KivTotal {
  parts: readonly string[];
  /**
   * What the parts make of the fields that belong to them now. One that belongs to them and isn't made of them is
   * undefined, and stays as it is. `stored` is the record as it is stored, `shown` what one person has seen of his own.
   * Both are empty where only the parts themselves count.
   */
  make: (values: Values, stored: Values, shown: Values) => Values;
}

/** A form's values, and what the user knows to be stored there. */
export interface FormState {
  values: Values;
  known: Values;
}

/** The totals of one form. One that others are made of stands before these. */
export class KivTotals {
  private readonly all: KivTotal[] = [];

  constructor(private readonly form: { current: () => Values; readonly stored: Values }) {}

  add(total: KivTotal): void {
    this.all.push(total);
  }

  /** The fields that belong to these. */
  madeOf(fields: readonly string[]): string[] {
    return this.all.filter(({ parts }) => parts.some((part) => fields.includes(part))).flatMap(this.fieldsOf);
  }
  /** Those that belong to a total among these fields, such as the one charge that takes it. */
  madeOfTotals(fields: readonly string[]): string[] {
    const totals = this.all.flatMap(this.fieldsOf);
    return this.madeOf(fields.filter((field) => totals.includes(field)));
  }
  private readonly fieldsOf = ({ make }: KivTotal): string[] => {
    const values = this.form.current();
    return Object.keys(make(values, this.form.stored, values));
  };

  /** What is stored there is what its parts come to. Another total was agreed on, and doesn't go without a question. */
  isSummedUp(field: string): boolean {
    const { stored } = this.form;
    const total = this.all.map(({ make }) => make(stored, {}, {})).find((made) => field in made);
    return total?.[field] !== undefined && isAlike(total[field], stored[field]);
  }

  /**
   * Gives totals to their parts after these were put together: the own one to own parts, the stored one to stored parts,
   * and a new one to those of both. `before` is how it was on the screen; `fixed` fields stay as they are.
   */
  addUp({ values, known }: FormState, before: FormState, fixed: readonly string[]): FormState {
    const { stored } = this.form;
    for (const { parts, make } of this.all) {
      const isWith = (other: Values): boolean => parts.every((part) => isSame(values[part], other[part]));
      const [isMine, isStored] = [isWith(before.values), isWith(stored)];
      if (isMine && isStored) continue;
      const made = omit(make(values, stored, before.values), fixed);
      const fields = Object.keys(made);
      values = {
        ...values,
        ...(isMine ? ofAll(fields, before.values) : isStored ? ofAll(fields, stored) : definedIn(made)),
      };
      const agreed = fields.filter((field) => isSame(values[field], stored[field]) || this.isSummedUp(field));
      known = { ...known, ...ofAll(fields, before.known), ...ofAll(agreed, stored) };
    }
    return { values, known };
  }
}
