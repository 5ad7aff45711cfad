import { getTenantId, getToken, setCookie, setToken } from '@platform/framework/cookies';
import { AppConstants } from './constants';
import { loadPage } from './load-page';
import { XhrHelper, type RequestFailure } from './xhr-helper';

/** Empties the token cookies, so that the next start ends at the sign-in screen. */
export function forgetToken(): void {
  setToken('');
  setCookie(AppConstants.authorization.encrptedAuthTokenName, '');
}

/** Signs out at the server first: without its consent the user stays signed in. */
export async function signOut(reload: boolean, returnUrl?: string): Promise<void> {
  try {
    await XhrHelper.send('GET', AppConstants.remoteServiceBaseUrl + '/api/TokenAuth/LogOut', {
      'Abp.TenantId': getTenantId(),
      Authorization: 'Bearer ' + getToken(),
    });
  } catch (failure) {
    XhrHelper.report(failure as RequestFailure);
    throw failure;
  }
  forgetToken();
  sessionStorage.clear();
  if (reload) loadPage(returnUrl);
}
