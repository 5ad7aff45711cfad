import { Component, input } from '@angular/core';
import type { GetBillsInput } from '@api/waybills/bill-query';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import type { Condition } from '@kiv/query/conditions';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';

@Component({
  selector: 'app-bill-query',
  imports: [KivQueryFrameComponent],
  template: `
    <kiv-query-frame
      [conditions]="conditions"
      [query]="getBillsInput()"
      (cancel)="close()"
      (reset)="rest()"
      (confirm)="close(true)"
    />
  `,
})
export class BillQueryPage extends KivModalPageBase<true> {
  /** The list's own record. */
  readonly getBillsInput = input.required<GetBillsInput>();

  readonly conditions: Condition[] = [
    {
      kind: 'period',
      label: this.l('BillOperationTime'),
      from: 'operationTimeFrom',
      to: 'operationTimeTo',
      days: this.setting.getInt('TenantSettingNames.DefaultQueryDays'),
    },
    { kind: 'text', label: this.l('BillNumber'), field: 'billNumber', placeholder: '请输入单号' },
    { kind: 'text', label: this.l('SenderName'), field: 'senderName', placeholder: '请输入发货方' },
    {
      kind: 'text',
      label: this.l('SenderMobilePhone'),
      field: 'senderMobilePhone',
      placeholder: '请输入手机号码',
      type: 'tel',
    },
    { kind: 'text', label: this.l('CustomerCode'), field: 'customerCode', placeholder: '请输入客户代码' },
    { kind: 'text', label: this.l('ReceiverName'), field: 'receiverName', placeholder: '请输入收货方' },
    {
      kind: 'text',
      label: this.l('ReceiverMobilePhone'),
      field: 'receiverMobilePhone',
      placeholder: '请输入手机号码',
      type: 'tel',
    },
    {
      kind: 'missing',
      label: '检查&审批',
      tags: [
        { text: '未检查', field: 'isChecked' },
        { text: '未一审', field: 'isApproved1' },
        { text: '未二审', field: 'isApproved2' },
        { text: '未三审', field: 'isApproved3' },
      ],
    },
    {
      kind: 'choice',
      label: '警告类型',
      field: 'billWarningLevel',
      tags: [
        { text: this.l('All') },
        { text: this.l('BillWarningLevel1'), value: 1 },
        { text: this.l('BillWarningLevel2'), value: 2 },
        { text: this.l('BillWarningLevel3'), value: 3 },
        { text: this.l('AllBillWarningLevels'), value: 0 },
      ],
    },
    {
      kind: 'choice',
      label: '网点类型',
      field: 'esQuery',
      rest: false,
      tags: [
        { text: this.l('SSQuery'), value: false },
        { text: this.l('ESQuery'), value: true },
      ],
    },
  ];

  /** Clears every condition; without a period of its own the query asks for the default one. */
  rest(): void {
    this.getBillsInput().init({});
  }
}
