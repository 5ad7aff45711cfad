import { inject, Injectable } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type UrlTree } from '@angular/router';
import { AppSessionService } from '@core/session';
import { PermissionCheckerService } from '@platform/framework/services';

/** Who is signed in already goes on to the work, except for a single sign-in on behalf of another site. */
@Injectable()
export class AccountLoginGuard {
  private readonly session = inject(AppSessionService);
  private readonly permission = inject(PermissionCheckerService);
  private readonly router = inject(Router);

  canActivate(route: ActivatedRouteSnapshot): boolean | UrlTree {
    if (route.queryParams['ss'] === 'true' || !this.session.user) return true;
    return this.router.parseUrl(this.selectBestRoute());
  }

  selectBestRoute(): string {
    if (this.permission.isGranted('Pages.Administration.Host.Dashboard')) return '/app/admin/hostDashboard';
    return this.permission.isGranted('Pages.Tenant.Dashboard') ? '/app/main/dashboard' : '/app/notifications';
  }
}
