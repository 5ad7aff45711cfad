/*
 * Builds the search form for appointment orders out of a creation period and text and phone rows
 * for the cargo, the sender and the receiver. The frame gets the page itself and so reads `rows`
 * from it.
 */
import { Component } from '@angular/core';
import type { GetAppointmentOrdersInput } from '@api/trade/appointment-order-query';
import { period, phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-appointment-order-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class AppointmentOrderQueryPage extends KivQueryPageBase<GetAppointmentOrdersInput> {
  /**
   * `tenantSettings` can be read here because fields of a base class are set before those of its
   * subclass.
   */
  readonly rows = [
    period('CreationTime', 'creationTime', this.tenantSettings.querySpan),
    text('CargoName', { placeholder: '请输入品名' }),
    text('SenderName', { placeholder: '请输入发货方' }),
    phone('SenderMobilePhone', { placeholder: '请输入手机号码' }),
    text('ReceiverName', { placeholder: '请输入收货方' }),
    phone('ReceiverMobilePhone', { placeholder: '请输入手机号码' }),
  ];
}
