/*
 * Turns the list of screens into menu entries and decides which of them the user may see. Building
 * and filtering are separate: getMenu returns every entry with its feature condition still
 * unevaluated, and initializeMenu keeps those that showMenuItem accepts. Session, rights and
 * features therefore have to be there before initializeMenu runs, since a filtered list that isn't
 * empty is not built again.
 */
import { inject, Injectable } from '@angular/core';
import { AppSessionService } from '@core/session';
import { FeatureCheckerService, PermissionCheckerService } from '@platform/framework/services';
import { userConfiguration } from '@platform/framework/user-configuration';
import { screens } from '../../main/screens';

export class NavMenuItem {
  readonly requiresAuthentication: boolean;

  constructor(
    readonly name: string,
    readonly permissionName: string,
    readonly icon: string,
    readonly route: string,
    readonly items: NavMenuItem[] = [],
    readonly featureDependency?: () => boolean,
    requiresAuthentication = false,
  ) {
    // An entry with a right needs a signed-in user, even when the flag is left false.
    this.requiresAuthentication = requiresAuthentication || !!permissionName;
  }

  hasFeatureDependency(): boolean {
    return !!this.featureDependency;
  }
  featureDependencySatisfied(): boolean {
    // Also false when there is no condition at all, so hasFeatureDependency has to be asked first.
    return this.featureDependency?.() ?? false;
  }
}

export interface NavMenu {
  name: string;
  displayName: string;
  items: NavMenuItem[];
}

/** The main menu, filtered once per start by rights, features and session. */
@Injectable({ providedIn: 'root' })
export class AppNavigation {
  private readonly permission = inject(PermissionCheckerService);
  private readonly session = inject(AppSessionService);
  private readonly feature = inject(FeatureCheckerService);
  appMenuItems: NavMenuItem[] = [];

  getMenu(): NavMenu {
    const items = screens.map(({ name, permission, icon, path, features }) => {
      // Runs when the entry is filtered, not when it is built. All listed features must be
      // enabled: one that is off hides the entry.
      const condition = (): boolean => features.every((feature) => this.feature.isEnabled(feature));
      return new NavMenuItem(name, permission, icon, '/app/main/' + path, [], features.length ? condition : undefined);
    });
    // Inserts before the last screen: A, B, C becomes A, B, Notifications, C.
    items.splice(-1, 0, new NavMenuItem('Notifications', '', 'notifications-outline', '/app/notifications'));
    return { name: 'MainMenu', displayName: 'MainMenu', items };
  }

  initializeMenu(): void {
    // An empty result doesn't count as done, so a later call filters again.
    if (this.appMenuItems.length) return;
    this.appMenuItems = this.getMenu().items.filter((item) => this.showMenuItem(item));
  }

  showMenuItem(item: NavMenuItem): boolean {
    const { tenant, user } = this.session;
    if (item.permissionName === 'Pages.Administration.Tenant.SubscriptionManagement' && tenant && !tenant.edition)
      return false;
    if (item.requiresAuthentication && !user) return false;
    if (item.permissionName && !this.permission.isGranted(item.permissionName)) return false;
    // Only a session without a tenant can skip the feature check. Login and rights have been
    // checked by then and still apply.
    const skipsFeatures = !tenant && userConfiguration.multiTenancy.ignoreFeatureCheckForHostUsers;
    if (!skipsFeatures && item.hasFeatureDependency() && !item.featureDependencySatisfied()) return false;
    return !item.items.length || this.checkChildMenuItemPermission(item);
  }

  /** The first child that is granted, or that has children of its own, decides. */
  checkChildMenuItemPermission(item: NavMenuItem): boolean {
    for (const child of item.items) {
      if (child.permissionName && this.permission.isGranted(child.permissionName)) return true;
      if (child.items.length) return this.checkChildMenuItemPermission(child);
    }
    // Children without a right and without children of their own don't count, so a parent that has
    // only such children stays hidden.
    return false;
  }
}
