import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { GetTransportationsInput } from '@api/transport/transportation-query';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { TransportationServiceProxy } from '@api/transport/transportation-service';
import { PositionTypeEnum } from '@api/waybills/enums';
import { KivTapDirective } from '@kiv/card/tap.directive';
import { periodOf } from '@kiv/format/period';
import { esQueryAt } from '@kiv/list/es-query';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivListRowComponent } from '@kiv/list/list-row.component';
import { KivRowDirective } from '@kiv/list/row.directive';
import { cargoOf, tripRoute, tripTitle } from './trip';

/** The trips that leave the current branch, or that arrive there. */
@Component({
  selector: 'app-transportation-list',
  imports: [KivListFrameComponent, KivListRowComponent, KivRowDirective, KivTapDirective],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="Transportations" [page]="this">
      <kiv-list-row
        *kivRow="let trip of kivListManger"
        [text]="title(trip)"
        [note]="route(trip)"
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
  private readonly address = inject(ActivatedRoute);
  protected readonly title = tripTitle;
  protected readonly route = tripRoute;

  readonly query = new GetTransportationsInput();
  override readonly rights = 'Pages.Tenant.Transportations';
  override readonly drawer = () => import('./transportation-query.page').then((m) => m.TransportationQueryPage);
  override readonly form = () =>
    import('./create-or-edit-transportation.page').then((m) => m.CreateOrEditTransportationPage);
  readonly ask = (input: GetTransportationsInput) => this.transportationServiceProxy.getTransportations(input);

  /** The overview's tiles lead here with a service type and a side in the address. */
  protected override enter(): void {
    const { transportationServiceType, esQuery } = this.address.snapshot.queryParams;
    this.query.transportationServiceType = Number(transportationServiceType) || undefined;
    this.query.esQuery = esQuery === 'true' || (esQueryAt(this.kivBranch.current) ?? this.query.esQuery);
  }

  protected override conditions(): Partial<GetTransportationsInput> {
    return periodOf(this.query, 'operationTime', { days: this.tenantSettings.int('DefaultQueryDays') });
  }

  async showDetail(transportation: TransportationListDto): Promise<void> {
    await this.openForm({ recordId: transportation.id, transportation }, () =>
      import('./transportation-detail.component').then((m) => m.TransportationDetailComponent),
    );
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
    await this.openForm(inputs, () =>
      import('../stocks/position-cargo-bill-list.page').then((m) => m.PositionCargoBillListPage),
    );
  }
}
