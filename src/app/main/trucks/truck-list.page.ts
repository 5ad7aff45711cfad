/*
 * Lists trucks by plate number and fetches them from the truck service with a GetTrucksInput. The
 * generic parameters tie the two together: rows are TruckListDto, and ask accepts the same type as
 * query. The drawer and the form are functions around dynamic imports, so this page doesn't pull
 * in their code when it loads itself.
 */
import { Component, inject } from '@angular/core';
import { GetTrucksInput, type TruckListDto } from '@api/transport/truck-records';
import { TruckServiceProxy } from '@api/transport/truck-service';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';

/** The trucks of the current branch. */
@Component({
  selector: 'app-truck-list',
  imports: [plainList],
  template: `
    <kiv-list-frame heading="Trucks" [page]="this">
      <kiv-list-row *kivRow="let truck of kivListManger" [text]="truck.plateNumber" (open)="openRecord(truck)" />
    </kiv-list-frame>
  `,
})
export class TruckListPage extends KivListPageBase<TruckListDto, GetTrucksInput> {
  private readonly truckServiceProxy = inject(TruckServiceProxy);

  readonly query = new GetTrucksInput();
  override readonly rights = 'Pages.Tenant.Trucks';
  override readonly drawer = () => import('./truck-query.page').then((m) => m.TruckQueryPage);
  override readonly form = () => import('./create-or-edit-truck.page').then((m) => m.CreateOrEditTruckPage);
  readonly ask = (input: GetTrucksInput) => this.truckServiceProxy.getTrucks(input);
}
