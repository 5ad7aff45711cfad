/*
 * Lists the warehouses by name, fetched with a GetWarehousesInput through the warehouse service. A
 * row leads two ways: opening it goes to the inherited openRecord, and its button goes to
 * warehouseList, which shows the stock kept there. The search drawer, the edit form and the stock
 * screen are all imported on demand.
 */
import { Component, inject } from '@angular/core';
import { GetWarehousesInput, type WarehouseListDto } from '@api/transport/warehouse-records';
import { WarehouseServiceProxy } from '@api/transport/warehouse-service';
import { PositionTypeEnum } from '@api/waybills/enums';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';

/** The warehouses of the current branch. */
@Component({
  selector: 'app-warehouse-list',
  imports: [plainList],
  template: `
    <kiv-list-frame heading="Warehouses" [page]="this">
      <kiv-list-row
        *kivRow="let warehouse of kivListManger"
        [text]="warehouse.warehouseName"
        (open)="openRecord(warehouse)"
      >
        <button type="button" class="kiv-step" (kivTap)="warehouseList(warehouse)">清单</button>
      </kiv-list-row>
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

  /** The cargo that lies in it. */
  async warehouseList({ id }: WarehouseListDto): Promise<void> {
    // Passed on as a function, not called here, so openScreen decides when the import starts.
    const stock = () => import('../stocks/position-cargo-bill-list.page').then((m) => m.PositionCargoBillListPage);
    // The stock screen is named for positions in general, so the id goes along with a type that
    // says it belongs to a warehouse.
    await this.openScreen(stock, { title: 'WarehouseList', positionType: PositionTypeEnum.Warehouse, positionId: id });
  }
}
