import { inject } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { PermissionCheckerService } from '@platform/framework/services';

/** A record on which the server may put a warning. */
export interface Warned {
  id?: Id;
  isWarningConfirmed?: boolean;
  warningTip?: string;
}

/** What differs from one kind of record to another. */
export interface WarningKind<T extends Warned, A> {
  /** The right to confirm or to withdraw, such as "Pages.Tenant.Bills.ConfirmWarning1". */
  right: (record: T, action: 'Confirm' | 'Disconfirm') => string;
  /** What the question calls the record. */
  subject: (record: T) => string | undefined;
  service: {
    confirmWarning(id: Id): Observable<A>;
    disconfirmWarning(id: Id): Observable<A>;
  };
}

/** Warnings of the server, and their confirmation by those who may. Created by the screen that shows them. */
export class KivWarnings<T extends Warned, A> {
  private readonly localization = inject(AppLocalizationService);
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly permission = inject(PermissionCheckerService);

  constructor(private readonly kind: WarningKind<T, A>) {}

  /** Confirms or withdraws, or only shows the warning to a user without the right. Gives the server's answer. */
  async confirmOrDisconfirm(record: T): Promise<A | undefined> {
    const action = record.isWarningConfirmed ? 'Disconfirm' : 'Confirm';
    const tip = (record.warningTip ?? '').replaceAll('\r\n', '\n');
    if (!this.permission.isGranted(this.kind.right(record, action))) {
      await this.alert.warn(tip);
      return undefined;
    }
    const question = this.localization.l(action + 'WarningMessage', this.kind.subject(record));
    if (!(await this.alert.confirm(`${tip}\n${question}`))) return undefined;

    const { service } = this.kind;
    const isConfirming = action === 'Confirm';
    const answer = await firstValueFrom(
      isConfirming ? service.confirmWarning(record.id!) : service.disconfirmWarning(record.id!),
    );
    void this.toast.success(this.localization.l(isConfirming ? 'WarningIsConfirmed' : 'WarningIsDisconfirmed'));
    return answer;
  }
}
