import { signal } from '@angular/core';
import { FormControl, FormGroup, type AbstractControl } from '@angular/forms';
import { Subject } from 'rxjs';
import type { RecordMethods } from '@api/core/record';
import { isDate } from '@platform/date';

/** The fields of one form. The group knows of changes that are made without an event, and so do its readers. */
export class KivFormGroup extends FormGroup<Record<string, AbstractControl>> {
  readonly onReset = new Subject<void>();
  private readonly changes? = signal(0);

  constructor() {
    super({});
  }

  /** The value, for templates: they are drawn again when it changes. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- fields of any record
  current(): Record<string, any> {
    this.changes?.();
    return this.value;
  }

  override updateValueAndValidity(options?: { onlySelf?: boolean; emitEvent?: boolean }): void {
    super.updateValueAndValidity(options);
    this.changes?.update((count) => count + 1); // not there yet while the group is being constructed
  }
}

/** Dates happen to have methods of the same names. */
export function isRecord(value: unknown): value is RecordMethods {
  const { init, toJSON } = (value ?? {}) as Partial<RecordMethods>;
  return typeof init === 'function' && typeof toJSON === 'function' && !isDate(value);
}

/** One control for each declared field of the record, absent ones included, and a group for each record inside. */
export function addControls(group: FormGroup, record: RecordMethods): void {
  const { fields } = record.constructor as { fields?: object };
  for (const [name, value] of Object.entries({ ...blank(fields), ...record })) {
    if (typeof value === 'function') continue;
    if (isRecord(value)) {
      const inner = new FormGroup({});
      addControls(inner, value);
      group.registerControl(name, inner);
    } else {
      group.registerControl(name, new FormControl(value));
    }
  }
  group.updateValueAndValidity({ emitEvent: false });
}

function blank(fields: object = {}): Record<string, unknown> {
  return Object.fromEntries(Object.keys(fields).map((name) => [name, null]));
}

/** What the record holds now, whatever happens to it later. */
export function copyRecord(record: RecordMethods): RecordMethods {
  const copy = new (record.constructor as new () => RecordMethods)();
  copy.init(record.toJSON());
  return copy;
}
