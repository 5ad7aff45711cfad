import type { Fields } from '@api/core/record';
import type { KivFormElement } from './definition';
import { rowsOf } from './elements';

/** Whether the record keeps what is entered there; "bill.filter" is a field of the record "bill". */
function hasField(record: object, path: string): boolean {
  const { fields } = record.constructor as { fields?: Fields };
  if (!fields) return true; // put together by the screen itself
  const [name, ...rest] = path.split('.');
  if (!rest.length) return name in fields || name in record;
  const inner = fields[name]?.read?.({});
  return !!inner && hasField(inner, rest.join('.'));
}

/** What rows write without the record knowing it. With further `fields`, the first one may be only the row's name. */
export function undeclaredFields(record: object, elements: readonly KivFormElement[]): string[] {
  const written = rowsOf(elements)
    .filter(({ readonly }) => !readonly)
    .flatMap((row) => [row, ...(row.parts ?? [])])
    .flatMap(({ field, fields = field ? [field] : [] }) => fields);
  return written.filter((field) => !hasField(record, field));
}
