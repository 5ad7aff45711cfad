/*
 * Plans trips for the sample bills and turns them into transportation records, together with the
 * list of which bill rides on which trip. First trips groups the bills by route and service, then
 * trip works out times, costs and totals for each group, and trips not yet loaded by now are
 * dropped. Only then does stored give out ids, which the loads refer to.
 */
import { TransportationServiceTypeEnum as Service } from '../../src/shared/service-proxies/transport/enums';
import { numberedFields, quantities, round, sum, sums } from '../services/figures';
import { nameOfBranch } from '../services/kinds';
import type { Row } from '../services/service';
import { after, pick, stored } from './stored';

/**
 * A planned trip, before its figures are worked out.
 */
interface Trip {
  service: Service;
  /**
   * One end is left out when it is no branch: collecting has no from, delivering has no to. The
   * record then takes the place name from the first bill.
   */
  from?: number;
  to?: number;
  /**
   * Must hold at least one bill, because trip reads the first one for times and places.
   */
  bills: Row[];
  /** How long after the last of its bills the trip is loaded, and how long it takes. */
  wait: number;
  hours: number;
}

const small = { conveyanceType: 1, weight: 6.2, ratedLoad: 9.8, capacity: 42, length: 7.6 };
const large = { conveyanceType: 2, weight: 11, ratedLoad: 18, capacity: 62, length: 9.6 };
const crews = [
  { transportationName: '沪A·D8826', contact: '周大勇', mobilePhone: '13817260001', ...small },
  { transportationName: '沪B·66120', contact: '马建军', mobilePhone: '13817260002', ...large },
  { transportationName: '皖K·20517', contact: '孙长河', mobilePhone: '15955800517', ...large },
];

/**
 * Leaves out the bills because repeated deals them out; the last trip may get fewer than the given
 * size.
 */
type Course = Omit<Trip, 'bills'>;

/** The same course again and again, with as many bills each time. */
const repeated = (course: Course, bills: Row[], size: number): Trip[] =>
  Array.from({ length: Math.ceil(bills.length / size) }, (_, index) => ({
    ...course,
    bills: bills.slice(index * size, (index + 1) * size),
  }));

/** The trips that took the bills with cargo lines. The newest bills still wait in the stock, and some were left behind. */
function trips(bills: Row[]): Trip[] {
  // Positions 0, 1, 3, 10, 17 and so on stay behind.
  const isLeftBehind = (index: number): boolean => index < 2 || index % 7 === 3;
  // Keeps list order, so the positions tested by isLeftBehind count within one route and not
  // within all bills.
  const between = (from: number, to: number): Row[] =>
    bills.filter((bill) => bill['lineNumber'] && bill['startingStationId'] === from && bill['endStationId'] === to);
  const sent = (from: number, to: number): Row[] => between(from, to).filter((_, index) => !isLeftBehind(index));
  // Its entries 2 and 3 are route positions 3 and 10, which the short-distance trip takes to
  // branch 4 instead.
  const left = between(1, 2).filter((_, index) => isLeftBehind(index));
  // Main-line trips take these in fours, so the deliveries, which start at entry 16, cover bills
  // from the fifth such trip onwards.
  const toGuangzhou = sent(1, 2);
  // With twelve bills, the first is collected alone and the other eleven in trips of 3, 3, 3 and
  // 2.
  const pickedUp = bills.filter((bill) => bill['lineNumber'] && bill['branchId'] === 1).slice(0, 12);
  return [
    { service: Service.ShortDistanceConnection, from: 1, to: 4, bills: left.slice(2, 4), wait: 50, hours: 12 },
    ...repeated({ service: Service.MainLine, from: 1, to: 2, wait: 28, hours: 44 }, toGuangzhou, 4),
    ...repeated({ service: Service.MainLine, from: 1, to: 3, wait: 3, hours: 52 }, sent(1, 3), 4),
    ...repeated({ service: Service.MainLine, from: 2, to: 3, wait: 5, hours: 40 }, sent(2, 3), 5),
    ...repeated({ service: Service.DeliverGoods, from: 2, wait: 80, hours: 6 }, toGuangzhou.slice(16), 5),
    { service: Service.AcceptGoods, to: 1, bills: pickedUp.slice(0, 1), wait: -6, hours: 4 },
    ...repeated({ service: Service.AcceptGoods, to: 1, wait: -30, hours: 4 }, pickedUp.slice(1), 3),
  ];
}

