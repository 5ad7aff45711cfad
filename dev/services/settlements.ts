/*
 * Keeps one settlement for each charge or cost that has an amount, and answers with what is still
 * to be received or paid on it. A stored settlement holds its record's id, its type and the fields
 * a user edits; shownSettlement works out the amounts from the settled record and the payments on
 * each answer. Lists go through settlementsOf, which first lets openSettlements bring the stored
 * rows up to date. Filters on amounts, states or branches therefore need the rows it returns, not
 * the stored ones.
 */
import {
  ObjectTypeEnum,
  SettlementTypeEnum as Type,
  SettlementWarningTypeEnum as Warning,
} from '../../src/shared/service-proxies/finance/enums';
import { numberedFields, round, sum } from './figures';
import { billKind, outsourcingBillKind, transportationKind } from './kinds';
import { found, nameOf, save, showing, type Kind } from './records';
import { find, ladder, nextId, page, warnings, type Call, type Data, type Row, type Services } from './service';

/** What settlements are made for: a field with an amount gets one settlement. */
interface Source {
  kind: Kind;
  /**
   * The field in which a settlement holds the id of its record; it also tells which source the
   * settlement belongs to.
   */
  key: string;
  lines: { field: string; type: number; isReceivable: boolean; isPayable: boolean }[];
}

/** What a receiver pays for the goods is collected, and handed on to the sender. */
const isHandedOn = (type: Type): boolean => type === Type.BillCharge6;

/**
 * Types are counted up from the first, so the enumeration must number them without gaps and in the
 * order of the fields: the third cost of a trip gets TransportationCost1 + 2. A charge is
 * receivable and a cost payable; BillCharge6 is both.
 */
const lines = (name: string, count: number, first: Type, isReceivable = false): Source['lines'] =>
  numberedFields(name, count).map((field, index) => {
    const type = first + index;
    return { field, type, isReceivable, isPayable: !isReceivable || isHandedOn(type) };
  });

/**
 * The names are also those of the parts in a request body, by which pairs looks them up.
 */
const sources: Record<string, Source> = {
  bill: {
    kind: billKind,
    key: 'billId',
    lines: [...lines('charge', 16, Type.BillCharge1, true), ...lines('cost', 20, Type.BillCost1)],
  },
  transportation: {
    kind: transportationKind,
    key: 'transportationId',
    lines: lines('cost', 24, Type.TransportationCost1),
  },
  outsourcingBill: {
    kind: outsourcingBillKind,
    key: 'outsourcingBillId',
    lines: lines('cost', 8, Type.OutsourcingBillCost1),
  },
};

const idOfSettled = (row: Row): unknown => row['billId'] ?? row['transportationId'] ?? row['outsourcingBillId'];

const untouched = { isChecked: false, isApproved1: false, isApproved2: false, isApproved3: false, isInvoiced: false };

const sourceOf = (row: Row): Source => Object.values(sources).find(({ key }) => row[key])!;

/** Every charge and cost has its settlement as soon as there is an amount. It goes with its record. */
function openSettlements(data: Data): void {
  const isThere = (row: Row): boolean => {
    const { kind, key } = sourceOf(row);
    return data[kind.table].some((record) => record['id'] === row[key]);
  };
  // The filtered array is stored and kept as rows at once, so that the pushes below reach the
  // data.
  const rows = (data['settlements'] = data['settlements'].filter(isThere));
  // The key holds no record kind: bill 7 and trip 7 are told apart by the type number alone, so
  // the types of the sources must not overlap.
  const known = new Set(rows.map((row) => `${idOfSettled(row)} ${row['settlementType']}`));
  let id = nextId(rows);
  // An amount that is zero or missing opens nothing. A settlement already open stays when its
  // amount drops to zero; settlementsOf just hides it.
  for (const { kind, key, lines: own } of Object.values(sources))
    for (const record of data[kind.table])
      for (const { field, type } of own)
        if (record[field] && !known.has(`${record['id']} ${type}`))
          rows.push({ id: id++, row: '1', tenantId: 3, [key]: record['id'], settlementType: type, ...untouched });
}

const day = 86_400_000;
const warnTips: Record<number, string> = {
  [Warning.SettlementWarningType1]: '开票金额即将到期',
  [Warning.SettlementWarningType2]: '开票金额已到期未收\r\n请联系客户付款',
  [Warning.SettlementWarningType3]: '开票金额逾期超过三十天\r\n请停止该客户的月结',
};

/**
 * Counts the days past the payment term. With 30 paymentDays, an invoice 28 days old gives -2 and
 * the first warning, one of 40 days gives 10 and the second, one of 65 days gives 35 and the
 * third. Without a valid invoice time the result is NaN, which fails each comparison and means no
 * warning.
 */
function warningOf({ isInvoiced, unreceived, lastInvoiceTime, paymentDays }: Row): Warning {
  if (!isInvoiced || !(unreceived > 0)) return Warning.None;
  const overdue = (Date.now() - Date.parse(lastInvoiceTime)) / day - (paymentDays ?? 0);
  if (overdue > 30) return Warning.SettlementWarningType3;
  if (overdue > 0) return Warning.SettlementWarningType2;
  return overdue > -3 ? Warning.SettlementWarningType1 : Warning.None;
}

