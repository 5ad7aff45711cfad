/*
 * Describes the search form for trips as a list of rows, which the generic query frame draws and
 * the base class manages.
 */
import { Component } from '@angular/core';
import type { GetTransportationsInput } from '@api/transport/transportation-query';
import { esQuery } from '@freight/query-rows';
import { period, phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-transportation-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class TransportationQueryPage extends KivQueryPageBase<GetTransportationsInput> {
  /**
   * Built once with the page, so a later change of the tenant's querySpan does not reach an open
   * one. The period is bound to operationTime, the same field that the trip list names as its
   * period.
   */
  readonly rows = [
    period('TransportationOperationTime', 'operationTime', this.tenantSettings.querySpan),
    text('TransportationName', { placeholder: '请输入运输名称' }),
    text('Contact', { placeholder: '请输入联系人' }),
    phone('MobilePhone', { placeholder: '请输入手机号码' }),
    esQuery,
  ];
}
