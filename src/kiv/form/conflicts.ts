import type { KivFormElement } from './definition';
import { fieldsOf, textOf } from './elements';
import type { KivFormGroup } from './form-group';
import { isSame, type Values } from './values';

/** A row that was entered otherwise than somebody else has stored it meanwhile. */
export interface KivConflict {
  /** What it is called, from the outside in: localization keys. */
  titles: string[];
  stored: string;
  entered: string;
}

/** What has to be decided before a form may be sent. Fields without a row follow from the others. */
export function conflictsOf(form: KivFormGroup, rows: readonly KivFormElement[]): KivConflict[] {
  const disputed = form.conflicts();
  const isDisputed = (row: KivFormElement): boolean => fieldsOf(row).some((field) => disputed.includes(field));
  return rows.filter(isDisputed).flatMap(({ parts = [], ...row }) => {
    const own = conflictOf(form, row);
    const ofParts = parts.filter(isDisputed).map((part) => conflictOf(form, part));
    const conflicts = isDisputed(row) ? [own, ...ofParts] : ofParts;
    return conflicts.map((one) => (one === own ? one : { ...one, titles: [row.title, ...one.titles] }));
  });
}

function conflictOf(form: KivFormGroup, row: KivFormElement): KivConflict {
  const [stored, entered] = [form.stored, form.current()];
  const fields = fieldsOf(row);
  // Of several fields those are told that differ.
  const told = fields.filter((field) => fields.length === 1 || !isSame(stored[field], entered[field]));
  const textIn = (values: Values): string => {
    const texts = told.map((field) => textOf(row, values[field]));
    return row.say?.(values) ?? texts.filter(Boolean).join(' ');
  };
  return { titles: [row.title], stored: textIn(stored), entered: textIn(entered) };
}
