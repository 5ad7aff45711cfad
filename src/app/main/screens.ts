/*
 * Lists the screens behind the menu and the routes in one array, built through the helper
 * `screen`. The helper writes short rights and features out into full names, so an entry holds
 * just what sets it apart. Pages load through import functions, except the bill list, which is
 * imported directly. Several entries share a loader or a module, so a change to one page module
 * can reach more than one screen.
 */
import type { Route } from '@angular/router';
import { BillListPage } from './bills/bill-list.page';

/** A screen of the daily work: an entry of the menu and a route. */
export interface Screen {
  /** Also the localization key of its caption. */
  name: string;
  permission: string;
  icon: string;
  path: string;
  /** All of them must be on. */
  features: string[];
  /**
   * Either `component`, for a page that is already in the bundle, or `loadComponent`, for one that
   * is fetched on demand. Both are optional in Route, so the compiler does not notice an entry
   * that has neither.
   */
  shows: Pick<Route, 'component' | 'loadComponent'>;
}

/**
 * The right 'Bills' becomes 'Pages.Tenant.Bills', and the features ['Settlement', 'Bill'] become
 * ['App.SettlementFeature', 'App.BillFeature']. Pass the short names, since a full one would get
 * its prefix twice. An empty right stays empty instead of turning into the bare prefix, and an
 * empty feature list asks for no feature.
 */
const screen = (
  name: string,
  right: string,
  icon: string,
  path: string,
  features: string[],
  shows: Screen['shows'],
): Screen => ({
  name,
  permission: right && `Pages.Tenant.${right}`,
  icon,
  path,
  features: features.map((feature) => `App.${feature}Feature`),
  shows,
});

/**
 * Shared by SSStock, ESStock, SSAgent and ESAgent. Nothing in it tells the page which of the four
 * was opened, so the page has to learn that elsewhere, for example from its route.
 */
const stock: Screen['shows'] = {
  // The path is a literal because the bundler reads it to split the page off into a chunk of its
  // own.
  loadComponent: () => import('./stocks/position-cargo-bill-list.page').then((m) => m.PositionCargoBillListPage),
};

/** In the order of the menu. The bills come with the client, the others load when they are first opened. */
export const screens: Screen[] = [
  screen('BusinessOverview', 'Statistics', 'tubiao-shengchantongji', 'business-overview', [], {
    // Name and right differ here: the screen 'BusinessOverview' asks for
    // 'Pages.Tenant.Statistics'.
    loadComponent: () => import('./business-overview/business-overview.page').then((m) => m.BusinessOverviewPage),
  }),
  screen('AppointmentOrders', 'AppointmentOrders', 'yuyue', 'appointment-orders', ['AppointmentOrder'], {
    loadComponent: () =>
      import('./appointment-orders/appointment-order-list.page').then((m) => m.AppointmentOrderListPage),
  }),
  screen('Offers', 'Offers', 'jisuanqi', 'offers', ['Offer'], {
    loadComponent: () => import('./offers/offer-list.page').then((m) => m.OfferListPage),
  }),
  screen('Bills', 'Bills', 'notetext', 'bills', ['Bill'], { component: BillListPage }),
  screen('Transportations', 'Transportations', 'huoche', 'transportations', ['Transportation'], {
    loadComponent: () => import('./transportations/transportation-list.page').then((m) => m.TransportationListPage),
  }),
  screen('OutsourcingBills', 'OutsourcingBills', 'round-transfer', 'outsourcing-bill-bills', ['OutsourcingBill'], {
    loadComponent: () =>
      import('./outsourcing-bills/outsourcing-bill-list.page').then((m) => m.OutsourcingBillListPage),
  }),
  screen('SSStock', 'SSStocks', 'kucunguanli', 'ss-stocks', ['SSStock'], stock),
  screen('ESStock', 'ESStocks', 'daohuokucun', 'es-stocks', ['ESStock'], stock),
  screen('SSAgent', 'SSAgents', 'bendidaili', 'ss-agents', ['SSAgent'], stock),
  screen('ESAgent', 'ESAgents', 'zhongduandaili', 'es-agents', ['ESAgent'], stock),
  screen('SettlementBills', 'Settlements', 'jiesuanshenpi', 'settlement-bills', ['Settlement', 'Bill'], {
    // The three settlement screens ask for the same right and differ in their second feature: Bill
    // here, then Transportation and OutsourcingBill. Their pages come from one module, which is
    // loaded once for all three.
    loadComponent: () => import('./settlements/settlement-pair-list.pages').then((m) => m.SettlementBillListPage),
  }),
  screen(
    'SettlementTransportations',
    'Settlements',
    'jiesuanshenpi',
    'settlement-transportations',
    ['Settlement', 'Transportation'],
    {
      loadComponent: () =>
        import('./settlements/settlement-pair-list.pages').then((m) => m.SettlementTransportationListPage),
    },
  ),
  screen(
    'SettlementOutsourcingBills',
    'Settlements',
    'jiesuanshenpi',
    'settlement-outsourcing-bills',
    ['Settlement', 'OutsourcingBill'],
    {
      loadComponent: () =>
        import('./settlements/settlement-pair-list.pages').then((m) => m.SettlementOutsourcingBillListPage),
    },
  ),
  screen('Incomes', 'Incomes', 'qorv-income', 'incomes', ['Income'], {
    // Incomes and Outgoes share a module too, but each has a right of its own, so one can be
    // granted without the other.
    loadComponent: () => import('./payments/payment-list.pages').then((m) => m.IncomeListPage),
  }),
  screen('Outgoes', 'Outgoes', 'qorv-expenditure', 'outgoes', ['Outgo'], {
    loadComponent: () => import('./payments/payment-list.pages').then((m) => m.OutgoListPage),
  }),
  screen('Reimbursements', 'Reimbursements', 'danju1', 'reimbursements', ['Reimbursement'], {
    loadComponent: () => import('./reimbursements/reimbursement-list.page').then((m) => m.ReimbursementListPage),
  }),
  screen('Drivers', 'Drivers', 'siji', 'drivers', [], {
    // Drivers, Trucks and Warehouses name a right but no feature, so no feature has to be on for
    // them.
    loadComponent: () => import('./drivers/driver-list.page').then((m) => m.DriverListPage),
  }),
  screen('Trucks', 'Trucks', 'yunshuzhong', 'trucks', [], {
    loadComponent: () => import('./trucks/truck-list.page').then((m) => m.TruckListPage),
  }),
  screen('Warehouses', 'Warehouses', 'cangku', 'warehouses', [], {
    loadComponent: () => import('./warehouses/warehouse-list.page').then((m) => m.WarehouseListPage),
  }),
  screen('Settings', '', 'cog', 'settings', [], {
    loadComponent: () => import('./settings/settings.page').then((m) => m.SettingsPage),
  }),
];
