import type { KivFormElement } from './definition';
import { textOf, type DrawnElement } from './drawn-element';
import type { KivFormGroup } from './form-group';

/** A row that was entered otherwise than somebody else has stored it meanwhile. */
export interface KivConflict {
  title: string;
  stored: string;
  entered: string;
  /** Keeps what was entered, or gives it up for what is stored. */
  decide: (isMine: boolean) => void;
}

export const fieldsOf = ({ field, fields = [] }: Pick<KivFormElement, 'field' | 'fields'>): string[] =>
  field ? [field, ...fields] : [...fields];

/** What has to be decided before a form may be sent. Fields without a row follow from the others. */
export function conflictsOf(form: KivFormGroup, rows: readonly DrawnElement[]): KivConflict[] {
  const fields = form.conflicts();
  return rows
    .map((row) => ({ row, own: fieldsOf(row) }))
    .filter(({ own }) => own.some((field) => fields.includes(field)))
    .map(({ row, own }) => {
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
