/*
 * Works out where the cargo of a bill has been and answers queries about it. Positions are derived
 * anew on each call: stopsOf gathers a bill's stops from its own fields and its related tables and
 * sorts them by time, and positionsOf turns them into one record per stop for a cargo.
 * positionCargoBills filters those records for the list and the summary, while isInStockOf needs
 * just the last stop.
 */
import { ObjectTypeEnum } from '../../src/shared/service-proxies/finance/enums';
import { TransportationServiceTypeEnum as Service } from '../../src/shared/service-proxies/transport/enums';
import { PositionTypeEnum as Place } from '../../src/shared/service-proxies/waybills/enums';
import { shownBill } from './bills';
import { quantities, sums } from './figures';
import { nameOfBranch } from './kinds';
import { nameOf } from './records';
import { isEmpty, matching, page, type Call, type Data, type Row, type Services } from './service';

/** Since when a bill's cargo has been where. */
interface Stop {
  positionType: Place;
  /**
   * The id of the warehouse or the trip; for the other types it is the branch again.
   */
  positionId: unknown;
  branchId: unknown;
  moveInTime: string;
}

/** Where a bill's cargo has been, first to last, as its trips, warehouses and partners tell it. */
function stopsOf(bill: Row, data: Data): Stop[] {
  const stops: Stop[] = [];
  // A stop without a time hasn't been reached yet and is left out.
  const stop = (positionType: Place, branchId: unknown, moveInTime?: string, positionId = branchId): void => {
    if (moveInTime) stops.push({ positionType, positionId, branchId, moveInTime });
  };
  const of = (table: string): Row[] => data[table].filter((row) => row['billId'] === bill['id']);

  stop(Place.SSStock, bill['startingStationId'], bill['operationTime'] ?? bill['creationTime']);
  for (const { warehouseId, branchId, moveInTime } of of('storages'))
    stop(Place.Warehouse, branchId, moveInTime, warehouseId);
  for (const outsourced of of('outsourcingBills')) {
    const place = outsourced['outsourcingType'] === 1 ? Place.SSAgent : Place.ESAgent;
    stop(place, outsourced['branchId'], outsourced['operationTime'] ?? outsourced['creationTime']);
  }
  for (const { transportationId } of of('loads')) {
    const trip = data['transportations'].find((candidate) => candidate['id'] === transportationId);
    if (!trip) continue;
    // The arrival is a stop of its own, added once its time is set; until then the trip stays the
    // last stop. A trip that accepts goods adds no arrival at all.
    stop(Place.Transportation, trip['branchId'], trip['operationTime'], trip['id']);
    if (trip['transportationServiceType'] === Service.DeliverGoods)
      stop(Place.Receiver, trip['branchId'], trip['edArrivalTime']);
    else if (trip['transportationServiceType'] !== Service.AcceptGoods)
      stop(Place.ESStock, trip['endStationId'], trip['esArrivalTime']);
  }
  // The times are compared as text, so they must all be written in the same ISO form. Stops of
  // equal time keep the order in which they were added.
  return stops.sort((a, b) => a.moveInTime.localeCompare(b.moveInTime));
}

/** Whether a bill's cargo lies in the stock of a branch now. */
export function isInStockOf(bill: Row, branchId: unknown, data: Data): boolean {
  const last = stopsOf(bill, data).at(-1);
  const isStock = last?.positionType === Place.SSStock || last?.positionType === Place.ESStock;
  return isStock && last.branchId === branchId;
}

function describe({ positionType, positionId, branchId }: Stop, data: Data): string {
  const kind = nameOf('PositionTypeEnum', positionType);
  const name = (table: string, field: string): string =>
    data[table].find((row) => row['id'] === positionId)?.[field] ?? '';
  if (positionType === Place.Transportation) return `运输中 ${name('transportations', 'transportationName')}`;
  if (positionType === Place.Warehouse) return name('warehouses', 'warehouseName');
  return positionType === Place.Receiver ? '已送达收货方' : `${nameOfBranch(branchId)} ${kind}`;
}

function positionsOf(cargo: Row, bill: Row, data: Data): Row[] {
  const stops = stopsOf(bill, data);
  // A stop ends when the next begins, and the last one has no end. The third stop of cargo 12 gets
  // the id 12 * 10 + 2 = 122; ids stay distinct up to ten stops a cargo.
  return stops.map((stop, index) => ({
    id: cargo['id'] * 10 + index,
    objectType: ObjectTypeEnum.Cargo,
    objectId: cargo['id'],
    objectName: cargo['cargoName'],
    ...stop,
    position: describe(stop, data),
    reportTime: stop.moveInTime,
    moveOutTime: stops[index + 1]?.moveInTime ?? null,
    isMovedOut: index + 1 < stops.length,
    ...sums([cargo], quantities),
  }));
}

/**
 * Serves twice: as the body of a query, with conditions for each of the three parts, and as one
 * item of the answer.
 */
interface PositionCargoBill {
  objectPosition: Row;
  cargo: Row;
  bill: Row;
}

function positionCargoBills({ data, body }: Call): PositionCargoBill[] {
  const { objectPosition: input, cargo: cargoInput, bill: billInput } = body as PositionCargoBill;
  const bills = new Map(matching(data['bills'], billInput).map((bill) => [bill['id'], bill]));
  // A query that names no warehouse or trip asks for whatever is at the branch.
  const place = isEmpty(input['positionId']) ? 'branchId' : 'positionId';
  const now = Date.parse(input['reportTime']);
  // Without a report time every stop counts. A missing moveOutTime parses to NaN, which the
  // negated comparison lets through as still there. Cargo that moves on at 12:00 counts at 12:00
  // for the new place, not the old one.
  const wasThere = (position: Row): boolean =>
    !now || (Date.parse(position['moveInTime']) <= now && !(Date.parse(position['moveOutTime']) <= now));
  return matching(data['cargoes'], cargoInput)
    .filter((cargo) => bills.has(cargo['billId']))
    .flatMap((cargo) => {
      const bill = bills.get(cargo['billId'])!;
      // matching passes over branchId and reportTime, so the filter after it has to test both.
      return matching(positionsOf(cargo, bill, data), input)
        .filter((position) => position[place] === input[place] && wasThere(position))
        .map((objectPosition) => ({ objectPosition, cargo, bill }));
    })
    .sort((a, b) => b.objectPosition['moveInTime'].localeCompare(a.objectPosition['moveInTime']));
}

export const positionServices: Services = {
  'PositionCargoBill/GetPositionCargoBills': (call) => {
    const { totalCount, items } = page(positionCargoBills(call), call.body.objectPosition);
    return { totalCount, items: items.map((item) => ({ ...item, bill: shownBill(item.bill, call) })) };
  },
  'PositionCargoBillStatistic/GetPositionCargoBillSummary': (call) => {
    const items = positionCargoBills(call);
    const positions = items.map((item) => item.objectPosition);
    // A bill with several cargo lines counts once, while the sums take in every line.
    const count = new Set(items.map((item) => item.bill['id'])).size;
    return { objectPositionStatistic: { count, ...sums(positions, quantities) } };
  },
  /** The history of one cargo, the present place first. */
  'ObjectPosition/GetAllObjectPositions': ({ data, body }) => {
    const cargo = data['cargoes'].find((row) => row['id'] === body.objectId);
    const bill = data['bills'].find((row) => row['id'] === cargo?.['billId']);
    return page(cargo && bill ? matching(positionsOf(cargo, bill, data), body).reverse() : [], body);
  },
};
