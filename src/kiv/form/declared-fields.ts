import type { Fields } from '@api/core/record';
import type { KivFormElement } from './definition';
import { fieldsOf, rowsOf } from './elements';

/** Whether the record keeps what is entered there; "bill.filter" is a field of the record "bill". */
function hasField(record: object, path: string): boolean {
  const { fields } = record.constructor as { fields?: Fields };
  if (!fields) return true; // put together by the screen itself
  const [name, ...rest] = path.split('.');
  if (!rest.length) return name in fields || name in record;
  const inner = fields[name]?.read?.({});
  return !!inner && hasField(inner, rest.join('.'));
}

/** What rows write without the record knowing it. */
export function undeclaredFields(record: object, elements: readonly KivFormElement[]): string[] {
  const written = rowsOf(elements).filter(({ readonly }) => !readonly);
  return written.flatMap(fieldsOf).filter((field) => !hasField(record, field));
}
