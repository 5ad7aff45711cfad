/*
 * Query forms hold the conditions for the three lists of settlements paired with a bill, a trip or
 * an outsourcing bill. A shared base builds the rows in `rowsWith()` and the first conditions in
 * `initial()`; each page adds its own period and filters. Fields are dotted paths, whose first
 * part picks the half of the query that a row belongs to.
 */
import { Component, Directive, input } from '@angular/core';
import type { RecordMethods } from '@api/core/record';
import { SettlementTypeEnum, type SettlementStatusEnum } from '@api/finance/enums';
import type {
  GetSettlementAndBillsInput,
  GetSettlementAndOutsourcingBillsInput,
  GetSettlementAndTransportationsInput,
} from '@api/finance/settlement-pair-query';
import type { GetSettlementsInput } from '@api/finance/settlement-query';
import { PaymentUnitEnum } from '@api/waybills/enums';
import type { KivFormElement } from '@kiv/form/definition';
import { choices, period, tags, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { anySettlement, billSpan } from './settlement-conditions';

/** The conditions of settlements beside what they settle: the other half of the query. */
@Directive()
abstract class SettlementQueryPageBase<
  Q extends RecordMethods & { settlement?: GetSettlementsInput },
> extends KivQueryPageBase<Q> {
  /**
   * The page's own rows stand between the fixed ones: its period first, the status tags last. The
   * default statuses give four tags: 'All' with value 0, then 'SettlementStatus1',
   * 'SettlementStatus2' and 'SettlementStatus13'. A new number therefore needs a text under the
   * matching key.
   */
  protected rowsWith(time: KivFormElement, others: KivFormElement[], statuses = [1, 2, 13]): KivFormElement[] {
    // The parameter `text` hides the imported row maker of that name inside this function.
    const status = (text: string, value: number) => ({ text, values: { 'settlement.settlementStatus': value } });
    return [
      time,
      choices('SettlementType', SettlementTypeEnum, {
        field: 'settlement.settlementTypes',
        placeholder: '全部结算类型',
      }),
      choices('PaymentUnit', PaymentUnitEnum, { field: 'settlement.paymentUnits', placeholder: '全部付款单位' }),
      ...others,
      tags('结算状态', [status('All', 0), ...statuses.map((value) => status('SettlementStatus' + value, value))]),
    ];
  }

  protected override initial(): Partial<Q> {
    return { settlement: anySettlement() } as Partial<Q>;
  }
}

@Component({
  selector: 'app-settlement-bill-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class SettlementBillQueryPage extends SettlementQueryPageBase<GetSettlementAndBillsInput> {
  /** What the list was opened for by a notification. */
  readonly settlementStatus = input<SettlementStatusEnum>();

  /**
   * A getter, not a field, because it reads an input, and inputs have no value from outside while
   * fields are initialized.
   */
  get rows(): KivFormElement[] {
    const span = billSpan(this.tenantSettings, this.settlementStatus());
    return this.rowsWith(
      period('BillOperationTime', 'bill.operationTime', span),
      [this.filter('其他信息', 'bill.filter', '发货方/客户代码/承运单号')],
      [1, 2, 13, 18],
    );
  }

  /**
   * Passes the status on just as the list does in `enter()`, so both start from the same
   * settlement conditions.
   */
  protected override initial(): Partial<GetSettlementAndBillsInput> {
    return { settlement: anySettlement(this.settlementStatus()) };
  }
}

/**
 * The invoice number stands among the page's own rows but belongs to the settlement half; the
 * other two conditions go to the `transportation` half.
 */
@Component({
  selector: 'app-settlement-transportation-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class SettlementTransportationQueryPage extends SettlementQueryPageBase<GetSettlementAndTransportationsInput> {
  /**
   * Built once at construction, which works because no input is read. The base constructor has
   * already run, but a later change of `querySpan` wouldn't reach these rows.
   */
  readonly rows = this.rowsWith(
    period('TransportationOperationTime', 'transportation.operationTime', this.tenantSettings.querySpan),
    [
      text('InvoiceNumber', { field: 'settlement.invoiceNumber' }),
      this.filter('其他信息', 'transportation.filter', 'TransportationName', 'Contact', 'MobilePhone'),
    ],
  );
}

@Component({
  selector: 'app-settlement-outsourcing-bill-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class SettlementOutsourcingBillQueryPage extends SettlementQueryPageBase<GetSettlementAndOutsourcingBillsInput> {
  /**
   * The prefix `outsourcingBill` must stay equal to the value of `settled` in the list page, where
   * the period and the branch are added to the same half.
   */
  readonly rows = this.rowsWith(
    period('OutsourcingBillOperationTime', 'outsourcingBill.operationTime', this.tenantSettings.querySpan),
    [
      text('OutsourcingBillNumber', { field: 'outsourcingBill.outsourcingBillNumber' }),
      this.filter('其他信息', 'outsourcingBill.filter', 'PartnerName', 'MobilePhone', 'Telephone'),
    ],
  );
}
