/*
 * Gives the account area its routes: a shell with its own outlet, a redirect to the sign-in page,
 * and a guard that decides whether this page is shown. The providers stand on the parent route, so
 * the guard, the page and the login service share one set of instances.
 */
import { Component } from '@angular/core';
import type { Routes } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { AccountServiceProxy } from '@api/identity/account-service';
import { TokenAuthServiceProxy } from '@api/identity/token-auth-service';
import { AppBaseComponent } from '@kiv/page/app-base.component';
import { AccountLoginGuard } from './account-login.guard';
import { LoginPage } from './login.page';
import { LoginService } from './login.service';

@Component({ selector: 'app-account-shell', imports: [IonRouterOutlet], template: '<ion-router-outlet />' })
export class AccountShellComponent extends AppBaseComponent {}

/** The sign-in points its own instances of these services at other servers, which changes no other request. */
const providers = [AccountServiceProxy, TokenAuthServiceProxy, LoginService, AccountLoginGuard];

/**
 * An empty path is a prefix of every address; pathMatch 'full' keeps the redirect from catching
 * login as well.
 */
export const accountRoutes: Routes = [
  {
    path: '',
    component: AccountShellComponent,
    providers,
    children: [
      { path: '', pathMatch: 'full', redirectTo: 'login' },
      { path: 'login', component: LoginPage, canActivate: [AccountLoginGuard] },
    ],
  },
];
