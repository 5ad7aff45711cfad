import { saveBill } from './bill-form';
import { find, type Call, type Row, type Services } from './service';

const nextId = (rows: Row[]): number => Math.max(0, ...rows.map((row) => Number(row['id']))) + 1;

function nextNumber({ data, query }: Call): string {
  return `${query.get('branchShortName') ?? ''}${260000 + nextId(data['bills'])}`;
}

/** A bill's own figures are those of its cargo lines. */
function totals(cargoes: Row[]): Row {
  const fields = ['numberOfPackage', 'netWeight', 'grossWeight', 'volume', 'chargeAmount', 'feeAmount'];
  for (let n = 1; n <= 16; n++) fields.push('fee' + n);
  const sum = (field: string): number => cargoes.reduce((total, cargo) => total + Number(cargo[field] ?? 0), 0);
  return {
    ...Object.fromEntries(fields.map((field) => [field, Math.round(sum(field) * 1000) / 1000])),
    lineNumber: cargoes.length,
    cargoName: cargoes.map((cargo) => cargo['cargoName']).join('、'),
    packing: cargoes[0]?.['packing'],
    size: cargoes[0]?.['size'],
    chargeUnit: cargoes[0]?.['chargeUnit'],
  };
}

export const lclBillServices: Services = {
  'AutoNumber/GetAutoNumber': nextNumber,
  'Bill/GetLCLBillForEdit': (call) => {
    const bill = find(call, 'bills', call.query.get('Id'));
    return { bill, cargoList: call.data['cargoes'].filter((cargo) => cargo['billId'] === bill['id']) };
  },
  'Bill/CreateOrUpdateLCLBill': (call) => {
    const { bill: input, cargoList } = call.body as { bill: Row; cargoList: Row[] };
    if (input['id']) find(call, 'bills', input['id']);
    const isTaken = call.data['bills'].some(
      (bill) => bill['billNumber'] === input['billNumber'] && bill['id'] !== input['id'],
    );
    const billNumber = isTaken ? 'SH' + nextNumber(call) : input['billNumber'];
    const bill = saveBill(call, { ...input, billNumber, ...totals(cargoList) });

    const others = call.data['cargoes'].filter((cargo) => cargo['billId'] !== bill['id']);
    const first = nextId(call.data['cargoes']);
    const own = cargoList.map((cargo, index) => ({ ...cargo, id: cargo['id'] ?? first + index, billId: bill['id'] }));
    call.data['cargoes'] = [...others, ...own];
    return bill;
  },
};
