/*
 * Builds the search form for bills: the shared search rows, a choice of warning level, and the
 * shared `esQuery` row at the end. Each choice carries the value it gives to `billWarningLevel`.
 */
import { Component } from '@angular/core';
import type { GetBillsInput } from '@api/waybills/bill-query';
import { esQuery, searchRows } from '@freight/query-rows';
import { tags } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-bill-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class BillQueryPage extends KivQueryPageBase<GetBillsInput> {
  /**
   * Undefined and 0 aren't interchangeable here: undefined belongs to `All`, so it sets no level,
   * while 0 is the value sent for `AllBillWarningLevels`. Levels 1 to 3 stand for themselves.
   */
  readonly rows = [
    ...searchRows('Bill', this.tenantSettings.querySpan),
    tags('警告类型', [
      { text: 'All', values: { billWarningLevel: undefined } },
      ...[1, 2, 3].map((level) => ({ text: `BillWarningLevel${level}`, values: { billWarningLevel: level } })),
      { text: 'AllBillWarningLevels', values: { billWarningLevel: 0 } },
    ]),
    esQuery,
  ];
}
