/*
 * Checks which external numbers pass as an order's, and which fields of a trip an order fills with
 * and without an agreement.
 */
import { TransportationTypeEnum as Type } from '@api/transport/enums';
import { isYmmOrderId, tripOf } from './freight-order';

/**
 * An order with gaps: no endName, a length in words, one amount as text and an unloading time that
 * is no date.
 */
const order = {
  truckNumber: '沪A12345',
  remarks: '电话联系',
  protocolInfo: {
    startName: '上海',
    loadAddress: '嘉松中路',
    endName: undefined,
    unLoadAddress: '大源中路',
    agreementTruckLength: '九米六',
    arriveMoney: 10,
    receiptMoney: '20',
    loadTime: '2026-12-30T08:00:00Z',
    unLoadTime: '待定',
  },
};

// The long number is text because it lies above 2^53, where a JavaScript number is no longer
// exact.
describe('an order of the freight platform', () => {
  it.each([
    ['12345678901234567', true],
    ['0123', false],
    ['12a', false],
    ['', false],
    [undefined, false],
  ])('%s can be its number: %s', (number, expected) => expect(isYmmOrderId(number)).toBe(expected));

  it('tells vehicle, places and times; what it gives no time for stays as it is', () => {
    // The loading time is compared apart, as an ISO string. The unreadable one must leave neither
    // edArrived nor edArrivalTime, and a railway gets no costs although they are allowed.
    const { sdArrivalTime, ...trip } = tripOf(order, Type.Railway, true);
    expect(trip).toEqual({
      transportationName: '沪A12345',
      contact: undefined,
      mobilePhone: undefined,
      senderRemark: '电话联系',
      startingPlace: '上海嘉松中路',
      endPlace: '大源中路',
      length: 0,
      sdArrived: true,
    });
    expect(sdArrivalTime?.toISOString()).toBe('2026-12-30T08:00:00.000Z');
  });

  // The amounts are hundredths: 10 and "20" become 0.1 and 0.2 by road, and 30 / 100 = 0.3 by air.
  it.each<[string, Type, boolean, object]>([
    ['by road fills two costs', Type.Highway, true, { cost2: 0.1, cost3: 0.2 }],
    ['by air fills the only one', Type.Airway, true, { cost19: 0.3 }],
    ['leaves locked costs alone', Type.Highway, false, {}],
  ])('%s', (_name, type, withCosts, expected) => {
    const costs = Object.entries(tripOf(order, type, withCosts)).filter(([field]) => field.startsWith('cost'));
    expect(Object.fromEntries(costs)).toEqual(expected);
  });

  // Object.keys also lists fields that hold undefined, hence contact and mobilePhone without a
  // driver.
  it('without an agreement tells only vehicle, driver and remark', () => {
    const plain = { ...order, cargoInfo: { description: '' }, protocolInfo: undefined };
    expect(Object.keys(tripOf(plain, Type.Highway, true))).toEqual([
      'transportationName',
      'contact',
      'mobilePhone',
      'senderRemark',
    ]);
  });
});
