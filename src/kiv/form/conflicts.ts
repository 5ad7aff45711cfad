import type { KivFormElement } from './definition';
import { textOf } from './elements';
import type { KivFormGroup } from './form-group';

/** A row that was entered otherwise than somebody else has stored it meanwhile. */
export interface KivConflict {
  title: string;
  stored: string;
  entered: string;
  /** Keeps what was entered, or gives it up for what is stored. */
  decide: (isMine: boolean) => void;
}

export const fieldsOf = ({ field, fields = [] }: KivFormElement): string[] =>
  field ? [field, ...fields] : [...fields];

/** What has to be decided before a form may be sent. Fields without a row follow from the others. */
export function conflictsOf(form: KivFormGroup, rows: readonly KivFormElement[]): KivConflict[] {
  const fields = form.conflicts();
  return rows
    .filter((row) => fieldsOf(row).some((field) => fields.includes(field)))
    .map((row) => {
      const own = fieldsOf(row);
      // Of a region its names are read, not its codes.
      const told = own.length > 1 ? own.filter((field) => !field.endsWith('Code')) : own;
      const textIn = (values: Readonly<Record<string, unknown>>): string =>
        told
          .map((field) => textOf(row, values[field]))
          .filter(Boolean)
          .join(' ');
      return {
        title: row.title,
        stored: textIn(form.stored),
        entered: textIn(form.current()),
        decide: (isMine) => (isMine ? form.keep(own) : form.restore(own)),
      };
    });
}
