/*
 * Declares the fields warehouses can be searched by, name and contact as texts and both numbers as
 * phone rows, and hands the page to the query frame for display.
 */
import { Component } from '@angular/core';
import type { GetWarehousesInput } from '@api/transport/warehouse-records';
import { phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-warehouse-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class WarehouseQueryPage extends KivQueryPageBase<GetWarehousesInput> {
  readonly rows = [text('WarehouseName'), text('Contact'), phone('MobilePhone'), phone('Telephone')];
}
