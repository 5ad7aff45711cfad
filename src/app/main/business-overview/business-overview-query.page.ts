import { Component } from '@angular/core';
import { esQueryAt } from '@freight/es-query';
import { esQuery } from '@freight/query-rows';
import type { KivFormElement } from '@kiv/form/definition';
import { text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { OverviewPeriodFieldComponent } from './overview-period-field.component';
import type { OverviewPeriod, OverviewQuery } from './overview-query';

const period = (title: string, params: OverviewPeriod): KivFormElement =>
  text(title, { component: OverviewPeriodFieldComponent, field: 'queryTimeRange', params });

@Component({
  selector: 'app-business-overview-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class BusinessOverviewQueryPage extends KivQueryPageBase<OverviewQuery> {
  readonly rows = [
    period('今日', 'day'),
    period('昨日', 'yesterday'),
    period('本周', 'week'),
    period('本月', 'month'),
    period('自定义', 'custom'),
    esQuery,
  ];

  protected override initial(): Partial<OverviewQuery> {
    return { queryTimeRange: 'day', esQuery: esQueryAt(this.kivBranch.current) ?? false };
  }

  override reset(): void {
    super.reset();
    void this.close(true);
  }
}
