import type { BranchListDto } from '@api/identity/branch-records';
import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import { Stations, type StationSide } from '@freight/stations';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { isSame } from '@kiv/form/values';

type Trip = Partial<EditTransportationDto>;

/** The services whose trips have the current branch at one end, whatever kind of station it is. */
const ownSide: Readonly<Record<number, StationSide | undefined>> = {
  [Service.DeliverGoods]: 'starting',
  [Service.AcceptGoods]: 'end',
};

/** The stations of a trip: its service type chooses among them. */
export class TripStations extends Stations {
  constructor(private readonly trip: KivDynamicForm<EditTransportationDto>) {
    super(trip, ['starting', 'end'], 'BascicSection');
  }

  override init(): void {
    super.init();
    this.trip.valueChanges('transportationServiceType', (service) => this.followService(Number(service)), 0);
  }

  /** A trip passes through the stations that it has. */
  override sent<T extends Trip>(trip: T): T {
    const result = super.sent(trip);
    if (result.startingStationId) result.passThroughSS = true;
    if (result.endStationId) result.passThroughES = true;
    return result;
  }

  protected override offered(side: StationSide): readonly BranchListDto[] {
    const { transportationServiceType, startingStationId, endStationId } = this.trip.values;
    const { current, [side]: offered } = this.kivBranch;
    const station = side === 'starting' ? startingStationId : endStationId;
    const isOffered = ownSide[transportationServiceType!] === side || isSame(station, current?.id);
    return current && isOffered && !offered.some(({ id }) => id === current.id) ? [...offered, current] : offered;
  }

  private followService(service: Service): void {
    const { id, transportationServiceType } = this.trip.stored;
    if (id !== undefined && isSame(service, transportationServiceType)) return this.restore();
    const own = ownSide[service];
    const { current } = this.kivBranch;
    if (own) this.choose((side) => (side === own && current ? [current] : []));
    else if (!service || service === Service.MainLine) this.choose();
    else this.freePlaces();
  }
}
