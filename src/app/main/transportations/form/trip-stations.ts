import type { BranchListDto } from '@api/identity/branch-records';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import { noneStationId, placeField, stationField, Stations } from '@freight/stations';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { beginIn, KivFollowing } from '@kiv/form/following';
import { isSame, type Values } from '@kiv/form/values';

type Trip = Partial<EditTransportationDto>;
type Side = 'starting' | 'end';
const sides: readonly Side[] = ['starting', 'end'];

/** The services whose trips have the current branch at one end, whatever kind of station it is. */
const ownSide: Readonly<Record<number, Side | undefined>> = {
  [Service.DeliverGoods]: 'starting',
  [Service.AcceptGoods]: 'end',
};

const service = 'transportationServiceType';
const endFields = (side: Side): string[] => [stationField(side), placeField(side)];
/** A trip's service and the end that gives it its name. */
const wayOf = (trip: Values): string[] => {
  const side = ownSide[Number(trip[service])];
  return [service, ...(side ? endFields(side) : [])];
};

/** The stations of a trip follow its service. What is stored, chosen or written stays where the service allows it. */
export class TripStations extends Stations {
  constructor(private readonly trip: KivDynamicForm<EditTransportationDto>) {
    super(trip, sides, 'BascicSection');
  }

  override init(): void {
    const { form } = this.trip;
    // A service is one decision with the end that gives it its name. Where somebody else has chosen another service, and
    // the user has entered one of these, it is the whole way.
    form.addDecisions((known) => {
      const { stored } = form;
      if (isSame(known[service], stored[service])) return [wayOf(form.current())];
      return wayOf(stored).some((field) => form.entered().includes(field))
        ? [[service, ...sides.flatMap(endFields)]]
        : [];
    });
    const ends = sides.map((side) => {
      const make = (): Values => this.endOf(side);
      return new KivFollowing(form, { parts: [service], make }, beginIn(form));
    });
    const follow = (): void => {
      for (const end of ends) end.follow();
      this.placeOwn();
      for (const end of ends) end.rest();
    };
    this.trip.valueChanges(service, follow, 0);
    super.init();
  }

  /** A trip passes through the stations that it has. */
  override sent<T extends Trip>(trip: T): T {
    const result = super.sent(trip);
    if (result.startingStationId) result.passThroughSS = true;
    if (result.endStationId) result.passThroughES = true;
    return result;
  }

  protected override offered(side: Side): readonly BranchListDto[] {
    const { current, [side]: offered } = this.kivBranch;
    const isOffered = this.own === side || this.isOwn(this.trip.values[stationField(side)]);
    return current && isOffered && !this.isStation(side) ? [...offered, current] : offered;
  }

  /** The side that gives the service its name. */
  private get own(): Side | undefined {
    return ownSide[this.trip.values.transportationServiceType!];
  }
  /** A short trip runs between places. */
  protected override areFree(): boolean {
    const service = Number(this.trip.values.transportationServiceType);
    return !!service && service !== Service.MainLine && !this.own;
  }
  private isOwn(id: unknown): boolean {
    return isSame(id, this.kivBranch.current?.id);
  }
  /** Whether the current branch is one of the stations there. */
  private isStation(side: Side): boolean {
    return this.kivBranch[side].some(({ id }) => this.isOwn(id));
  }

  /** A stored trip has the service again that it was stored with. */
  private get isAsStored(): boolean {
    const { stored, values } = this.trip;
    return stored.id !== undefined && isSame(stored.transportationServiceType, values.transportationServiceType);
  }

  /** On the side that gives the service its name the current branch stands, and at that side only. */
  private placeOwn(): void {
    const { own, trip } = this;
    const { current } = this.kivBranch;
    if (!own || !current) return;
    for (const side of sides) {
      const [station, place] = [stationField(side), placeField(side)];
      const isStored = this.isAsStored && isSame(trip.values[station], trip.stored[station]);
      if (isStored || this.isOwn(trip.values[station]) === (side === own)) continue;
      const { id, name } = side === own ? current : { id: noneStationId, name: '' };
      trip.form.patch({ [station]: id, [place]: name });
    }
  }

  /** The station and the place at one side of the trip, undefined where these stay. */
  private endOf(side: Side): Values {
    const { form, stored, values } = this.trip;
    const [station, place] = [stationField(side), placeField(side)];
    const stays = { [station]: undefined, [place]: undefined };
    if (this.areFree()) return { ...stays, [place]: this.isNamed(side) ? '' : undefined };
    const isEntered = (field: string): boolean => form.entered().includes(field);
    const isOffered = (id: unknown): boolean =>
      !this.isOwn(id) || this.isAsStored || (!this.own && (this.isStation(side) || isSame(id, stored[station])));
    const isChosen = isEntered(station) && isOffered(values[station]);
    const isStored = stored.id !== undefined && isOffered(stored[station]);
    const hasStation = isChosen || (isStored && !isSame(stored[station], noneStationId));
    const isWritten = isEntered(place) && !!values[place] && !this.isNamed(side);
    // A place that was written takes that of a station which nobody has chosen.
    if (isWritten && !this.isAsStored && (this.own || !hasStation)) return { ...stays, [station]: noneStationId };
    if (isChosen) return { ...stays, [place]: this.nameOf(side, values[station]) || undefined };
    if (isStored) return { [station]: stored[station], [place]: stored[place] || this.nameOf(side, stored[station]) };
    const [first] = this.own ? [] : this.kivBranch[side];
    return { [station]: first?.id ?? noneStationId, [place]: first?.name ?? '' };
  }
}
