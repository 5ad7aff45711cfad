import { isDate, readDate, type Dayjs } from '@platform/date';

/** An id is handed back to the server as it came: it may be a number or a text. */
export type Id = number | string;

/** How one member of a record is read from JSON and written back. */
export interface Field<T> {
  /** Missing for plain values, which are carried as they are. */
  read?(json: unknown): T | undefined;
  write?(value: unknown): unknown;
  /** Lists and maps keep the value they have when the JSON has none. */
  keeps?: boolean;
  /** Makes the nested record that always exists. */
  create?(): T;
  /** The JSON member's name, where it differs from the field's. */
  wire?: string;
}
interface OwnedField<T> extends Field<T> {
  create(): T;
}
export type Fields = Record<string, Field<unknown>>;

type ValueOf<F> = F extends Field<infer T> ? T : never;
type OwnedKeys<F> = { [K in keyof F]: F[K] extends OwnedField<unknown> ? K : never }[keyof F];
export type Values<F> = { [K in Exclude<keyof F, OwnedKeys<F>>]?: ValueOf<F[K]> } & {
  [K in OwnedKeys<F>]: ValueOf<F[K]>;
};

export interface RecordMethods {
  /** Sets every declared field from the JSON member of the same name; does nothing without data. */
  init(data?: unknown): void;
  /** Writes the declared fields, in their order, into the target or a new object. */
  toJSON(target?: unknown): Record<string, unknown>;
}
export interface RecordClass<T> {
  new (): T;
  // Typed by the constructor alone: two sources for T would make TypeScript guess.
  fromJS(data?: unknown): unknown;
}

function plain<T>(): Field<T> {
  return {};
}

export const text = plain<string>();
export const number = plain<number>();
export const flag = plain<boolean>();
export const id = plain<Id>();
/** A JSON value whose form only the server knows. */
export const json = plain<any>(); // eslint-disable-line @typescript-eslint/no-explicit-any

/** A member of an enumeration, carried as its number: `memberOf<typeof BillStateEnum>()`. */
export function memberOf<E>(): Field<E[keyof E] & number> {
  return {};
}

export const dateTime: Field<Dayjs> = {
  read: (value) => (value ? readDate(value as string) : undefined),
  write: (value) => (isDate(value) ? (value.toJSON() ?? undefined) : value || undefined),
};

type Lazy<T> = () => RecordClass<T>;

const writeRecord = (value: unknown): unknown =>
  value && typeof (value as RecordMethods).toJSON === 'function' ? (value as RecordMethods).toJSON() : value;

/** A nested record, named lazily because records of several domains contain each other. */
export function nested<T>(type: Lazy<T>): Field<T> {
  return {
    read: (value) => (value ? (type().fromJS(value) as T) : undefined),
    write: (value) => writeRecord(value) || undefined,
  };
}

/** A nested record that is there even when the server sent none. */
export function owned<T>(type: Lazy<T>): OwnedField<T> {
  return { ...nested(type), create: () => new (type())() };
}

export function listOf<T>(type: Lazy<T>): Field<T[]> {
  return {
    read: (value) => (Array.isArray(value) ? value.map((item) => type().fromJS(item) as T) : undefined),
    write: (value) => (Array.isArray(value) ? value.map(writeRecord) : undefined),
    keeps: true,
  };
}

export function plainList<T>(): Field<T[]> {
  const copy = (value: unknown): T[] | undefined => (Array.isArray(value) ? [...value] : undefined);
  return { read: copy, write: copy, keeps: true };
}

export function mapOf<T>(): Field<Record<string, T>> {
  const copy = (value: unknown): Record<string, T> | undefined =>
    value ? { ...(value as Record<string, T>) } : undefined;
  return { read: copy, write: copy, keeps: true };
}

/** The same field under another name in the JSON. */
export function named<T>(wire: string, field: Field<T>): Field<T> {
  return { ...field, wire };
}

/**
 * Makes the base class of a server record from its fields:
 * `class FileDto extends record({ fileName: text, fileToken: text }) {}`.
 */
export function record<F extends Fields>(fields: F) {
  const names = Object.keys(fields);
  const plainNames = names.filter((name) => !fields[name].read && !fields[name].wire);
  const others = names.filter((name) => fields[name].read || fields[name].wire);
  const owned = names.filter((name) => fields[name].create);

  class ServerRecord implements RecordMethods {
    static readonly fields = fields;

    constructor(data?: object | null) {
      if (data) Object.assign(this, data);
      else for (const name of owned) (this as Record<string, unknown>)[name] = fields[name].create!();
    }

    static fromJS(data?: unknown): ServerRecord {
      const result = new this();
      result.init(typeof data === 'object' ? data : {});
      return result;
    }

    init(data?: unknown): void {
      if (data === undefined || data === null) return;
      const source = data as Record<string, unknown>;
      const self = this as Record<string, unknown>;
      for (const name of plainNames) {
        const value = source[name];
        if (value !== undefined || self[name] !== undefined) self[name] = value;
      }
      for (const name of others) {
        const field = fields[name];
        const member = source[field.wire ?? name];
        const value = (field.read ? field.read(member) : member) ?? field.create?.();
        if (value !== undefined || (self[name] !== undefined && !field.keeps)) self[name] = value;
      }
    }

    toJSON(target?: unknown): Record<string, unknown> {
      // JSON.stringify calls this with the member's key: only an object is a target.
      const result = (target !== null && typeof target === 'object' ? target : {}) as Record<string, unknown>;
      const self = this as Record<string, unknown>;
      for (const name of names) {
        const field = fields[name];
        const value = field.write ? field.write(self[name]) : self[name];
        if (value !== undefined) result[field.wire ?? name] = value;
      }
      return result;
    }
  }

  return ServerRecord as unknown as {
    new (data?: Partial<Values<F>> | null): Values<F> & RecordMethods;
    readonly fields: F;
    fromJS<T>(this: new () => T, data?: unknown): T;
  };
}

/** One page of a query with the number of all matches. */
export function paged<T>(type: Lazy<T>) {
  return record({ totalCount: number, items: listOf(type) });
}

/** A complete list without paging. */
export function listResult<T>(type: Lazy<T>) {
  return record({ items: listOf(type) });
}
