import { signal } from '@angular/core';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import type { KivBranch } from '@core/branch';
import type { KivFormOption } from '@kiv/form/definition';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { firstStation, linkStation, stationOptions, withoutNone } from '@kiv/form/stations';

type Trip = Partial<EditTransportationDto>;
type Branches = Pick<KivBranch, 'current' | 'starting' | 'end'>;

/** The two ends of a trip. `own` is the service whose trips have the current branch there, whatever kind it is of. */
const sides = [
  {
    station: 'StartingStation',
    field: 'startingStationId',
    place: 'StartingPlace',
    branches: 'starting',
    own: Service.DeliverGoods,
    passed: 'passThroughSS',
  },
  {
    station: 'EndStation',
    field: 'endStationId',
    place: 'EndPlace',
    branches: 'end',
    own: Service.AcceptGoods,
    passed: 'passThroughES',
  },
] as const;
type Side = (typeof sides)[number];

const SECTION = 'BascicSection';

/** The first station of each kind, where a new trip runs. */
export const firstStations = (branches: Branches): Trip =>
  Object.assign({}, ...sides.map((side) => firstStation(side, branches[side.branches])));

/** The stations that a service type chooses for a trip; undefined where it leaves them as they are. */
function stationsOf(service: Service | undefined, branches: Branches): Trip | undefined {
  if (!service || service === Service.MainLine) return firstStations(branches);
  if (!sides.some(({ own }) => own === service)) return undefined;
  const own = (side: Side) => (side.own === service && branches.current ? [branches.current] : []);
  return Object.assign({}, ...sides.map((side) => firstStation(side, own(side))));
}

/** Stations write their places and lock them, and the service type chooses among them. */
export function linkStations(form: KivDynamicForm<EditTransportationDto>, branches: Branches, none: string): void {
  const trip = form.entries;
  /** Places that are written by hand though the trip has a station there. */
  const free = signal<readonly Side[]>([]);

  const optionsOf = (side: Side): KivFormOption[] => {
    const { transportationServiceType, [side.field]: station } = form.entries;
    const { current } = branches;
    const isOffered = transportationServiceType === side.own || String(station) === String(current?.id);
    const offered = branches[side.branches];
    const isMissing = current && isOffered && !offered.some(({ id }) => id === current.id);
    return stationOptions(side, isMissing ? [...offered, current] : offered, none, trip);
  };

  for (const side of sides) {
    linkStation(form, side, () => optionsOf(side), SECTION);
    form.valueChanges(side.field, () => free.update((all) => all.filter((one) => one !== side)), 0);
  }
  form.mark(() => Object.fromEntries(free().map(({ place }) => [`${SECTION}-${place}`, { readonly: false }])));
  form.valueChanges(
    'transportationServiceType',
    (service) => {
      const chosen = stationsOf(Number(service), branches);
      form.patchValue(chosen ?? { startingPlace: '', endPlace: '' });
      free.set(chosen ? [] : sides);
    },
    0,
  );
}

/** The trip as the server knows it: "None" is no station, and a trip passes through those that it has. */
export function withRealStations(trip: Trip): Trip {
  const result = withoutNone(trip, sides);
  for (const { field, passed } of sides) if (result[field]) result[passed] = true;
  return result;
}
