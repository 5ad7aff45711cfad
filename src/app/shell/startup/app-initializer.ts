import { inject, Injector } from '@angular/core';
import { ApiException } from '@api/core/api-exception';
import { clearBusy, setBusy } from '@platform/framework/busy';
import { deleteCookie, getCulture, getToken } from '@platform/framework/cookies';
import { userConfiguration } from '@platform/framework/user-configuration';
import { startAgain } from '@platform/early-answers';
import { KivBranch } from '@core/branch';
import { AppConstants } from '@core/constants';
import { loadPage } from '@core/load-page';
import { AppSessionService } from '@core/session';
import { forgetToken, signOut } from '@core/sign-out';
import { startUp } from '@core/start-up-phase';
import { UrlQueryHelper } from '@core/url-query-helper';
import { RequestFailure } from '@core/xhr-helper';
import { KivLoadingService } from '@kiv/messages/loading';
import { PreBootstrap } from './pre-bootstrap';
import { loadScreenLocale } from './screen-locale';
import { askForRetry } from './start-failure';

/** When everything else is there, an answer that still hasn't come is most likely lost. */
const PATIENCE = 5000;

/**
 * Runs before the first screen exists. It ends when the client can show one: with true for a stored sign-in, without a
 * value for a visitor. What can't be loaded is told, and tried again when the user asks for it.
 */
export async function appInitializer(): Promise<true | void> {
  const injector = inject(Injector);
  for (;;) {
    setBusy();
    startUp.running = true;
    try {
      return await start(injector);
    } catch (error) {
      console.error('The client could not start.', error);
      clearBusy();
      if ((await askForRetry(!!getToken())) === 'signIn') {
        deleteCookie('remoteServiceBaseUrl');
        return await startAnew();
      }
      startAgain();
    } finally {
      startUp.running = false;
      clearBusy();
    }
  }
}

async function start(injector: Injector): Promise<true | void> {
  if (!(await PreBootstrap.run())) return;
  // Asked for at once: on a slow network each answer that waits for another one costs the user a second.
  const session = injector.get(AppSessionService);
  const usualLocale = loadScreenLocale(getCulture()).catch(() => undefined);
  const others = Promise.all([PreBootstrap.getUserConfiguration(), session.init(), usualLocale]);
  // The lists ask for the branches again, and can be left.
  const late = others.then(() => new Promise((resolve) => setTimeout(resolve, PATIENCE)));
  const branches = injector.get(KivBranch).prepare(late).catch(passRejectedToken);
  try {
    await Promise.all([others, branches]);
  } catch (error) {
    if (isRejectedToken(error)) return startAnew();
    throw error;
  }

  const returnUrl = UrlQueryHelper.getReturnUrl();
  // The sign-out replaces the page when it is through. The start goes on meanwhile: it may fail, or be left.
  if (UrlQueryHelper.initialUrl.includes('account/logout') && returnUrl) {
    const signingOut = injector.get(KivLoadingService).reading((left) => signOut(true, returnUrl, left), '正在退出');
    signingOut.catch(() => undefined);
  }

  await loadScreenLocale(userConfiguration.localization.currentLanguage?.name);
  if (session.tenant?.customCssId) linkTenantStyles(String(session.tenant.customCssId));
  return true;
}

function isRejectedToken(error: unknown): boolean {
  return (error instanceof RequestFailure || ApiException.isApiException(error)) && error.status === 401;
}

/** The server tells its login information to anybody: only the branches show that it no longer takes the token. */
function passRejectedToken(error: unknown): void {
  if (isRejectedToken(error)) throw error;
}

/** Without a token the next start ends at the sign-in screen. */
function startAnew(): Promise<never> {
  forgetToken();
  loadPage();
  return new Promise(() => undefined);
}

function linkTenantStyles(id: string): void {
  const link = document.createElement('link');
  link.setAttribute('id', 'TenantCustomCss');
  link.setAttribute('rel', 'stylesheet');
  link.setAttribute('href', `${AppConstants.remoteServiceBaseUrl}/TenantCustomization/GetCustomCss?id=${id}`);
  document.head.appendChild(link);
}
