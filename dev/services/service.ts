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

export function find(call: Call, table: string, id: unknown): Row {
  const row = call.data[table].find((candidate) => String(candidate['id']) === String(id));
  if (!row) throw new Refusal('记录不存在或已被删除');
  return row;
}

const notConditions = ['skipCount', 'maxResultCount', 'sorting', 'branchId', 'esQuery', 'exactMatch', 'ids'];

/** The rows that meet every condition of a query: ranges by `…From` and `…To`, texts by what they contain. */
export function matching(rows: Row[], input: Row = {}): Row[] {
  const conditions = Object.entries(input).filter(([key, value]) => value !== '' && !notConditions.includes(key));
  return rows.filter((row) => conditions.every(([key, value]) => meets(row, key, value)));
}

function meets(row: Row, key: string, value: unknown): boolean {
  const bound = /^(.*)(From|To)$/.exec(key);
  if (bound && bound[1] in row) {
    const [, field, side] = bound;
    if (row[field] === null || row[field] === undefined) return false;
    const own = typeof value === 'number' ? row[field] : Date.parse(row[field]);
    const limit = typeof value === 'number' ? value : Date.parse(String(value));
    return side === 'From' ? own >= limit : own <= limit;
  }
  if (typeof value === 'string') return String(row[key] ?? '').includes(value);
  return typeof value === 'object' || (row[key] ?? (typeof value === 'boolean' ? false : undefined)) === value;
}

export function page(rows: Row[], input: Row): { totalCount: number; items: Row[] } {
  const start = Number(input['skipCount'] ?? 0);
  return { totalCount: rows.length, items: rows.slice(start, start + Number(input['maxResultCount'] ?? 10)) };
}

/** The check and the three approvals of a record kind, as its service offers them. */
export function ladder(service: string, table: string): Services {
  const change = (call: Call, fields: (now: string, name: string) => Row): Row =>
    Object.assign(find(call, table, call.query.get('id')), fields(new Date().toISOString(), call.user));
  return {
    [service + '/Check']: (call) => change(call, (checkTime, checker) => ({ isChecked: true, checkTime, checker })),
    [service + '/Uncheck']: (call) => change(call, () => ({ isChecked: false, checkTime: null, checker: null })),
    [service + '/Approve']: (call) => {
      const level = call.query.get('index');
      const given = call.query.get('approve') === 'true';
      return change(call, (time, name) => ({
        ['isApproved' + level]: given,
        ['approveTime' + level]: given ? time : null,
        ['approver' + level]: given ? name : null,
      }));
    },
  };
}
