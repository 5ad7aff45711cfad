/*
 * Offers the conditions for the list of outsourcing bills. Its rows write into a query of two
 * nested parts: most describe the outsourcing bill, and the last one searches the bill itself.
 */
import { Component } from '@angular/core';
import { GetOutsourcingBillsInput, type GetOutsourcingBillAndBillsInput } from '@api/finance/outsourcing-bill-query';
import { GetBillsInput } from '@api/waybills/bill-query';
import { period, phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-outsourcing-bill-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class OutsourcingBillQueryPage extends KivQueryPageBase<GetOutsourcingBillAndBillsInput> {
  /**
   * Each path names the nested part before the field, so a row without its prefix would address
   * the outer query instead.
   */
  readonly rows = [
    period('OutsourcingBillOperationTime', 'outsourcingBill.operationTime', this.tenantSettings.querySpan),
    text('PartnerName', { field: 'outsourcingBill.partnerName' }),
    phone('PartnerMobilePhone', { field: 'outsourcingBill.partnerMobilePhone' }),
    text('OutsourcingBillNumber', { field: 'outsourcingBill.outsourcingBillNumber' }),
    this.filter('其他', 'bill.filter', 'SenderName', 'ReceiverName', 'BillNumber', 'CargoNumber'),
  ];

  /**
   * Both parts have to exist from the start, since the rows' paths lead into them. New objects are
   * made on each call, so none is shared.
   */
  protected override initial(): Partial<GetOutsourcingBillAndBillsInput> {
    return { outsourcingBill: new GetOutsourcingBillsInput(), bill: new GetBillsInput() };
  }
}
