import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { KivBranch } from '@core/branch';
import { mainRoutes } from '../main/main.routes';
import { AppPermissionGuard } from './app-permission-guard';
import { AppShellComponent } from './app-shell.component';
import { PageOutletComponent } from './page-outlet.component';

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
      { path: '', pathMatch: 'full', redirectTo: '/dashboard' },
      { path: 'main', children: mainRoutes },
      { path: '**', redirectTo: 'notifications' },
    ],
  },
  { path: '', pathMatch: 'full', redirectTo: '/app/main/bills' },
  { path: 'account', loadChildren: () => import('../account/account.routes').then((m) => m.accountRoutes) },
  { path: '', component: PageOutletComponent, canActivateChild: [AppPermissionGuard], children: mainRoutes },
  { path: '**', redirectTo: '/app/main/bills' },
];
