import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AutoNumberServiceProxy } from '@api/app-services/auto-number-service';
import { AutoNumberTypeEnum } from '@api/app-services/enums';
import { KivBranch } from '@core/branch';
import { TenantSettings } from '@core/tenant-settings';

/** Numbers that the server gives to new records. */
@Injectable({ providedIn: 'root' })
export class AutoNumber {
  private readonly autoNumberService = inject(AutoNumberServiceProxy);
  private readonly kivBranch = inject(KivBranch);
  private readonly tenantSettings = inject(TenantSettings);

  /** The current branch's next one; none where the users give the numbers. */
  async next(kind: 'Bill' | 'Offer' | 'Transportation'): Promise<string | undefined> {
    if (!this.tenantSettings.isOn(kind + 'AutoNumber')) return undefined;
    const { id, shortName } = this.kivBranch.current ?? {};
    const type = AutoNumberTypeEnum[`${kind}Number`];
    return (await firstValueFrom(this.autoNumberService.getAutoNumber(id, shortName ?? undefined, type))) ?? undefined;
  }
}
