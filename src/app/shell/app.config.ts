/*
 * Assembles the providers the application starts with: routing, the HTTP client with its
 * interceptors, error handling, locale and the start-up initializer. Requests pass the
 * interceptors and get their forgery token from getForgeryToken, which replaces the framework's
 * own cookie reader. The base address and the locale come from factories, so they are read when
 * first injected and not when this module loads.
 */
import {
  HTTP_INTERCEPTORS,
  HttpXsrfTokenExtractor,
  provideHttpClient,
  withInterceptors,
  withInterceptorsFromDi,
  withXsrfConfiguration,
} from '@angular/common/http';
import {
  ErrorHandler,
  LOCALE_ID,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
  type ApplicationConfig,
} from '@angular/core';
import { provideRouter, RouteReuseStrategy } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { API_BASE_URL } from '@api/core/service';
import { AppConstants } from '@core/constants';
import { DETAIL_SCREENS } from '@kiv/device/detail-screens';
import { getCookie } from '@platform/framework/cookies';
import { userConfiguration } from '@platform/framework/user-configuration';
import { AppErrorHandler } from './app-error-handler';
import { provideKit } from '@platform/kit';
import { routes } from './app.routes';
import { detailScreens } from './detail-screens';
import { rawBodyInterceptor } from './http/raw-body.interceptor';
import { NetworkAwareHttpInterceptor } from './http/network-aware-http-interceptor';
import { appInitializer } from './startup/app-initializer';
import { earlyAnswerInterceptor } from './startup/early-answer.interceptor';

/** One planted cookie would stop every request: the framework's reader and headers throw for what they can't take. */
function getForgeryToken(): string | null {
  const token = getCookie('XSRF-TOKEN', '');
  // Only printable ASCII, from the space to the tilde, is accepted: "abc-1" is returned, while a
  // single "é" or line break anywhere in it gives null. An empty cookie gives null as well, and
  // then no token header is added.
  return token && /^[ -~]+$/.test(token) ? token : null;
}

/**
 * The order of the HTTP features counts: interceptors from dependency injection are listed first,
 * so NetworkAwareHttpInterceptor sees a request before the two functional ones and its response
 * after them.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    { provide: ErrorHandler, useClass: AppErrorHandler },
    provideRouter(routes),
    provideKit(),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    provideHttpClient(
      withInterceptorsFromDi(),
      withInterceptors([rawBodyInterceptor, earlyAnswerInterceptor]),
      withXsrfConfiguration({ headerName: 'X-XSRF-TOKEN' }),
    ),
    { provide: HttpXsrfTokenExtractor, useValue: { getToken: getForgeryToken } },
    { provide: HTTP_INTERCEPTORS, useClass: NetworkAwareHttpInterceptor, multi: true },
    { provide: API_BASE_URL, useFactory: () => AppConstants.remoteServiceBaseUrl },
    { provide: LOCALE_ID, useFactory: () => userConfiguration.localization.currentLanguage?.name ?? 'en-US' },
    { provide: DETAIL_SCREENS, useValue: detailScreens },
    provideAppInitializer(appInitializer),
  ],
};
