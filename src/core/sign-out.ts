import { setBusy } from '@platform/framework/busy';
import { getTenantId, getToken, setCookie, setToken } from '@platform/framework/cookies';
import { AppConstants } from './constants';
import { loadPage } from './load-page';
import { XhrHelper, type RequestFailure } from './xhr-helper';

/** Empties the token cookies, so that the next start ends at the sign-in screen. */
export function forgetToken(): void {
  setToken('');
  setCookie(AppConstants.authorization.encrptedAuthTokenName, '');
}

/**
 * Signs out at the server first: unless it consents, or no longer takes the token, the user stays signed in. So does who
 * has left the wait for its answer.
 */
export async function signOut(reload: boolean, returnUrl?: string, left?: AbortSignal): Promise<void> {
  try {
    const headers = { 'Abp.TenantId': getTenantId(), Authorization: 'Bearer ' + getToken() };
    await XhrHelper.send('GET', AppConstants.remoteServiceBaseUrl + '/api/TokenAuth/LogOut', headers, null, left);
  } catch (error) {
    const failure = error as RequestFailure;
    if (failure.status !== 401) {
      XhrHelper.report(failure);
      throw failure;
    }
  }
  forgetToken();
  if (!reload) return;
  setBusy(); // what is typed until the next page is there would be lost
  // The next user has nothing to do with the screen that the last one left.
  loadPage(returnUrl ?? AppConstants.appBaseHref ?? '/');
}
