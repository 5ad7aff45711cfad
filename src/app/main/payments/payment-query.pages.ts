/*
 * Defines the query drawers for incomes and outgoes. Both build their rows through rowsWith, which
 * fixes the order and the shared conditions, and each passes in its own time, type and order
 * number. The frame receives the page itself and so has access to the rows and the starting
 * values.
 */
import { Component } from '@angular/core';
import { PaymentTypeEnum, SettlementTypeEnum } from '@api/finance/enums';
import type { GetIncomesInput } from '@api/finance/income-query';
import type { GetOutgoesInput } from '@api/finance/outgo-query';
import type { KivFormElement } from '@kiv/form/definition';
import { bounds, choices, period, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

/** What both drawers ask for, between the rows that are their own. */
const rowsWith = (time: KivFormElement, type: KivFormElement, order: KivFormElement): KivFormElement[] => [
  time,
  choices('PaymentType', PaymentTypeEnum, { field: 'paymentTypes', placeholder: '全部支付类型' }),
  bounds('Amount'),
  choices('SettlementType', SettlementTypeEnum, { field: 'settlementTypes', placeholder: '全部结算类型' }),
  type,
  text('AccountType', { placeholder: '请输入记账类型' }),
  text('RelatedPerson', { placeholder: '请输入相关人' }),
  text('RelatedObject', { placeholder: '相关单据编号' }),
  order,
];

@Component({
  selector: 'app-income-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class IncomeQueryPage extends KivQueryPageBase<GetIncomesInput> {
  /**
   * The arguments are placed by position: the period comes first, the type after the settlement
   * types, and the order number last. tenantSettings can be read here because the fields of a base
   * class are initialized before those of the derived class.
   */
  readonly rows = rowsWith(
    period('IncomeOperationTime', 'operationTime', this.tenantSettings.querySpan),
    text('IncomeType', { placeholder: '请输入收入类型' }),
    text('OutTradeNo', { placeholder: '商户订单号' }),
  );

  protected override initial() {
    // Empty lists stand for no choice, which the placeholders word as all types. The keys must
    // match the field names in rowsWith.
    return { paymentTypes: [], settlementTypes: [] };
  }
}

@Component({
  selector: 'app-outgo-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class OutgoQueryPage extends KivQueryPageBase<GetOutgoesInput> {
  /**
   * The period has its own label but fills the same operationTime as for incomes. Outgoes are
   * looked up by refund number where incomes use the merchant's order number.
   */
  readonly rows = rowsWith(
    period('OutgoOperationTime', 'operationTime', this.tenantSettings.querySpan),
    text('OutgoType', { placeholder: '请输入支出类型' }),
    text('OutRefundNo', { placeholder: '退款单号' }),
  );

  protected override initial() {
    return { paymentTypes: [], settlementTypes: [] };
  }
}
