/*
 * Calls answer() directly, without a server, and checks the rules that the screens rely on by what
 * comes back. Each test asks under a clerk name of its own, so it starts with fresh sample records
 * and doesn't see what another test has saved. Within a test the order counts, since later
 * questions read what earlier ones stored. The last group fakes the clock before its first
 * question, because the samples are built at that moment.
 */
import { answer } from './api';

type Row = Record<string, any>;

/** Asks as a user whose records nobody else changes. */
function clerk(name: string): (operation: string, body?: unknown) => Row {
  // The service is looked up by path alone, so the query must be split off first. Without a "?"
  // the query is undefined, which gives empty parameters.
  return (operation, body) => {
    const [path, query] = operation.split('?');
    const request = { path: '/api/services/app/' + path, query: new URLSearchParams(query), body, origin: '' };
    // The name becomes part of the user, as the lastModifier "admin.row" below shows, and answer()
    // keeps records by user.
    const { body: envelope } = answer({ ...request, token: 'token-admin.' + name }) as { body: Row };
    // A refusal comes back as an envelope, not as an exception. Throwing its message lets the
    // tests use toThrow.
    if (!envelope['success']) throw new Error(envelope['error'].message);
    return envelope['result'];
  };
}

const all = { skipCount: 0, maxResultCount: 999 };

test('a record without branch is stored, and the list of no branch finds it', () => {
  const ask = clerk('branch');
  const { id } = ask('Truck/CreateOrUpdateTruck', { plateNumber: '沪A·00001' });
  expect(ask('Truck/GetTruckForEdit?Id=' + id)['plateNumber']).toBe('沪A·00001');
  // These four ids are the sample branches, so the truck would turn up here if the save had put it
  // under one of them.
  const found = [1, 2, 3, 4].flatMap((branchId) => ask('Truck/GetTrucks', { branchId, ...all })['items']);
  expect(found.map((truck) => truck.id)).not.toContain(id);
});

test('a save is refused when the record has changed since it was read, or lacks what it must have', () => {
  const ask = clerk('row');
  const read = ask('Offer/GetOfferForEdit?Id=2');
  // This changes the stored record after it was read, so the copy in `read` is outdated although
  // its fields are valid.
  ask('Offer/Check?id=2');
  expect(() => ask('Offer/CreateOrUpdateOffer', read)).toThrow('已被其他用户修改');
  const again = ask('Offer/GetOfferForEdit?Id=2');
  // The copy is fresh this time, so the empty cargoName alone causes the refusal. The same copy is
  // then saved whole, which also shows that the refused save left the record as it was.
  expect(() => ask('Offer/CreateOrUpdateOffer', { ...again, cargoName: '' })).toThrow('您的请求无效');
  expect(ask('Offer/CreateOrUpdateOffer', again)).toMatchObject({ isChecked: true, lastModifier: 'admin.row' });
});

test('everything that a screen sends is kept, also a switch that no sample record has', () => {
  const ask = clerk('switches');
  const settings = ask('Notification/GetNotificationSettings');
  const notifications = settings['notifications'].map((kind: Row) => ({ ...kind, isSubscribed: true, isSpoken: true }));
  // The samples have neither isQuietAtNight nor isSpoken. A service that copied only known fields
  // would lose them.
  const sent = { receiveNotifications: false, isQuietAtNight: true, notifications };
  ask('Notification/UpdateNotificationSettings', sent);
  expect(ask('Notification/GetNotificationSettings')).toEqual(sent);

  const truck = { plateNumber: '沪A·00002', approvedLoad: 12.5, checksTyres: true };
  const { id } = ask('Truck/CreateOrUpdateTruck', truck);
  expect(ask('Truck/GetTruckForEdit?Id=' + id)).toMatchObject(truck);
});

test('two records never share a number', () => {
  const ask = clerk('number');
  const transportationNumber = ask('AutoNumber/GetAutoNumber?branchShortName=SH&autoNumberType=4');
  // Both saves send the same number: the first keeps it, the second must be given another.
  const save = () =>
    ask('Transportation/CreateOrUpdateTransportation', { transportationName: 'A', transportationNumber });
  expect(save()['transportationNumber']).toBe(transportationNumber);
  expect(save()['transportationNumber']).not.toBe(transportationNumber);
});

