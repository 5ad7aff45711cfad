/*
 * Takes a user through confirming a bill's warning or withdrawing that confirmation. The bill's
 * present state picks the action, the action and the warning level pick the right, and the server
 * is called only after the user agrees. The bill passed in isn't changed: the caller gets the new
 * values, or undefined if nothing was done. Its fields use `inject`, so an instance must be
 * created in an injection context.
 */
import { inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { PermissionCheckerService } from '@platform/framework/services';

type Change = Pick<BillListDto, 'billWarningType' | 'isWarningConfirmed'>;

/** Warnings that the server puts on a bill, and their confirmation by those who may. */
export class BillWarnings {
  private readonly billService = inject(BillServiceProxy);
  private readonly localization = inject(AppLocalizationService);
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly permission = inject(PermissionCheckerService);

  /** Confirms or withdraws, or only shows the warning to a user without the right. Gives the changed fields. */
  async confirmOrDisconfirm(bill: BillListDto): Promise<Change | undefined> {
    const action = bill.isWarningConfirmed ? 'Disconfirm' : 'Confirm';
    const tip = (bill.warningTip ?? '').replaceAll('\r\n', '\n');
    // A confirmed bill of level 3 needs `DisconfirmWarning3`, so the right to confirm doesn't
    // include the right to withdraw.
    if (!this.permission.isGranted(`Pages.Tenant.Bills.${action}Warning${bill.billWarningLevel}`)) {
      await this.alert.warn(tip);
      return undefined;
    }
    const question = this.localization.l(action + 'WarningMessage', bill.billNumber);
    if (!(await this.alert.confirm(`${tip}\n${question}`))) return undefined;

    const confirmed = action === 'Confirm';
    const request = confirmed ? this.billService.confirmWarning(bill.id) : this.billService.disconfirmWarning(bill.id);
    // The type is taken from the server's answer, as it may differ from the one on the bill. If
    // the request fails, the error leaves the method here, before the success message.
    const { billWarningType } = await firstValueFrom(request);
    void this.toast.success(this.localization.l(confirmed ? 'WarningIsConfirmed' : 'WarningIsDisconfirmed'));
    return { billWarningType, isWarningConfirmed: confirmed };
  }
}
