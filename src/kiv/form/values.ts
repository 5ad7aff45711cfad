import { isDate } from '@platform/date';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- fields of any record
export type Values = Readonly<Record<string, any>>;

export const without = (fields: readonly string[], others: readonly string[]): string[] =>
  fields.filter((field) => !others.includes(field));
export const pick = (values: Values, fields: readonly string[]): Values =>
  Object.fromEntries(Object.entries(values).filter(([field]) => fields.includes(field)));
export const omit = (values: Values, fields: readonly string[]): Values =>
  Object.fromEntries(Object.entries(values).filter(([field]) => !fields.includes(field)));
export const definedIn = (values: Values): Values =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));
/** Also those that have no value. */
export const ofAll = (fields: readonly string[], values: Values): Values =>
  Object.fromEntries(fields.map((field) => [field, values[field]]));

/** The value at a dotted path. */
export function read(values: Values | undefined, path: string): unknown {
  return path.split('.').reduce<Values | undefined>((record, field) => record?.[field], values);
}

/** Records inside are replaced, not changed: whoever holds one keeps it as it was. */
export function put(values: Values, path: string, value: unknown): Values {
  const [field, ...rest] = path.split('.');
  const copy = Object.assign(Object.create(Object.getPrototypeOf(values)), values);
  copy[field] = rest.length ? put(values[field] ?? {}, rest.join('.'), value) : value;
  return copy;
}

/** A number and its text are one value, and so are an absent, an empty and an unticked one. */
export function isSame(a: unknown, b: unknown): boolean {
  if (isDate(a) && isDate(b)) return a.valueOf() === b.valueOf();
  const isPlain = (value: unknown): boolean => typeof value !== 'object' || value === null;
  const textOf = (value: unknown): string => (value === false ? '' : String(value ?? ''));
  return isPlain(a) && isPlain(b) ? textOf(a) === textOf(b) : a === b;
}

/** Nobody is asked whether a field stays empty or holds a zero. */
export const isAlike = (a: unknown, b: unknown): boolean => isSame(a, b) || (!a && !b);
export const areAlikeIn = (fields: readonly string[], a: Values, b: Values): boolean =>
  fields.every((field) => isAlike(a[field], b[field]));
