import { branches } from '../sample/branches';
import type { Row } from '../services/service';
import { textOf } from './rule';

/** What any record has of the server's own. */
const ofServer =
  /^(id|row|tenantId|billId|is(Checked|Approved\d|Active|Deleted)|(check|approv|creat|delet|lastModif).*|passThrough(SS|ES))$/;

/** The fields of a record that people enter, or that follow from these. */
export const enteredFields = ({ fields }: { fields: object }, others = /^$/): ReadonlySet<string> =>
  new Set(Object.keys(fields).filter((field) => !ofServer.test(field) && !others.test(field)));

/** The texts in these fields of a record; `prefix` comes before their names. */
export function read(record: Row, known: ReadonlySet<string>, prefix = ''): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const field in record) {
    const text = known.has(field) && textOf(record[field]);
    if (text && !(text === '-1' && field.endsWith('StationId'))) texts[prefix + field] = text;
  }
  return texts;
}

/** A colleague enters a value. A station writes its place, and without one that is written by hand. */
export function enter(record: Row, field: string, value: unknown): void {
  const [, side, end] = /^(starting|end)(StationId|Place)$/.exec(field) ?? [];
  if (end === 'Place' && record[side + 'StationId']) return;
  record[field] = value === -1 ? null : value;
  if (end === 'StationId') record[side + 'Place'] = branches.find(({ id }) => id === value)?.name;
}

/** The place is decided with its station. */
export const isPlaceOf = (heading: string, field: string, l: (key: string) => string): boolean =>
  (field === 'startingPlace' && heading === l('StartingStation')) ||
  (field === 'endPlace' && heading === l('EndStation'));