/** The amounts are those of the settled record, of the incomes and of the outgoes as they are now. */
function shownSettlement(row: Row, { data }: Call): Row {
  const { kind, key, lines: own } = sourceOf(row);
  const line = own.find(({ type }) => type === row['settlementType'])!;
  // Refuses when the record is gone; lists don't run into this because openSettlements has dropped
  // such settlements.
  const settled = find({ data }, kind.table, row[key]);
  const amount = Number(settled[line.field] ?? 0);
  const [incomes, outgoes] = [data['incomes'], data['outgoes']].map((payments) =>
    payments.filter(({ objectType, objectId }) => objectType === ObjectTypeEnum.Settlement && objectId === row['id']),
  );
  const [received, paid] = [sum(incomes, 'amount'), sum(outgoes, 'amount')];
  // Each cost has its own partner and unit under the same suffix: a field cost2 leads to partner2
  // and paymentUnit2. Charges have neither, so they fall back to the partner of the record.
  const ofCost = (name: string): unknown => (line.isReceivable ? null : settled[line.field.replace('cost', name)]);
  const unit = ofCost('paymentUnit') ?? 0;
  const shown = {
    ...row,
    branchId: settled['branchId'],
    operationTime: settled['operationTime'],
    creator: settled['creator'],
    creationTime: settled['creationTime'],
    amount,
    receivableAmount: line.isReceivable ? amount : 0,
    received,
    unreceived: line.isReceivable ? round(amount - received) : 0,
    payableAmount: line.isPayable ? amount : 0,
    paid,
    unpaid: line.isPayable ? round(amount - paid) : 0,
    writtenOff: 0,
    unwrittenOff: amount,
    lastPaymentTime:
      [...incomes, ...outgoes]
        .map((payment) => payment['operationTime'])
        .sort()
        .at(-1) ?? null,
    paymentUnit: unit,
    partner: ofCost('partner') ?? settled['partnerName'] ?? null,
    contact: settled['partnerContact'] ?? settled['contact'] ?? null,
    transportationName: settled['transportationName'] ?? null,
    costRemark: settled['costRemark'] ?? null,
  };
  // The warning depends on unreceived, so it can be worked out only after the amounts.
  const settlementWarningType = warningOf(shown);
  return {
    ...shown,
    settlementWarningType,
    warningTip: warnTips[settlementWarningType] ?? '',
    settlementTypeName: nameOf('SettlementTypeEnum', row['settlementType']),
    paymentUnitName: nameOf('PaymentUnitEnum', unit),
  };
}

/**
 * Goods money of 100 that is received but not yet handed on has unreceived 0 and unpaid 100, so it
 * is still open.
 */
const isOpen = ({ unreceived, unpaid }: Row): boolean => unreceived > 0 || unpaid > 0;

/**
 * The states test computed fields, so found must be given the rows of settlementsOf instead of
 * reading the table itself.
 */
const settlementKind: Kind = {
  table: 'settlements',
  statuses: {
    1: isOpen,
    2: (row) => !isOpen(row),
    13: (row) => row['settlementWarningType'] >= Warning.SettlementWarningType2,
    18: (row) => !row['isInvoiced'] && row['unreceived'] > 0,
  },
};

/** The settlements of one record, or all; those whose amount has gone are left out. */
export function settlementsOf(call: Call, key?: string, id?: unknown): Row[] {
  openSettlements(call.data);
  const rows = call.data['settlements'].filter((row) => !key || row[key] === id);
  return rows.map((row) => shownSettlement(row, call)).filter((row) => row['amount'] > 0);
}

/** The settlements of a record kind, each with its record. */
const pairs =
  (part: string) =>
  (call: Call): object => {
    const { kind, key } = sources[part];
    const settled = new Map(found(call, kind, call.body[part]).map((row) => [row['id'], row]));
    const rows = found(call, settlementKind, call.body.settlement, settlementsOf(call));
    // The join comes before the paging, so totalCount counts just the settlements whose record
    // also meets its conditions.
    const { totalCount, items } = page(
      rows.filter((row) => settled.has(row[key])),
      call.body.settlement,
    );
    const show = showing(kind);
    return { totalCount, items: items.map((row) => ({ settlement: row, [part]: show(settled.get(row[key])!, call) })) };
  };

const editable = [
  ...['attachNote', 'remark', 'paymentDeadline', 'batchNumber', 'reimbursementRemark'],
  ...['isInvoiced', 'lastInvoiceTime', 'paymentDays', 'invoiceAmount', 'invoiceNumber', 'invoiceRemark'],
];

const one = (call: Call): Row => shownSettlement(find(call, 'settlements', call.query.get('Id')), call);

export const settlementServices: Services = {
  ...ladder('Settlement', 'settlements', shownSettlement),
  ...warnings('Settlement', 'settlements', shownSettlement),
  'Settlement/GetSettlementForEdit': one,
  'Settlement/GetSettlementForList': one,
  'Settlement/GetSettlements': (call) => page(found(call, settlementKind, call.body, settlementsOf(call)), call.body),
  'Settlement/GetSettlementAndBills': pairs('bill'),
  'Settlement/GetSettlementAndTransportations': pairs('transportation'),
  'Settlement/GetSettlementAndOutsourcingBills': pairs('outsourcingBill'),
  /** Amounts and their record can't be changed here. */
  'Settlement/CreateOrUpdateSettlement': (call) => {
    const { id, row } = call.body as Row;
    const changed = Object.fromEntries(editable.map((field) => [field, call.body[field]]));
    // save drops what its input lacks, so the stored row comes first to keep the record's id and
    // the type. The stamp must be the one from the form: the stored one would be compared with
    // itself, and an outdated form would never be refused. Editable fields that the form left out
    // become empty.
    const input = { ...find(call, 'settlements', id), ...changed, row };
    return shownSettlement(save(call, settlementKind, input), call);
  },
};
