import { inject, Injectable } from '@angular/core';
import { AppSessionService } from '@core/session';
import { FeatureCheckerService, PermissionCheckerService } from '@platform/framework/services';
import { userConfiguration } from '@platform/framework/user-configuration';

export class NavMenuItem {
  readonly requiresAuthentication: boolean;

  constructor(
    readonly name: string,
    readonly permissionName: string,
    public icon: string,
    readonly route: string,
    readonly items: NavMenuItem[] = [],
    readonly featureDependency?: () => boolean,
    requiresAuthentication = false,
    readonly external?: boolean,
    readonly parameters?: unknown,
  ) {
    this.requiresAuthentication = requiresAuthentication || !!permissionName;
  }

  hasFeatureDependency(): boolean {
    return !!this.featureDependency;
  }
  featureDependencySatisfied(): boolean {
    return this.featureDependency?.() ?? false;
  }
}

export class NavMenu {
  constructor(
    readonly name: string,
    readonly displayName: string,
    readonly items: NavMenuItem[],
  ) {}
}

/** Caption key, permission, icon, route below "/app/main/", features that must all be on. */
const mainMenu: [string, string, string, string, ...string[]][] = [
  ['BusinessOverview', 'Pages.Tenant.Statistics', 'tubiao-shengchantongji', 'business-overview'],
  ['AppointmentOrders', 'Pages.Tenant.AppointmentOrders', 'yuyue', 'appointment-orders', 'AppointmentOrder'],
  ['Offers', 'Pages.Tenant.Offers', 'jisuanqi', 'offers', 'Offer'],
  ['Bills', 'Pages.Tenant.Bills', 'notetext', 'bills', 'Bill'],
  ['Transportations', 'Pages.Tenant.Transportations', 'huoche', 'transportations', 'Transportation'],
  ['OutsourcingBills', 'Pages.Tenant.OutsourcingBills', 'round-transfer', 'outsourcing-bill-bills', 'OutsourcingBill'],
  ['SSStock', 'Pages.Tenant.SSStocks', 'kucunguanli', 'ss-stocks', 'SSStock'],
  ['ESStock', 'Pages.Tenant.ESStocks', 'daohuokucun', 'es-stocks', 'ESStock'],
  ['SSAgent', 'Pages.Tenant.SSAgents', 'bendidaili', 'ss-agents', 'SSAgent'],
  ['ESAgent', 'Pages.Tenant.ESAgents', 'zhongduandaili', 'es-agents', 'ESAgent'],
  ['SettlementBills', 'Pages.Tenant.Settlements', 'jiesuanshenpi', 'settlement-bills', 'Settlement', 'Bill'],
  [
    'SettlementTransportations',
    'Pages.Tenant.Settlements',
    'jiesuanshenpi',
    'settlement-transportations',
    'Settlement',
    'Transportation',
  ],
  [
    'SettlementOutsourcingBills',
    'Pages.Tenant.Settlements',
    'jiesuanshenpi',
    'settlement-outsourcing-bills',
    'Settlement',
    'OutsourcingBill',
  ],
  ['Incomes', 'Pages.Tenant.Incomes', 'qorv-income', 'incomes', 'Income'],
  ['Outgoes', 'Pages.Tenant.Outgoes', 'qorv-expenditure', 'outgoes', 'Outgo'],
  ['Reimbursements', 'Pages.Tenant.Reimbursements', 'danju1', 'reimbursements', 'Reimbursement'],
  ['Drivers', 'Pages.Tenant.Drivers', 'siji', 'drivers'],
  ['Trucks', 'Pages.Tenant.Trucks', 'yunshuzhong', 'trucks'],
  ['Warehouses', 'Pages.Tenant.Warehouses', 'cangku', 'warehouses'],
];

/** The entries whose screens exist; the others are shown once theirs do. */
const available = new Set(['Bills', 'Notifications', 'Settings']);

/** The main menu, filtered once per start by rights, features and session. */
@Injectable({ providedIn: 'root' })
export class AppNavigation {
  private readonly permission = inject(PermissionCheckerService);
  private readonly session = inject(AppSessionService);
  private readonly feature = inject(FeatureCheckerService);
  private visibleItems?: NavMenuItem[];

  get appMenuItems(): NavMenuItem[] {
    return this.visibleItems ?? [];
  }

  getMenu(): NavMenu {
    const items = mainMenu.map(([name, permission, icon, route, ...features]) => {
      const condition = (): boolean => features.every((feature) => this.feature.isEnabled(`App.${feature}Feature`));
      return new NavMenuItem(
        name,
        permission,
        'iconfont icon-' + icon,
        '/app/main/' + route,
        [],
        features.length ? condition : undefined,
      );
    });
    return new NavMenu('MainMenu', 'MainMenu', [
      ...items,
      new NavMenuItem('Notifications', '', 'notifications-outline', '/app/notifications'),
      new NavMenuItem('Settings', '', 'cog', '/app/main/settings'),
    ]);
  }

  initializeMenu(): void {
    if (this.visibleItems) return;
    this.visibleItems = this.getMenu().items.filter((item) => available.has(item.name) && this.showMenuItem(item));
    for (const item of this.visibleItems) item.icon = item.icon.replace('iconfont icon-', '');
  }

  showMenuItem(item: NavMenuItem): boolean {
    const { tenant, user } = this.session;
    if (item.permissionName === 'Pages.Administration.Tenant.SubscriptionManagement' && tenant && !tenant.edition)
      return false;
    if (item.requiresAuthentication && !user) return false;
    if (item.permissionName && !this.permission.isGranted(item.permissionName)) return false;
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
    return false;
  }
}
