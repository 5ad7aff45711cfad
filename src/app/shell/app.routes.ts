/*
 * Defines the address tree: guarded screens inside the shell, the account pages outside it, and
 * redirects for everything else. Entering the shell and moving between its children both pass
 * AppPermissionGuard, and the branch is resolved before the shell opens.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { KivBranch } from '@core/branch';
import { mainRoutes } from '../main/main.routes';
import { AppPermissionGuard } from './app-permission-guard';
import { AppShellComponent } from './app-shell.component';

/**
 * The router takes the first match, so each '**' has to stay last. Under app an unknown address
 * ends at the notifications, elsewhere at the bills. A short address such as bills becomes
 * /app/main/bills.
 */
export const routes: Routes = [
  {
    path: 'app',
    component: AppShellComponent,
    canActivate: [AppPermissionGuard],
    canActivateChild: [AppPermissionGuard],
    resolve: { kivBranch: () => inject(KivBranch).resolve() },
    children: [
      {
        path: 'notifications',
        loadComponent: () => import('../notifications/notifications.page').then((m) => m.NotificationsPage),
      },
      { path: '', pathMatch: 'full', redirectTo: 'main/dashboard' },
      { path: 'main', children: mainRoutes },
      { path: '**', redirectTo: 'notifications' },
    ],
  },
  { path: '', pathMatch: 'full', redirectTo: '/app/main/bills' },
  { path: 'account', loadChildren: () => import('../account/account.routes').then((m) => m.accountRoutes) },
  // The short addresses of the screens lead into the shell: without it they would have neither menu nor branch.
  ...mainRoutes.map(({ path }) => ({ path, redirectTo: '/app/main/' + path })),
  { path: '**', redirectTo: '/app/main/bills' },
];
