import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { ObjectPositionDisplayMode as Mode } from '@freight/object-position-display-mode';

/** How the trip is called, with its type where it has one. */
export const tripTitle = (trip: TransportationListDto): string =>
  [trip.transportationType && trip.transportationTypeName, trip.transportationName].filter(Boolean).join(' ');

/** Once the trip has left the station, or brought the cargo there, its list is what it had loaded. */
export function cargoOf({ transportationServiceType, ssDeparted, esArrived }: TransportationListDto): Mode {
  const isDone =
    transportationServiceType === Service.AcceptGoods
      ? esArrived
      : [Service.MainLine, Service.ShortDistanceConnection].includes(transportationServiceType!) && ssDeparted;
  return isDone ? Mode.SSList : Mode.CurrentList;
}
