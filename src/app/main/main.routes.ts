/*
 * Builds the routes: one for each entry of screens, then the dashboard, whose page is imported on
 * demand.
 */
import type { Routes } from '@angular/router';
import { screens } from './screens';

export const mainRoutes: Routes = [
  ...screens.map(({ name, path, permission, shows }) => ({ path, data: { name, permission }, ...shows })),
  {
    path: 'dashboard',
    data: { permission: 'Pages.Tenant.Dashboard' },
    loadComponent: () => import('./dashboard/dashboard.page').then((m) => m.DashboardPage),
  },
];