/**
 * Keyed by service; trip calls the entry directly, so a service used in trips needs one here. A
 * main-line revenue of 1000 gives costs of 200, 250 and 100, and the other services cost the same
 * whatever they earn.
 */
const costs: Record<number, (fee: number) => Row> = {
  [Service.MainLine]: (fee) => ({
    cost1: round(fee * 0.2, 0),
    cost2: round(fee * 0.25, 0),
    cost4: round(fee * 0.1, 0),
  }),
  [Service.AcceptGoods]: () => ({ cost1: 120 }),
  [Service.ShortDistanceConnection]: () => ({ cost1: 90 }),
  [Service.DeliverGoods]: () => ({ cost1: 180, cost5: 20 }),
};

function trip({ service, from, to, bills, wait, hours }: Trip, cargoes: Row[], index: number): Row {
  // The cargo lines of the carried bills, from which the quantities are summed.
  const carried = cargoes.filter((cargo) => bills.some((bill) => bill['id'] === cargo['billId']));
  // Counted from the first bill in the group; a negative wait puts the loading before it.
  const operationTime = after(bills[0]['operationTime'], wait);
  // A time still to come turns into null, which also leaves the departed or arrived flag false.
  const past = (time: string): string | null => (Date.parse(time) <= Date.now() ? time : null);
  const departure = past(after(operationTime, 2));
  // With a wait of 28 and 44 hours on the road, a trip leaves 30 hours and arrives 74 hours after
  // its first bill.
  const arrival = past(after(operationTime, 2 + hours));
  const revenue = sum(bills, 'feeAmount');
  const cost = costs[service](revenue);
  const costAmount = Object.values(cost).reduce((total, amount) => total + amount, 0);
  // The prefix picks the fields to fill: collecting sets sdDeparted where other services set
  // ssDeparted, and delivering sets edArrived instead of esArrived.
  const start = service === Service.AcceptGoods ? 'sd' : 'ss';
  const end = service === Service.DeliverGoods ? 'ed' : 'es';
  // All 24 payment units are set to 0 first, then those with a cost are overwritten, cost4 setting
  // paymentUnit4. The other order would wipe them out.
  return {
    branchId: from ?? to,
    operationTime,
    startingStationId: from ?? null,
    endStationId: to ?? null,
    startingPlace: from ? nameOfBranch(from) : bills[0]['startingPlace'],
    endPlace: to ? nameOfBranch(to) : bills[0]['endPlace'],
    transportationType: 1,
    transportationServiceType: service,
    transportationNumber: `${from === 2 ? 'GZ' : 'SH'}YS${260900 - index}`,
    ...pick(crews, index),
    passThroughSS: !!from,
    passThroughES: !!to,
    [start + 'Departed']: !!departure,
    [start + 'DepartureTime']: departure,
    [end + 'Arrived']: !!arrival,
    [end + 'ArrivalTime']: arrival,
    lineNumber: bills.length,
    ...sums(carried, quantities),
    ...cost,
    ...Object.fromEntries(numberedFields('paymentUnit', 24).map((field) => [field, 0])),
    ...Object.fromEntries(Object.keys(cost).map((field) => [field.replace('cost', 'paymentUnit'), from === 2 ? 2 : 1])),
    costAmount,
    costRemark: '运费含过路费',
    transportationRevenue: revenue,
    grossProfit: round(revenue - costAmount),
    billIds: bills.map((bill) => bill['id']),
  };
}

/** The trips and which bills they carry. */
export function sampleTransportations(bills: Row[], cargoes: Row[]): { transportations: Row[]; loads: Row[] } {
  // Numbers and crews are given before the filter, so dropped trips leave gaps in them; ids come
  // later and have none.
  const made = trips(bills)
    .map((one, index) => trip(one, cargoes, index))
    .filter((row) => Date.parse(row['operationTime']) <= Date.now());
  const loads: Row[] = [];
  // Takes billIds off the row again, so they live on only as loads with the new id.
  const transportations = stored(made).map(({ billIds, ...row }) => {
    for (const billId of billIds) loads.push({ billId, transportationId: row['id'] });
    return row;
  });
  return { transportations, loads };
}
