import type { Type } from '@angular/core';
import type { KivFormPageBase } from '@kiv/form/form-page-base';
import type { Row } from '../services/service';
import type { Random } from './random';
import type { Counted, Fields } from './rule';

export type Page = KivFormPageBase<any, any>;

/** What is particular to a screen with one kind of record. */
export interface Screen<P extends Page> {
  page: Type<P>;
  kind: string;
  /** The operations that read a record and that store it. */
  read: string;
  store: string;
  /** What locks the record and opens it again, up to its last argument. */
  lock?: string;
  /** A new record as the server takes it. */
  create(random: Random): Row;
  /** The record on the screen, as the server has it. */
  shown(page: P): Row;
  /** What is compared of a record, and what its totals have to be. */
  count(record: Row): Counted;
  /** What can be entered in rows of the form, by their fields. */
  entries: Readonly<Record<string, readonly unknown[]>>;
  /** What is typed as well by that. */
  follows?(field: string, value: string): Fields;
  /** What the user enters when the screen itself refuses to send the record. */
  mend?(page: P): Record<string, unknown>;
  /** The user does something beyond that; gives what was typed by it. */
  act?(page: P, random: Random): Fields;
  /** A colleague changes one field, and what follows from it on his screen. */
  change(record: Row, field: string, value: unknown, random: Random): void;
  /** A colleague does something beyond that. */
  changeMore?(record: Row, random: Random): void;
  /** Whether a row that the user was told of decides on a field too, beside the fields of the form's row itself. */
  isAbout?(told: Told, field: string, page: P): boolean;
}

/** A row in a question or a warning, with its texts in both versions. */
export interface Told {
  heading: string;
  stored?: string;
  entered?: string;
}
