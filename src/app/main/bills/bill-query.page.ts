import { Component } from '@angular/core';
import type { GetBillsInput } from '@api/waybills/bill-query';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { esQuery, missing, period, phone, tags, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-bill-query',
  imports: [KivQueryFrameComponent],
  providers: [KivDynamicForm],
  template: `<kiv-query-frame [page]="this" />`,
})
export class BillQueryPage extends KivQueryPageBase<GetBillsInput> {
  readonly rows = [
    period('BillOperationTime', 'operationTime', { days: this.tenantSettings.int('DefaultQueryDays') }),
    text('BillNumber', { placeholder: '请输入单号' }),
    text('SenderName', { placeholder: '请输入发货方' }),
    phone('SenderMobilePhone', { placeholder: '请输入手机号码' }),
    text('CustomerCode', { placeholder: '请输入客户代码' }),
    text('ReceiverName', { placeholder: '请输入收货方' }),
    phone('ReceiverMobilePhone', { placeholder: '请输入手机号码' }),
    missing('检查&审批', { isChecked: '未检查', isApproved1: '未一审', isApproved2: '未二审', isApproved3: '未三审' }),
    tags('警告类型', [
      { text: 'All', values: { billWarningLevel: undefined } },
      ...[1, 2, 3].map((level) => ({ text: `BillWarningLevel${level}`, values: { billWarningLevel: level } })),
      { text: 'AllBillWarningLevels', values: { billWarningLevel: 0 } },
    ]),
    esQuery,
  ];
}
