import type { Routes } from '@angular/router';
import { BillListPage } from './bills/bill-list.page';

const needs = (screen: string) => ({ permission: 'Pages.Tenant.' + screen });

/** The screens of the daily work. The first one comes with the client, the others load when they are first opened. */
export const mainRoutes: Routes = [
  { path: 'bills', component: BillListPage, data: needs('Bills') },
  {
    path: 'dashboard',
    loadComponent: () => import('./dashboard/dashboard.page').then((m) => m.DashboardPage),
    data: needs('Dashboard'),
  },
  { path: 'settings', loadComponent: () => import('./settings/settings.page').then((m) => m.SettingsPage) },
];
