import { Directive, input } from '@angular/core';
import type { RecordMethods } from '@api/core/record';
import { periodOf } from '@kiv/format/period';
import { KivListPageBase } from '@kiv/list/list-page-base';
import type { Dayjs } from '@platform/date';

interface PaymentQuery extends RecordMethods {
  operationTimeFrom?: Dayjs;
  operationTimeTo?: Dayjs;
}

/**
 * The incomes or the outgoes of the current branch. Opened over another screen, those that its query names, whenever they
 * were paid.
 */
@Directive()
export abstract class PaymentListPageBase<T extends object, Q extends PaymentQuery> extends KivListPageBase<T, Q> {
  /** What the opener calls the list. */
  readonly title = input<string>();

  protected override conditions(): Partial<Q> {
    if (this.isOverPage) return {};
    const period = periodOf(this.query, 'operationTime', this.tenantSettings.querySpan);
    return period as Partial<Q>;
  }
}
