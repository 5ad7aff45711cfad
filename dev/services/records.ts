import { find, matching, page, Refusal, type Call, type Row, type Services } from './service';
import { texts } from '../texts';

/** What sets a kind of record apart. */
interface Kind {
  /** Fields without which the server stores nothing. */
  required?: string[];
  /** What an answer has besides the stored fields: names, sums, records that belong to it. */
  shown?: (row: Row, call: Call) => Row;
  /** Which records a query of a branch finds. */
  ofBranch?: (row: Row, branchId: unknown, input: Row) => boolean;
  /** What a save changes besides the record's own fields, or refuses. */
  saving?: (row: Row, call: Call, before: Row | undefined) => void;
}

/** What a form can't change: who did what, and the steps that have operations of their own. */
const kept = /^(id|tenantId|row|isDeleted|creat|lastModif|delet|isChecked|check|isApproved|approve|isWarningConfirmed)/;

const isEmpty = (value: unknown): boolean => value === undefined || value === null || value === '';

/** The stamp by which a save notices that somebody else has changed the record since it was read. */
export function stamp(row: Row): Row {
  row['row'] = String(Number(row['row'] ?? 0) + 1);
  return row;
}

export const nextId = (rows: Row[]): number =>
  rows.reduce((highest, row) => Math.max(highest, Number(row['id'])), 0) + 1;

/** Stores a record as a form sent it: what it left out is empty now. */
export function save(call: Call, table: string, input: Row, kind: Kind = {}): Row {
  const existing = input['id'] ? find(call, table, input['id']) : undefined;
  if (existing && input['row'] !== existing['row']) throw new Refusal('记录已被其他用户修改', '请重新打开后再修改。');
  const missing = kind.required?.find((field) => isEmpty(input[field]));
  if (missing) throw new Refusal('您的请求无效！', `${texts[missing[0].toUpperCase() + missing.slice(1)]}不能为空。`);

  const own = Object.fromEntries(Object.entries(input).filter(([field]) => !kept.test(field)));
  const now = new Date().toISOString();
  const trail = existing
    ? { lastModifier: call.user, lastModificationTime: now }
    : { id: nextId(call.data[table]), tenantId: 3, creator: call.user, creationTime: now };
  const rest = Object.fromEntries(Object.entries(existing ?? {}).filter(([field]) => kept.test(field)));
  const row = stamp({ ...rest, ...own, ...trail });
  kind.saving?.(row, call, existing);
  if (existing) call.data[table][call.data[table].indexOf(existing)] = row;
  else call.data[table].unshift(row);
  return row;
}

const timeOf = (row: Row): string => row['operationTime'] ?? row['creationTime'] ?? '';

/** The records that a query finds, newest first. */
export function found({ data }: Call, table: string, input: Row, kind: Kind = {}): Row[] {
  const ofBranch = kind.ofBranch ?? ((row, branchId) => row['branchId'] === branchId);
  return matching(data[table], input)
    .filter((row) => isEmpty(input['branchId']) || ofBranch(row, input['branchId'], input))
    .sort((a, b) => timeOf(b).localeCompare(timeOf(a)));
}

/** The list of a record kind, its record, its save and its deletion, as the service offers them. */
export function records(service: string, table: string, kind: Kind = {}): Services {
  const plural = table[0].toUpperCase() + table.slice(1);
  const shown = (call: Call, row: Row): Row => ({ ...row, ...kind.shown?.(row, call) });
  const one = (call: Call): Row => shown(call, find(call, table, call.query.get('Id')));
  const remove = (call: Call, ids: string[]): void => {
    const rows = ids.map((id) => find(call, table, id));
    call.data[table] = call.data[table].filter((row) => !rows.includes(row));
  };
  return {
    [`${service}/Get${plural}`]: (call) => {
      const { items, totalCount } = page(found(call, table, call.body, kind), call.body);
      return { totalCount, items: items.map((row) => shown(call, row)) };
    },
    [`${service}/Get${service}ForEdit`]: one,
    [`${service}/Get${service}ForList`]: one,
    [`${service}/CreateOrUpdate${service}`]: (call) => shown(call, save(call, table, call.body, kind)),
    [`${service}/Delete${service}`]: (call) => remove(call, call.query.getAll('id')),
    [`${service}/Delete${plural}`]: (call) => remove(call, call.query.getAll('idList')),
  };
}
