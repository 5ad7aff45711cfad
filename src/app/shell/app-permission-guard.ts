/*
 * Decides whether a route may open, first by the signed-in user and then by the permission named
 * in the route's data. A refusal is returned as a UrlTree, which makes the router redirect instead
 * of merely cancelling. The fallback address comes from the menu.
 */
import { inject, Injectable } from '@angular/core';
import { Router, type ActivatedRouteSnapshot, type UrlTree } from '@angular/router';
import { AppSessionService } from '@core/session';
import { PermissionCheckerService } from '@platform/framework/services';
import { AppNavigation } from './menu/app-navigation';

/** Sends visitors to the sign-in, and users without the screen's right to the first entry of their menu. */
@Injectable({ providedIn: 'root' })
export class AppPermissionGuard {
  private readonly permission = inject(PermissionCheckerService);
  private readonly router = inject(Router);
  private readonly session = inject(AppSessionService);
  private readonly navigation = inject(AppNavigation);

  /**
   * The user is checked first, so a visitor gets the sign-in even on a route without a permission.
   * Such a route is open to every signed-in user.
   */
  canActivate(route: ActivatedRouteSnapshot): boolean | UrlTree {
    if (!this.session.user) return this.router.parseUrl('/account/login');
    const permission = route.data['permission'] as string | undefined;
    if (permission && !this.permission.isGranted(permission)) return this.router.parseUrl(this.selectBestRoute());
    return true;
  }

  canActivateChild(route: ActivatedRouteSnapshot): boolean | UrlTree {
    return this.canActivate(route);
  }

  selectBestRoute(): string {
    // Initialised before the read, because the guard can run before the shell that also does this
    // has been created.
    this.navigation.initializeMenu();
    return this.navigation.appMenuItems[0].route;
  }
}
