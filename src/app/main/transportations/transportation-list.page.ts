import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params } from '@angular/router';
import { skip } from 'rxjs';
import { TransportationServiceTypeEnum } from '@api/transport/enums';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { TransportationServiceProxy } from '@api/transport/transportation-service';
import { PositionTypeEnum } from '@api/waybills/enums';
import { esQueryAt } from '@freight/es-query';
import { wayOf } from '@freight/way';
import { KivListPageBase } from '@kiv/list/list-page-base';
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
export class TransportationListPage extends KivListPageBase<TransportationListDto, GetTransportationsInput> {
  private readonly transportationServiceProxy = inject(TransportationServiceProxy);
  private readonly addresses = inject(ActivatedRoute).queryParams;
  private readonly address = toSignal<Params, Params>(this.addresses, { initialValue: {} });
  /** The overview's tiles lead to the trips of one service, on the side that was chosen there. */
  private readonly service = computed(() => Number(this.address()['transportationServiceType']) || undefined);
  protected readonly heading = computed(() => TransportationServiceTypeEnum[this.service()!] ?? 'Transportations');
  protected readonly title = tripTitle;
  protected readonly way = wayOf;

  readonly query = new GetTransportationsInput();
  override readonly rights = 'Pages.Tenant.Transportations';
  protected override readonly period = 'operationTime';
  override readonly drawer = () => import('./transportation-query.page').then((m) => m.TransportationQueryPage);
  override readonly form = () =>
    import('./form/create-or-edit-transportation.page').then((m) => m.CreateOrEditTransportationPage);
  readonly ask = (input: GetTransportationsInput) => this.transportationServiceProxy.getTransportations(input);

  constructor() {
    super();
    // The menu leads from a tile's trips to all of them without leaving the page.
    this.addresses.pipe(skip(1), takeUntilDestroyed()).subscribe(() => {
      this.kivListManger.clear();
      this.enter();
      void this.refresh();
    });
  }

  protected override enter(): void {
    const side = this.service() ? this.address()['esQuery'] === 'true' : esQueryAt(this.kivBranch.current);
    this.query.esQuery = side ?? this.query.esQuery;
  }

  protected override conditions(): Partial<GetTransportationsInput> {
    return { transportationServiceType: this.service(), ...super.conditions() };
  }

  async showDetail(transportation: TransportationListDto): Promise<void> {
    const screen = () => import('./transportation-detail.component').then((m) => m.TransportationDetailComponent);
    await this.openScreen(screen, { recordId: transportation.id, transportation });
  }

  /** The cargo of the trip. */
  async transportationList(transportation: TransportationListDto): Promise<void> {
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
