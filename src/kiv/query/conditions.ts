/** A query's conditions as data: each row of the drawer edits fields of the list's own query record. */
export type Condition =
  | { kind: 'period'; label: string; from: string; to: string; days: number }
  | { kind: 'text'; label: string; field: string; placeholder: string; type?: 'tel' }
  /** Tags that ask for a flag to be false, or for nothing. */
  | { kind: 'missing'; label: string; tags: { text: string; field: string }[] }
  /** One of several values; `rest` stands for an absent field. */
  | {
      kind: 'choice';
      label: string;
      field: string;
      tags: { text: string; value?: number | boolean }[];
      rest?: number | boolean;
    };
