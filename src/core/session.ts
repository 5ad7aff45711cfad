/*
 * Holds the login information that `init` fetches from the server, and answers questions about the
 * user and tenant from it. Until `init` has succeeded the fields are undefined, so the names read
 * as empty and no tenant counts as current. A change of tenant isn't applied to these fields: it
 * is stored, and the page loads anew.
 */
import { inject, Injectable } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import type {
  ApplicationInfoDto,
  TenantLoginInfoDto,
  UiCustomizationSettingsDto,
  UserLoginInfoDto,
} from '@api/identity/session-records';
import { SessionServiceProxy } from '@api/identity/session-service';
import { setTenantId } from '@platform/framework/cookies';
import { MultiTenancyService } from '@platform/framework/services';
import { loadPage } from './load-page';

/** Who is signed in, as the server reports it. Loaded once per start; signing in or out starts the client anew. */
@Injectable({ providedIn: 'root' })
export class AppSessionService {
  private readonly sessionService = inject(SessionServiceProxy);
  private readonly multiTenancy = inject(MultiTenancyService);

  application?: ApplicationInfoDto;
  theme?: UiCustomizationSettingsDto;
  user?: UserLoginInfoDto;
  tenant?: TenantLoginInfoDto;

  get userId(): Id | undefined {
    return this.user?.id;
  }
  get tenancyName(): string {
    return this.tenant?.tenancyName ?? '';
  }
  get tenantName(): string {
    return this.tenant?.name ?? '';
  }
  get tenantId(): Id | undefined {
    return this.tenant?.id;
  }

  /**
   * Rejects when the request fails or the answer is empty, and then leaves the fields as they
   * were.
   */
  async init(): Promise<UiCustomizationSettingsDto | undefined> {
    const answer = await firstValueFrom(this.sessionService.getCurrentLoginInformations());
    if (!answer) throw new Error('The server sent no login information.');
    ({ application: this.application, user: this.user, tenant: this.tenant, theme: this.theme } = answer);
    return this.theme;
  }

  /**
   * With multi-tenancy this gives `acme\admin` for a tenant's user and `.\admin` for a user
   * without a tenant.
   */
  getShownLoginName(): string {
    const name = this.user?.userName ?? '';
    return this.multiTenancy.isEnabled ? `${this.tenant ? this.tenancyName : '.'}\\${name}` : name;
  }

  /**
   * Null, an empty string, zero and negative ids all mean no tenant, which matches a session
   * without one. Ids are compared as strings, so 3 and `'3'` are equal.
   */
  isCurrentTenant(tenantId?: Id | null): boolean {
    const given = !!tenantId && !(Number(tenantId) <= 0);
    return this.tenant ? given && String(tenantId) === String(this.tenantId) : !given;
  }

  /** True when the tenant was switched and the client starts anew. */
  changeTenantIfNeeded(tenantId?: Id | null): boolean {
    if (this.isCurrentTenant(tenantId)) return false;
    setTenantId(tenantId);
    loadPage();
    return true;
  }
}
