/*
 * Lists trips, narrowed to one service when the page's address names one. That service, computed
 * from the address, decides the heading, the side that is queried and the condition sent with each
 * query, so these change together when the address does. From a row the user reaches the edit
 * form, the read-only detail or the cargo of the trip, and both of the latter get the list's own
 * record.
 */
import { Component, computed, inject } from '@angular/core';
import type { Params } from '@angular/router';
import { TransportationServiceTypeEnum } from '@api/transport/enums';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { TransportationServiceProxy } from '@api/transport/transportation-service';
import { PositionTypeEnum } from '@api/waybills/enums';
import { SidedListPageBase } from '@freight/sided-list-page-base';
import { tripSide } from '@freight/trip-side';
import { wayOf } from '@freight/way';
import { plainList } from '@kiv/list/plain-list';
import { cargoOf, tripTitle } from './trip';

/** The trips that leave the current branch, or that arrive there. */
@Component({
  selector: 'app-transportation-list',
  imports: [plainList],
  template: `
    <kiv-list-frame [heading]="heading()" [page]="this">
      <kiv-list-row
        *kivRow="let trip of kivListManger"
        [text]="title(trip)"
        [note]="way(trip.startingPlace, trip.endPlace)"
        (open)="openRecord(trip)"
      >
        <button type="button" class="kiv-step" (kivTap)="showDetail(trip)">详情</button>
        <button type="button" class="kiv-step" (kivTap)="transportationList(trip)">清单</button>
      </kiv-list-row>
    </kiv-list-frame>
  `,
})
export class TransportationListPage extends SidedListPageBase<TransportationListDto, GetTransportationsInput> {
  private readonly transportationServiceProxy = inject(TransportationServiceProxy);
  /** The overview's tiles lead to the trips of one service. */
  private readonly service = computed(() => Number(this.address()['transportationServiceType']) || undefined);
  /**
   * A numeric enum also maps its values back to their names, so the heading is the name of the
   * service. Without a service, or with a number the enum lacks, the lookup gives undefined and
   * the general heading stands in. The `!` only quiets the compiler.
   */
  protected readonly heading = computed(() => TransportationServiceTypeEnum[this.service()!] ?? 'Transportations');
  protected readonly title = tripTitle;
  protected readonly way = wayOf;

  readonly query = new GetTransportationsInput();
  override readonly rights = 'Pages.Tenant.Transportations';
  protected override readonly period = 'operationTime';
  /**
   * The dynamic imports here and below load a screen's code when it is first asked for, which
   * keeps it out of the list's own bundle.
   */
  override readonly drawer = () => import('./transportation-query.page').then((m) => m.TransportationQueryPage);
  override readonly form = () =>
    import('./form/create-or-edit-transportation.page').then((m) => m.CreateOrEditTransportationPage);
  /**
   * An arrow function keeps `this`, so the base class can pass it around as a plain function.
   */
  readonly ask = (input: GetTransportationsInput) => this.transportationServiceProxy.getTransportations(input);

  /**
   * Address parameters are strings, hence the comparison with 'true'. With a service, a missing
   * esQuery counts as false; without one the address decides no side and the result is undefined.
   */
  protected override sideIn({ esQuery }: Params): boolean | undefined {
    return this.service() ? esQuery === 'true' : undefined;
  }
  /**
   * The side from the base class is only a proposal: tripSide settles it together with the
   * service.
   */
  protected override side(): boolean | undefined {
    return tripSide(this.service(), super.side());
  }

  /**
   * The inherited conditions are spread last, so they win if they also contain
   * transportationServiceType.
   */
  protected override conditions(): Partial<GetTransportationsInput> {
    return { transportationServiceType: this.service(), ...super.conditions() };
  }

  async showDetail(transportation: TransportationListDto): Promise<void> {
    const screen = () => import('./transportation-detail.component').then((m) => m.TransportationDetailComponent);
    // The key `transportation` has to match the required input of the detail component, which
    // shows this record and does not load it by its id.
    await this.openScreen(screen, { recordId: transportation.id, transportation });
  }

  /** The cargo of the trip. */
  async transportationList(transportation: TransportationListDto): Promise<void> {
    // The display mode is fixed at the moment of opening: a main line trip with ssDeparted set
    // opens with SSList, and the same trip before that with CurrentList.
    const inputs = {
      title: 'TransportationList',
      positionType: PositionTypeEnum.Transportation,
      positionId: transportation.id,
      displayMode: cargoOf(transportation),
      transportation,
    };
    const screen = () => import('../stocks/position-cargo-bill-list.page').then((m) => m.PositionCargoBillListPage);
    await this.openScreen(screen, inputs);
  }
}
