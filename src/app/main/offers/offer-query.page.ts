import { Component } from '@angular/core';
import type { GetOffersInput } from '@api/trade/offer-query';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { missing, period, phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-offer-query',
  imports: [KivQueryFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-query-frame [page]="this" />`,
})
export class OfferQueryPage extends KivQueryPageBase<GetOffersInput> {
  readonly rows = [
    period('OfferOperationTime', 'operationTime', { days: this.tenantSettings.int('DefaultQueryDays') }),
    text('OfferNumber', { placeholder: '请输入单号' }),
    text('SenderName', { placeholder: '请输入发货方' }),
    phone('SenderMobilePhone', { placeholder: '请输入手机号码' }),
    text('CustomerCode', { placeholder: '请输入客户代码' }),
    text('ReceiverName', { placeholder: '请输入收货方' }),
    phone('ReceiverMobilePhone', { placeholder: '请输入手机号码' }),
    missing('检查&审批', { isChecked: '未检查', isApproved1: '未一审', isApproved2: '未二审', isApproved3: '未三审' }),
  ];
}
