import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { TransportationListDto } from '@api/transport/transportation-records';
import type { ObjectPositionDisplayMode as Mode } from '../stocks/stock-query';

/** How the trip is called, with its type where it has one. */
export const tripTitle = (trip: TransportationListDto): string =>
  [trip.transportationType && trip.transportationTypeName, trip.transportationName].filter(Boolean).join(' ');

/** Where the trip begins and ends, as far as that is known. */
export const tripRoute = ({ startingPlace, endPlace }: TransportationListDto): string =>
  [startingPlace, endPlace].filter(Boolean).join(' → ');

// Only their types are imported: the list of trips opens without the code of the stock.
const CURRENT: Mode.CurrentList = 1;
const LOADED: Mode.SSList = 5;

/** Once the trip has left the station, or brought the cargo there, its list is what it had loaded. */
export function cargoOf({ transportationServiceType, ssDeparted, esArrived }: TransportationListDto): Mode {
  const isDone =
    transportationServiceType === Service.AcceptGoods
      ? esArrived
      : [Service.MainLine, Service.ShortDistanceConnection].includes(transportationServiceType!) && ssDeparted;
  return isDone ? LOADED : CURRENT;
}
