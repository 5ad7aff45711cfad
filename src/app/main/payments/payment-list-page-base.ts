import { Directive, input } from '@angular/core';
import type { Id, RecordMethods } from '@api/core/record';
import type { ObjectTypeEnum } from '@api/finance/enums';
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
  /** The payments that an opener wants to see. */
  readonly payments = input<{ id?: Id; objectType?: ObjectTypeEnum; objectId?: Id }>({});

  protected override conditions(): Partial<Q> {
    if (this.isOverPage) return this.payments() as Partial<Q>;
    const period = periodOf(this.query, 'operationTime', this.tenantSettings.querySpan);
    return period as Partial<Q>;
  }
}
