import type { Type } from '@angular/core';
import type { Routes } from '@angular/router';
import { BillListPage } from './bills/bill-list.page';
import { mainRouteData } from './screens';

/** The screens that exist. The first one comes with the client, the others load when they are first opened. */
const screens: Partial<Record<keyof typeof mainRouteData, () => Promise<Type<unknown>>>> = {
  dashboard: () => import('./dashboard/dashboard.page').then((m) => m.DashboardPage),
  settings: () => import('./settings/settings.page').then((m) => m.SettingsPage),
};

export const mainRoutes: Routes = [
  { path: 'bills', component: BillListPage, data: mainRouteData.bills },
  ...Object.entries(screens).map(([path, loadComponent]) => ({
    path,
    loadComponent,
    data: mainRouteData[path as keyof typeof mainRouteData],
  })),
];
