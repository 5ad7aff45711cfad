import { Component, inject } from '@angular/core';
import { GetWarehousesInput, type WarehouseListDto } from '@api/transport/warehouse-records';
import { WarehouseServiceProxy } from '@api/transport/warehouse-service';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { KivListRowComponent } from '@kiv/list/list-row.component';
import { KivRowDirective } from '@kiv/list/row.directive';

/** The warehouses of the current branch. */
@Component({
  selector: 'app-warehouse-list',
  imports: [KivListFrameComponent, KivListRowComponent, KivRowDirective],
  providers: [KivListManger],
  template: `
    <kiv-list-frame heading="Warehouses" [page]="this">
      <kiv-list-row
        *kivRow="let warehouse of kivListManger"
        [text]="warehouse.warehouseName"
        (open)="openRecord(warehouse)"
      />
    </kiv-list-frame>
  `,
})
export class WarehouseListPage extends KivListPageBase<WarehouseListDto, GetWarehousesInput> {
  private readonly warehouseServiceProxy = inject(WarehouseServiceProxy);

  readonly query = new GetWarehousesInput();
  override readonly rights = 'Pages.Tenant.Warehouses';
  override readonly drawer = () => import('./warehouse-query.page').then((m) => m.WarehouseQueryPage);
  override readonly form = () => import('./create-or-edit-warehouse.page').then((m) => m.CreateOrEditWarehousePage);
  readonly ask = (input: GetWarehousesInput) => this.warehouseServiceProxy.getWarehouses(input);
}
