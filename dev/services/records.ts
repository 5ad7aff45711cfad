import { enumerations } from '../../src/shared/service-proxies/enumerations';
import { texts } from '../texts';
import {
  find,
  isEmpty,
  matching,
  nextId,
  page,
  Refusal,
  refuseOutdated,
  stamp,
  type Call,
  type Row,
  type Services,
} from './service';

/** What sets a kind of record apart. */
export interface Kind {
  table: string;
  /** Fields without which the server stores nothing. */
  required?: string[];
  /** Enumerations by the fields that hold their members: each answer has the member's name as well. */
  named?: Record<string, string>;
  /** What an answer has besides the stored fields: sums, places, records that belong to it. */
  shown?: (row: Row, call: Call) => Row;
  /** Which records a query of a branch finds. */
  ofBranch?: (row: Row, input: Row) => boolean;
  /** The field and the start of a number that no two records share. */
  number?: [field: string, start: string];
  /** States that a query asks for by `<kind>Status`. */
  statuses?: Record<number, (row: Row) => boolean>;
}

/** What a form can't change: who did what, and the steps that have operations of their own. */
const kept =
  /^((id|tenantId|row)$|isDeleted|creat|lastModif|delet|isChecked|check(er|Time)|isApproved|approve(r|Time)|billWarning|warningTip|isWarning)/;

export function nameOf(enumeration: string, value: unknown): string {
  const member = (enumerations[enumeration] as Row)[String(value)];
  return texts[member] ?? '';
}

/** Steps that nobody has taken yet. */
const untaken = { isChecked: false, isApproved1: false, isApproved2: false, isApproved3: false };

/** A stored record as the server answers with it. */
export const showing =
  (kind: Kind) =>
  (row: Row, call: Call): Row => {
    const names = Object.entries(kind.named ?? {}).map(([field, type]) => [field + 'Name', nameOf(type, row[field])]);
    return { ...untaken, ...row, ...Object.fromEntries(names), ...kind.shown?.(row, call) };
  };

/** The records that a query finds, newest first. */
export function found(call: Call, kind: Kind, input: Row, rows = call.data[kind.table]): Row[] {
  const ofBranch = kind.ofBranch ?? ((row) => row['branchId'] === input['branchId']);
  const status = kind.statuses?.[input[kind.table.slice(0, -1) + 'Status']];
  return matching(rows, input)
    .filter((row) => (isEmpty(input['branchId']) || ofBranch(row, input)) && (!status || status(row)))
    .sort((a, b) => timeOf(b).localeCompare(timeOf(a)));
}

const timeOf = (row: Row): string => row['operationTime'] ?? row['creationTime'] ?? '';

/** Stores a record as a form sent it: what it left out is empty now. */
export function save(call: Call, kind: Kind, input: Row): Row {
  const rows = call.data[kind.table];
  const existing = input['id'] ? find(call, kind.table, input['id']) : undefined;
  if (existing) refuseOutdated(input, existing);
  const missing = kind.required?.find((field) => isEmpty(input[field]));
  if (missing)
    throw new Refusal('您的请求无效！', `${texts[missing[0].toUpperCase() + missing.slice(1)] ?? missing}不能为空。`);

  const own = Object.entries(input).filter(([field, value]) => !kept.test(field) && typeof value !== 'object');
  const rest = Object.entries(existing ?? {}).filter(([field]) => kept.test(field));
  const now = new Date().toISOString();
  const trail = existing
    ? { lastModifier: call.user, lastModificationTime: now }
    : { id: nextId(rows), tenantId: 3, creator: call.user, creationTime: now };
  const row = stamp({ ...Object.fromEntries([...rest, ...own]), ...trail });
  if (kind.number) giveNumber(row, rows, kind.number);
  if (existing) rows[rows.indexOf(existing)] = row;
  else rows.unshift(row);
  return row;
}

/** A number that is missing or that another record has by now gives way to the next free one. */
function giveNumber(row: Row, rows: Row[], [field, start]: [string, string]): void {
  const isTaken = (): boolean => rows.some((other) => other[field] === row[field] && other['id'] !== row['id']);
  for (let next = 260000 + row['id']; isEmpty(row[field]) || isTaken(); next++) row[field] = start + next;
}

/** The list of a record kind, its record, its save and its deletion, as the service offers them. */
export function records(service: string, kind: Kind): Services {
  const { table } = kind;
  const shown = showing(kind);
  const plural = table[0].toUpperCase() + table.slice(1);
  const one = (call: Call): Row => shown(find(call, table, call.query.get('Id')), call);
  const remove = (call: Call, ids: string[]): void => {
    const rows = ids.map((id) => find(call, table, id));
    call.data[table] = call.data[table].filter((row) => !rows.includes(row));
  };
  return {
    [`${service}/Get${plural}`]: (call) => {
      const { totalCount, items } = page(found(call, kind, call.body), call.body);
      return { totalCount, items: items.map((row) => shown(row, call)) };
    },
    [`${service}/Get${service}ForEdit`]: one,
    [`${service}/CreateOrUpdate${service}`]: (call) => shown(save(call, kind, call.body), call),
    [`${service}/Delete${service}`]: (call) => remove(call, call.query.getAll('id')),
    [`${service}/Delete${plural}`]: (call) => remove(call, call.query.getAll('idList')),
  };
}
