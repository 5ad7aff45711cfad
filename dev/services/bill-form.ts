import { find, type Call, type Row, type Services } from './service';

const modes = ['', '公路', '铁路', '空运', '海运', '快递', '冷链', '多式联运'];

/** What the server keeps of a bill whatever a form sends: who did what, warnings and names for display. */
const kept =
  /^(id|creat|checker$|approver\d|startingStationName|endStationName|billWarning|warningTip|isWarningConfirmed)/;

/** Stores a bill as a form sent it: what it left out is empty now. A new one gets its number and its place in the list. */
export function saveBill({ data, user }: Call, input: Row): Row {
  const now = new Date().toISOString();
  const bills = data['bills'];
  const id = input['id'] ?? Math.max(...bills.map((bill) => Number(bill['id']))) + 1;
  const existing = bills.find((bill) => String(bill['id']) === String(id));
  const bill: Row = existing ?? { id, creator: user, creationTime: now };
  for (const field of Object.keys(bill)) if (!kept.test(field)) bill[field] = null;

  Object.assign(bill, input, existing ? { lastModifier: user, lastModificationTime: now } : { id });
  bill['billNumber'] ||= `SH${260000 + Number(id)}`;
  bill['operationTime'] ??= now;
  bill['branchId'] ??= 1;
  bill['startingStationId'] ??= bill['branchId'];
  bill['transportationModeName'] = modes[bill['transportationMode'] ?? 0];
  bill['costAmount'] ??= 0;
  bill['apportionedCostAmount'] ??= 0;
  bill['grossProfit'] = Math.round(((bill['feeAmount'] ?? 0) - bill['costAmount']) * 100) / 100;
  bill['grossProfitMargin'] = bill['feeAmount'] ? bill['grossProfit'] / bill['feeAmount'] : 0;
  if (!existing) bills.unshift(bill);
  return bill;
}

export const billFormServices: Services = {
  'Bill/CreateOrUpdateBill': (call) => {
    if (call.body.id) find(call, 'bills', call.body.id);
    return saveBill(call, call.body);
  },
};
