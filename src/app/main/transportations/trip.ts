import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { TransportationListDto } from '@api/transport/transportation-records';

/** How the trip is called, with its type where it has one. */
export const tripTitle = (trip: TransportationListDto): string =>
  [trip.transportationType && trip.transportationTypeName, trip.transportationName].filter(Boolean).join(' ');

/** Where the trip begins and ends, as far as that is known. */
export const tripRoute = ({ startingPlace, endPlace }: TransportationListDto): string =>
  [startingPlace, endPlace].filter(Boolean).join(' → ');

/** The cargo has left the place where the trip took it: the list shows what was loaded, not what is still there. */
export function hasLeft({ transportationServiceType, ssDeparted, esArrived }: TransportationListDto): boolean {
  switch (transportationServiceType) {
    case Service.MainLine:
    case Service.ShortDistanceConnection:
      return !!ssDeparted;
    case Service.AcceptGoods:
      return !!esArrived;
    default:
      return false;
  }
}
