import { TransportationServiceTypeEnum as Service } from '../../src/shared/service-proxies/transport/enums';
import { quantities, round, sum, sums } from '../services/figures';
import { nameOfBranch } from '../services/kinds';
import type { Row } from '../services/service';
import { after, pick, stored } from './stored';

interface Trip {
  service: Service;
  from?: number;
  to?: number;
  bills: Row[];
  /** How long after the last of its bills the trip is loaded, and how long it takes. */
  wait: number;
  hours: number;
}

const crews = [
  { transportationName: '沪A·D8826', contact: '周大勇', mobilePhone: '13817260001', conveyanceType: 1 },
  { transportationName: '沪B·66120', contact: '马建军', mobilePhone: '13817260002', conveyanceType: 2 },
  { transportationName: '皖K·20517', contact: '孙长河', mobilePhone: '15955800517', conveyanceType: 2 },
];

const groups = <T>(rows: T[], size: number): T[][] =>
  Array.from({ length: Math.ceil(rows.length / size) }, (_, index) => rows.slice(index * size, (index + 1) * size));

/** The trips that took the bills with cargo lines. The newest bills still wait in the stock, and some were left behind. */
function trips(bills: Row[]): Trip[] {
  const sent = (from: number, to: number): Row[] =>
    bills
      .filter((bill) => bill['lineNumber'] && bill['startingStationId'] === from && bill['endStationId'] === to)
      .filter((_, index) => index > 1 && index % 7 !== 3);
  const toGuangzhou = sent(1, 2);
  return [
    ...groups(toGuangzhou, 4).map((carried) => ({
      service: Service.MainLine,
      from: 1,
      to: 2,
      bills: carried,
      wait: 3,
      hours: 44,
    })),
    ...groups(sent(1, 3), 4).map((carried) => ({
      service: Service.MainLine,
      from: 1,
      to: 3,
      bills: carried,
      wait: 3,
      hours: 52,
    })),
    ...groups(sent(2, 3), 5).map((carried) => ({
      service: Service.MainLine,
      from: 2,
      to: 3,
      bills: carried,
      wait: 5,
      hours: 40,
    })),
    ...groups(toGuangzhou.slice(16), 5).map((carried) => ({
      service: Service.DeliverGoods,
      from: 2,
      bills: carried,
      wait: 80,
      hours: 6,
    })),
    ...groups(bills.filter((bill) => bill['lineNumber'] && bill['branchId'] === 1).slice(0, 12), 3).map((carried) => ({
      service: Service.AcceptGoods,
      to: 1,
      bills: carried,
      wait: -30,
      hours: 4,
    })),
  ];
}

const costs: Record<number, (fee: number) => Row> = {
  [Service.MainLine]: (fee) => ({
    cost1: round(fee * 0.2, 0),
    cost2: round(fee * 0.25, 0),
    cost4: round(fee * 0.1, 0),
  }),
  [Service.AcceptGoods]: () => ({ cost1: 120 }),
  [Service.DeliverGoods]: () => ({ cost1: 180, cost5: 20 }),
};

function trip({ service, from, to, bills, wait, hours }: Trip, cargoes: Row[], index: number): Row {
  const carried = cargoes.filter((cargo) => bills.some((bill) => bill['id'] === cargo['billId']));
  const operationTime = after(bills[0]['operationTime'], wait);
  const past = (time: string): string | null => (Date.parse(time) <= Date.now() ? time : null);
  const departure = past(after(operationTime, 2));
  const arrival = past(after(operationTime, 2 + hours));
  const revenue = sum(bills, 'feeAmount');
  const cost = costs[service](revenue);
  const costAmount = Object.values(cost).reduce((total, amount) => total + amount, 0);
  const [start, end] =
    service === Service.AcceptGoods ? ['sd', 'es'] : ['ss', service === Service.MainLine ? 'es' : 'ed'];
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
  const made = trips(bills)
    .map((one, index) => trip(one, cargoes, index))
    .filter((row) => Date.parse(row['operationTime']) <= Date.now());
  const loads: Row[] = [];
  const transportations = stored(made).map(({ billIds, ...row }) => {
    for (const billId of billIds) loads.push({ billId, transportationId: row['id'] });
    return row;
  });
  return { transportations, loads };
}
