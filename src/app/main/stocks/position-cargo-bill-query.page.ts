/*
 * Query form for the cargo in a stock, where the display mode decides which time row can be seen.
 * The rows are built from the list's query, while their visibility follows the form's present
 * values through `marks()`. The helpers of stock-query supply the modes, the time to pick and the
 * values a mode begins with.
 */
import { Component } from '@angular/core';
import { PositionTypeEnum } from '@api/waybills/enums';
import { ObjectPositionDisplayMode } from '@freight/object-position-display-mode';
import type { KivFormElement } from '@kiv/form/definition';
import type { Marks } from '@kiv/form/marks';
import { choice, period, time } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';
import { beginningOf, modesOf, timeToPick, type StockQuery } from './stock-query';

@Component({
  selector: 'app-position-cargo-bill-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class PositionCargoBillQueryPage extends KivQueryPageBase<StockQuery> {
  get rows(): KivFormElement[] {
    const modes = modesOf(this.query().positionType).map((value) => ({
      value,
      displayName: this.l(ObjectPositionDisplayMode[value]),
    }));
    // The 'All' entry put before these stations has no value, so choosing it names no station.
    const stations = this.kivBranch.end.map(({ id, name }) => ({ value: id, displayName: name }));
    return [
      choice('DisplayMode', modes),
      time('ReportTime', { field: 'objectPosition.reportTime' }),
      period('MoveInTime', 'objectPosition.moveInTime', this.tenantSettings.querySpan),
      period('MoveOutTime', 'objectPosition.moveOutTime', this.tenantSettings.querySpan),
      choice('EndStation', [{ displayName: this.l('All') }, ...stations], { field: 'bill.endStationId' }),
      this.filter('其他', 'bill.filter', 'SenderName', 'ReceiverName', 'BillNumber', 'CargoNumber'),
    ];
  }

  override ngOnInit(): void {
    super.ngOnInit();
    // Passes a function, not its result, so that the marks can be worked out afresh from the
    // form's values.
    this.kivDynamicForm.mark(() => this.marks());
    this.kivDynamicForm.restart('displayMode', beginningOf);
  }

  /** A warehouse's list asks by itself when the user is back. */
  override onClose(confirmed?: true): void {
    if (this.query().positionType !== PositionTypeEnum.Warehouse) super.onClose(confirmed);
  }

  /**
   * At most one of the three time rows is visible; if `timeToPick` names none of them, all are
   * hidden. The keys must equal the names given to the rows above.
   */
  private marks(): Marks {
    const time = timeToPick(this.kivDynamicForm.values as StockQuery);
    return {
      ReportTime: { invisible: time !== 'reportTime' },
      MoveInTime: { invisible: time !== 'moveInTime' },
      MoveOutTime: { invisible: time !== 'moveOutTime' },
    };
  }

  /**
   * Starts from `openingMode`, which the list sets from its own input, not from the mode picked in
   * the form.
   */
  protected override initial(): Partial<StockQuery> {
    return beginningOf(this.query().openingMode);
  }
}
