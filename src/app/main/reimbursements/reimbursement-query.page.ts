/*
 * Builds the filter form of the reimbursement list: its rows and the values it starts from. Two
 * tenant settings shape the status row, one that turns it on and one that lists the statuses.
 */
import { Component } from '@angular/core';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { GetReimbursementsInput } from '@api/finance/reimbursement-query';
import { KivEnum } from '@kiv/enum/enum';
import { choices, longText, period, tags, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { offeredStatuses, startingConditions } from './reimbursement-conditions';

@Component({
  selector: 'app-reimbursement-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class ReimbursementQueryPage extends KivQueryPageBase<GetReimbursementsInput> {
  /**
   * Set up once, while the page is constructed, so a later change of a tenant setting does not
   * alter an open page. Spreading an empty array leaves no gap when the status row is off.
   */
  readonly rows = [
    period('ReimbursementOperationTime', 'operationTime', this.tenantSettings.querySpan),
    choices('SettlementType', SettlementTypeEnum, {
      field: 'settlementTypes',
      placeholder: '全部结算类型',
      // Only costs are laid out by somebody.
      params: KivEnum.getEnumItems(SettlementTypeEnum).filter(({ name }) => /^(Bill|Transportation)Cost/.test(name!)),
    }),
    text('RelatedPerson'),
    text('RelatedObject'),
    longText('Remark'),
    ...(this.tenantSettings.isOn('DisplayReimbursementQueryConditionTabs') ? [this.statuses()] : []),
  ];

  protected override initial() {
    // Each call gives a new object with a new array, so edits to one set of conditions do not
    // reach another.
    return startingConditions(this.tenantSettings);
  }

  private statuses() {
    const offered = offeredStatuses(this.tenantSettings.text('ReimbursementQueryConditionTabs'));
    // With 1 and 3 offered, the tags are All, ReimbursementStatus1 and ReimbursementStatus3; with
    // none offered, All stands alone. All carries the status key with undefined instead of leaving
    // the key out.
    return tags('报销状态', [
      { text: 'All', values: { reimbursementStatus: undefined } },
      ...offered.map((status) => ({ text: 'ReimbursementStatus' + status, values: { reimbursementStatus: status } })),
    ]);
  }
}
