import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { TransportationListDto } from '@api/transport/transportation-records';

/** How the trip is called, with its type where it has one. */
export const tripTitle = (trip: TransportationListDto): string =>
  [trip.transportationType && trip.transportationTypeName, trip.transportationName].filter(Boolean).join(' ');

/** Where the trip begins and ends, as far as that is known. */
export const tripRoute = ({ startingPlace, endPlace }: TransportationListDto): string =>
  [startingPlace, endPlace].filter(Boolean).join(' → ');

/** How the cargo of a trip is shown: what is on it now, or all that it took along. */
export enum CargoOfTrip {
  Current = 1,
  Loaded = 5,
}

/** Once the trip has left the station, or brought the cargo there, its list is what it had loaded. */
export function cargoOf({ transportationServiceType, ssDeparted, esArrived }: TransportationListDto): CargoOfTrip {
  const isDone =
    transportationServiceType === Service.AcceptGoods
      ? esArrived
      : [Service.MainLine, Service.ShortDistanceConnection].includes(transportationServiceType!) && ssDeparted;
  return isDone ? CargoOfTrip.Loaded : CargoOfTrip.Current;
}
