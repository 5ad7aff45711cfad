import { saveBill, shownBill } from './bills';
import { numberedFields, quantities, sums } from './figures';
import { find, matching, nextId, page, refuseOutdated, stamp, type Row, type Services } from './service';

const summed = [...quantities, 'feeAmount', ...numberedFields('fee', 16)];

/** A bill's own figures are those of its cargo lines. */
const totals = (cargoes: Row[]): Row => ({
  ...sums(cargoes, summed),
  lineNumber: cargoes.length,
  cargoName: cargoes.map((cargo) => cargo['cargoName']).join('、'),
  packing: cargoes[0]?.['packing'],
  size: cargoes[0]?.['size'],
  chargeUnit: cargoes[0]?.['chargeUnit'],
});

/** No line gets the id of one that was deleted: somebody may have that one open. */
let lastCargo = 0;

export const lclBillServices: Services = {
  'Bill/GetLCLBillForEdit': (call) => {
    const bill = find(call, 'bills', call.query.get('Id'));
    return {
      // Only its lines name the cargo: nobody enters a name for all of it.
      bill: { ...shownBill(bill, call), cargoName: null },
      cargoList: call.data['cargoes'].filter((cargo) => cargo['billId'] === bill['id']),
    };
  },
  'Bill/CreateOrUpdateLCLBill': (call) => {
    const { bill: input, cargoList } = call.body as { bill: Row; cargoList: Row[] };
    for (const cargo of cargoList) if (cargo['id']) refuseOutdated(cargo, find(call, 'cargoes', cargo['id']));
    const bill = saveBill(call, { ...input, ...totals(cargoList) });

    const others = call.data['cargoes'].filter((cargo) => cargo['billId'] !== bill['id']);
    lastCargo = Math.max(lastCargo, nextId(call.data['cargoes']) - 1);
    const creationTime = new Date().toISOString();
    const own = cargoList.map((cargo) =>
      stamp({ creationTime, ...cargo, id: cargo['id'] ?? ++lastCargo, billId: bill['id'] }),
    );
    call.data['cargoes'] = [...others, ...own];
    return bill;
  },
  /** The bill's cargo, whichever branch asks for it. */
  'Cargo/GetCargoes': ({ data, body }) => page(matching(data['cargoes'], body), body),
};
