export type Row = Record<string, any>;
export type Data = Record<string, Row[]>;

export interface Call {
  query: URLSearchParams;
  body: any;
  user: string;
  data: Data;
  origin: string;
}
export type Services = Record<string, (call: Call) => unknown>;

/** What the server refuses with a message for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly details?: string,
  ) {
    super(message);
  }
}

export const isEmpty = (value: unknown): boolean => value === undefined || value === null || value === '';

export function find({ data }: Pick<Call, 'data'>, table: string, id: unknown): Row {
  const row = data[table].find((candidate) => String(candidate['id']) === String(id));
  if (!row) throw new Refusal('记录不存在或已被删除');
  return row;
}

export const nextId = (rows: Row[]): number => rows.reduce((highest, row) => Math.max(highest, row['id']), 0) + 1;

/** A save is for the record as it was read: what somebody else has stored since then isn't lost. */
export function refuseOutdated(input: Row, existing: Row): void {
  if (input['row'] !== existing['row']) throw new Refusal('记录已被其他用户修改', '请重新打开后再修改。');
}

/** The stamp by which a save notices that somebody else has changed the record since it was read. */
export function stamp(row: Row): Row {
  return Object.assign(row, { row: String(Number(row['row'] ?? 0) + 1) });
}

const notConditions =
  /^(skipCount|maxResultCount|sorting|branchId|esQuery|exactMatch|ids|reportTime|file\w+|(settlement|reimbursement)Status)$/;
const searched = /(Name|Number|Phone)$/;

/** The rows that meet every condition of a query: ranges by `…From` and `…To`, texts by what they contain. */
export function matching(rows: Row[], input: Row = {}): Row[] {
  const conditions = Object.entries(input).filter(([key, value]) => !isEmpty(value) && !notConditions.test(key));
  return rows.filter((row) => conditions.every(([key, value]) => meets(row, key, value)));
}

function meets(row: Row, key: string, value: unknown): boolean {
  const bound = /^(.*)(From|To)$/.exec(key);
  if (bound && bound[1] in row) return isWithin(row[bound[1]], bound[2], value);
  if (key === 'billWarningLevel' && value === 0) return row[key] > 0; // whichever level
  if (key === 'filter') return Object.entries(row).some(([field, own]) => searched.test(field) && contains(own, value));
  if (Array.isArray(value)) return isAmong(row[key.slice(0, -1)], value);
  if (typeof value === 'string') return contains(row[key], value);
  return typeof value === 'object' || (row[key] ?? (typeof value === 'boolean' ? false : undefined)) === value;
}

const contains = (own: unknown, value: unknown): boolean => String(own ?? '').includes(String(value));

/** The members of an enumeration arrive with their names: `settlementTypes` for a row's `settlementType`. */
const isAmong = (own: unknown, choices: Row[]): boolean =>
  choices.length === 0 || choices.some((choice) => (choice?.['value'] ?? choice) === own);

function isWithin(own: unknown, side: string, value: unknown): boolean {
  if (isEmpty(own)) return false;
  const [left, right] = typeof own === 'number' ? [own, Number(value)] : [String(own), String(value)].map(Date.parse);
  return side === 'From' ? left >= right : left <= right;
}

export function page<T>(rows: T[], input: Row): { totalCount: number; items: T[] } {
  const start = Number(input['skipCount'] ?? 0);
  return { totalCount: rows.length, items: rows.slice(start, start + Number(input['maxResultCount'] ?? 10)) };
}

type Shown = (row: Row, call: Call) => Row;

/** The check and the three approvals of a record kind, as its service offers them. */
export function ladder(service: string, table: string, shown: Shown): Services {
  const change = (call: Call, fields: (now: string, name: string) => Row): Row =>
    shown(
      stamp(Object.assign(find(call, table, call.query.get('id')), fields(new Date().toISOString(), call.user))),
      call,
    );
  return {
    [service + '/Check']: (call) =>
      change(call, (checkTime, checker) => ({ isChecked: true, checkTime, checker, checkerUserId: 57 })),
    [service + '/Uncheck']: (call) =>
      change(call, () => ({ isChecked: false, checkTime: null, checker: null, checkerUserId: null })),
    [service + '/Approve']: (call) => {
      const level = call.query.get('index');
      const given = call.query.get('approve') === 'true';
      return change(call, (time, name) => ({
        ['isApproved' + level]: given,
        ['approveTime' + level]: given ? time : null,
        ['approver' + level]: given ? name : null,
        ['approverUserId' + level]: given ? 57 : null,
      }));
    },
  };
}

/** A user confirms the warning that the server has raised on a record, or takes that back. */
export function warnings(service: string, table: string, shown: Shown): Services {
  const confirm = (call: Call, isWarningConfirmed: boolean): Row =>
    shown(stamp(Object.assign(find(call, table, call.query.get('id')), { isWarningConfirmed })), call);
  return {
    [service + '/ConfirmWarning']: (call) => confirm(call, true),
    [service + '/DisconfirmWarning']: (call) => confirm(call, false),
  };
}
