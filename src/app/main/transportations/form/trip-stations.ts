import type { BranchListDto } from '@api/identity/branch-records';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import { noneStationId, placeField, stationField, Stations } from '@freight/stations';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { isSame } from '@kiv/form/values';

type Trip = Partial<EditTransportationDto>;
type Side = 'starting' | 'end';
const sides: readonly Side[] = ['starting', 'end'];

/** The services whose trips have the current branch at one end, whatever kind of station it is. */
const ownSide: Readonly<Record<number, Side | undefined>> = {
  [Service.DeliverGoods]: 'starting',
  [Service.AcceptGoods]: 'end',
};

/** The stations of a trip: its service type presets those that nobody has chosen. */
export class TripStations extends Stations {
  /** The sides whose station was preset. A chosen one that it replaced waits for a service that offers it. */
  private readonly preset = new Map<Side, unknown>();

  constructor(private readonly trip: KivDynamicForm<EditTransportationDto>) {
    super(trip, sides, 'BascicSection');
  }

  override init(): void {
    super.init();
    for (const side of sides) {
      if (this.trip.stored.id === undefined) this.preset.set(side, undefined);
      this.trip.valueChanges(stationField(side), () => this.preset.delete(side), 0);
    }
    this.trip.valueChanges('transportationServiceType', (service) => this.followService(Number(service)), 0);
  }

  /** A trip passes through the stations that it has. */
  override sent<T extends Trip>(trip: T): T {
    const result = super.sent(trip);
    if (result.startingStationId) result.passThroughSS = true;
    if (result.endStationId) result.passThroughES = true;
    return result;
  }

  protected override offered(side: Side): readonly BranchListDto[] {
    const { transportationServiceType, [stationField(side)]: station } = this.trip.values;
    const { current, [side]: offered } = this.kivBranch;
    const isOffered = ownSide[transportationServiceType!] === side || isSame(station, current?.id);
    return current && isOffered && !this.isStation(side) ? [...offered, current] : offered;
  }

  /** Whether the current branch is one of the stations there. */
  private isStation(side: Side): boolean {
    const { current, [side]: stations } = this.kivBranch;
    return stations.some(({ id }) => id === current?.id);
  }

  private followService(service: Service): void {
    const { id, transportationServiceType } = this.trip.stored;
    const own = ownSide[service];
    if (own || !service || service === Service.MainLine)
      // The own side comes first: the trip can't have the same station at the other one.
      for (const side of own === 'end' ? [...sides].reverse() : sides) this.followServiceAt(side, own);
    else if (id === undefined || !isSame(service, transportationServiceType)) return this.freePlaces();
    this.namePlaces();
  }

  /** What is stored, chosen or written stays. Only what was preset gives way, and what the service doesn't offer. */
  private followServiceAt(side: Side, own: Side | undefined): void {
    const { form, stored, values } = this.trip;
    const station = stationField(side);
    const { current, [side]: stations } = this.kivBranch;
    const [first] = own ? [own === side ? current : undefined] : stations;
    const chosen = this.preset.has(side) ? this.preset.get(side) : values[station];
    const known = stored.id === undefined ? [chosen] : [chosen, stored[station]];
    const id = known.find((one) => one !== undefined && this.isOffered(side, own, one)) ?? first?.id ?? noneStationId;
    const isWritten = this.isWritable(side) && !!values[placeField(side)];
    // A station would write its own place over that.
    if (isSame(id, values[station]) || (isWritten && id !== noneStationId)) return;
    form.enter({ [station]: id });
    if (!isSame(id, chosen)) this.preset.set(side, chosen);
  }

  /** Only the current branch isn't offered by every service. */
  private isOffered(side: Side, own: Side | undefined, id: unknown): boolean {
    const { stored, values } = this.trip;
    if (side === own || !isSame(id, this.kivBranch.current?.id)) return true;
    if (own && isSame(id, values[stationField(own)])) return false;
    return this.isStation(side) || isSame(id, stored[stationField(side)]);
  }
}
