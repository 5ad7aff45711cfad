import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRecordNews } from '@kiv/record/record-news';
import { PermissionCheckerService } from '@platform/framework/services';

/** A record on which the server may put a warning. */
interface Warned {
  id?: Id;
  isWarningConfirmed?: boolean;
  warningTip?: string;
}

/** What differs from one kind of record to another. */
interface WarningKind<T extends Warned> {
  /** The kind of record, as its rights begin: "Pages.Tenant.Bills". */
  rights: string;
  /** The right to confirm or to withdraw, such as "Pages.Tenant.Bills.ConfirmWarning1". */
  right: (record: T, action: 'Confirm' | 'Disconfirm') => string;
  /** What the question calls the record. */
  subject: (record: T) => string | undefined;
  /** The answers are the whole record as its lists show it. */
  service: {
    confirmWarning(id: Id): Observable<T | null>;
    disconfirmWarning(id: Id): Observable<T | null>;
  };
}

/** Warnings of the server, and their confirmation by those who may. Created by the screen that shows them. */
export class KivWarnings<T extends Warned> {
  private readonly localization = inject(AppLocalizationService);
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly permission = inject(PermissionCheckerService);
  private readonly news = inject(KivRecordNews);

  constructor(private readonly kind: WarningKind<T>) {}

  /** Confirms or withdraws, or only shows the warning to a user without the right. */
  @preventRepeatedTaps()
  async confirmOrDisconfirmWarning(record: T): Promise<void> {
    const action = record.isWarningConfirmed ? 'Disconfirm' : 'Confirm';
    const tip = (record.warningTip ?? '').replaceAll('\r\n', '\n');
    if (!this.permission.isGranted(this.kind.right(record, action))) return this.alert.warn(tip);
    const question = this.localization.l(action + 'WarningMessage', this.kind.subject(record));
    if (!(await this.alert.confirm(`${tip}\n${question}`))) return;

    const { service, rights } = this.kind;
    const answer = action === 'Confirm' ? service.confirmWarning(record.id!) : service.disconfirmWarning(record.id!);
    await this.news.change({ kind: rights, id: record.id }, answer);
    void this.toast.success(this.localization.l(`WarningIs${action}ed`));
  }
}
