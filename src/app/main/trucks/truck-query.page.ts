/*
 * Declares which fields trucks can be searched by and leaves the display to the query frame, which
 * gets the page itself; field names start with a capital, unlike record members such as
 * plateNumber.
 */
import { Component } from '@angular/core';
import type { GetTrucksInput } from '@api/transport/truck-records';
import { phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-truck-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class TruckQueryPage extends KivQueryPageBase<GetTrucksInput> {
  readonly rows = [text('PlateNumber'), text('TrailerName'), text('Contact'), phone('MobilePhone'), phone('Telephone')];
}
