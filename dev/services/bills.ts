import { find, ladder, matching, page, type Call, type Row, type Services } from './service';

function billsOf({ data, body }: Call): Row[] {
  const station = body.esQuery ? 'endStationId' : 'startingStationId';
  return matching(data['bills'], body).filter((bill) => !body.branchId || bill[station] === body.branchId);
}

export const billServices: Services = {
  ...ladder('Bill', 'bills'),
  'Bill/GetBills': (call) => page(billsOf(call), call.body),
  'Bill/GetBillForEdit': (call) => find(call, 'bills', call.query.get('Id')),
  'Offer/GetOfferForEdit': (call) => find(call, 'offers', call.query.get('Id')),
  'Bill/ConfirmWarning': (call) =>
    Object.assign(find(call, 'bills', call.query.get('id')), { isWarningConfirmed: true }),
  'Bill/DisconfirmWarning': (call) =>
    Object.assign(find(call, 'bills', call.query.get('id')), { isWarningConfirmed: false }),
};