test('all warnings are those of every level', () => {
  const ask = clerk('warnings');
  // Level 0 asks for any level, and its total goes to `any`. Levels 1 to 3 go to `levels`.
  const [any, ...levels] = [0, 1, 2, 3].map(
    (billWarningLevel) => ask('Bill/GetBills', { branchId: 1, billWarningLevel, ...all })['totalCount'],
  );
  // Without this the sum below would also hold for empty lists, as 0 = 0 + 0 + 0.
  expect(Math.min(...levels)).toBeGreaterThan(0);
  expect(any).toBe(levels[0] + levels[1] + levels[2]);
});

test('an income settles the open amount of its settlement', () => {
  const ask = clerk('settle');
  const input = { settlement: { branchId: 1, settlementStatus: 1, ...all }, bill: { branchId: 1 } };
  const { items, totalCount } = ask('Settlement/GetSettlementAndBills', input);
  const { id, unreceived } = items[0].settlement;
  // The income pays the whole open amount, so unreceived falls to 0. That received then equals
  // this one amount holds only if nothing was paid on the settlement before.
  ask('Income/CreateOrUpdateIncome', { branchId: 1, objectType: 12100, objectId: id, amount: unreceived });
  expect(ask('Settlement/GetSettlementForList?Id=' + id)).toMatchObject({ unreceived: 0, received: unreceived });
  // The settled one no longer meets the condition of the same input, so the total drops by one.
  expect(ask('Settlement/GetSettlementAndBills', input)['totalCount']).toBe(totalCount - 1);
});

test('cargo lies in one place at a time, and leaves the stock when a partner takes it', () => {
  const ask = clerk('stock');
  const reportTime = new Date().toISOString();
  const at = (branchId: number, positionType: number): Row[] =>
    ask('PositionCargoBill/GetPositionCargoBills', {
      objectPosition: { branchId, positionType, reportTime, ...all },
      cargo: {},
      bill: {},
    })['items'];
  // Three branches with six position types make 18 questions, all about the same reportTime. A
  // cargo found in two places would appear twice, and the set of ids would be smaller than the
  // list.
  const places = [1, 2, 3].flatMap((branch) => [3, 4, 5, 6, 7, 8].flatMap((type) => at(branch, type)));
  const cargoes = places.map((place) => place['cargo'].id);
  expect(new Set(cargoes).size).toBe(cargoes.length);

  const { bill } = at(1, 3)[0];
  // The handover bears the very time that at() asks about, so it is not later than the report.
  const operationTime = reportTime;
  ask('OutsourcingBill/CreateOrUpdateOutsourcingBill', {
    ...{ branchId: 1, billId: bill.id, outsourcingType: 1, outsourcingBillNumber: 'W1', operationTime },
  });
  expect(at(1, 3).map((place) => place['bill'].id)).not.toContain(bill.id);
  expect(at(1, 5).map((place) => place['bill'].id)).toContain(bill.id);
});

describe('a new user finds a day at work', () => {
  afterEach(() => void vi.useRealTimers());

  // At +08:00 these are nine seconds past midnight, eight in the morning, the last second of a
  // day, and noon. The second is also nine seconds past midnight in UTC.
  it.each(['2026-01-31T16:00:09Z', '2026-02-01T00:00:09Z', '2026-02-28T15:59:59Z', '2026-03-01T04:00:00Z'])(
    'at %s, here and in the time zone of the tenant',
    (time) => {
      // Only Date is faked, so real timers go on running.
      vi.useFakeTimers({ now: new Date(time), toFake: ['Date'] });
      const ask = clerk(time);
      // Shifting by eight hours and reading the UTC date gives the tenant's date: 16:00:09Z
      // becomes 00:00:09 of the next day.
      const tenantsDay = new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 10);
      for (const midnight of [new Date().setHours(0, 0, 0, 0), Date.parse(tenantsDay + 'T00:00+08:00')]) {
        const today = { branchId: 1, operationTimeFrom: new Date(midnight), operationTimeTo: new Date() };
        const counts = ['Bill', 'Transportation', 'Income', 'Outgo'].map(
          (kind) => ask(`${kind}Statistic/Get${kind}Summary`, today)['count'],
        );
        expect(Math.min(...counts)).toBeGreaterThan(0);
      }
    },
  );
});
