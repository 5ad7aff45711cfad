import { setDefaultTimeZone } from '@platform/date';
import {
  DAY,
  getCookie,
  getCulture,
  getTenantId,
  getToken,
  setCookie,
  setTenantId,
  setToken,
} from '@platform/framework/cookies';
import {
  mergeUserConfiguration,
  userConfiguration,
  type UserConfiguration,
} from '@platform/framework/user-configuration';
import { AppConstants, environment, type AppConfiguration } from '@core/constants';
import { TenancyNameResolver } from '@core/format-string';
import { signOut } from '@core/sign-out';
import { loadPage } from '@core/load-page';
import { UrlQueryHelper } from '@core/url-query-helper';
import { RequestFailure, XhrHelper } from '@core/xhr-helper';
import { loadDateLocale } from './locale';

interface TokenExchange {
  accessToken: string;
  encryptedAccessToken: string;
}

/** The half of the start-up that needs no session: configuration file, token and user configuration. */
export class PreBootstrap {
  /** False when no token is stored: the sign-in screen then loads what it needs. */
  static async run(): Promise<boolean> {
    AppConstants.appBaseHref = document.querySelector('base')?.getAttribute('href') ?? '/';
    await this.getApplicationConfig(new URL(AppConstants.appBaseHref, location.href).href);
    if (!getToken()) return false;

    const query = UrlQueryHelper.getQueryParameters();
    if (query['redirect'] === 'TenantRegistration') return this.goToRegistration(!!query['forceNewRegistration']);
    if (query['impersonationToken'])
      await this.impersonatedAuthenticate(query['impersonationToken'], query['tenantId']);
    else if (query['switchAccountToken'])
      await this.linkedAccountAuthenticate(query['switchAccountToken'], query['tenantId']);
    return true;
  }

  static impersonatedAuthenticate(token: string, tenantId?: string): Promise<void> {
    return this.exchangeToken('ImpersonatedAuthenticate?impersonationToken=' + token, tenantId);
  }
  static linkedAccountAuthenticate(token: string, tenantId?: string): Promise<void> {
    return this.exchangeToken('LinkedAccountAuthenticate?switchAccountToken=' + token, tenantId);
  }

  /** Settings, rights, texts, clock and time zone of the user, or of a visitor while no token is stored. */
  static async getUserConfiguration(): Promise<void> {
    const token = getToken();
    const headers = token ? { Authorization: 'Bearer ' + token } : undefined;
    mergeUserConfiguration(await this.ask<UserConfiguration>('GET', '/AbpUserConfiguration/GetAll', headers));

    const { clock, localization, setting, timing } = userConfiguration;
    if (clock.provider === 'utcClockProvider') setDefaultTimeZone(timing?.timeZoneInfo?.iana?.timeZoneId);
    void loadDateLocale(localization.currentLanguage?.name);
    dispatchEvent(new Event('abp.dynamicScriptsInitialized'));
    AppConstants.recaptchaSiteKey = setting.values['Recaptcha.SiteKey'];
    const days = parseInt(setting.values['App.TenantManagement.SubscriptionExpireNotifyDayCount'], 10);
    AppConstants.subscriptionExpireNootifyDayCount = isNaN(days) ? undefined : days;
  }

  static setEncryptedTokenCookie(value: string): void {
    setCookie(AppConstants.authorization.encrptedAuthTokenName, value, 365 * DAY);
  }

  private static async getApplicationConfig(appRootUrl: string): Promise<void> {
    const file = await XhrHelper.request<AppConfiguration>('GET', `${appRootUrl}assets/${environment.appConfig}`, {
      'Abp.TenantId': getTenantId(),
    });
    if (!file?.appBaseUrl || !file.remoteServiceBaseUrl) throw new Error('The configuration file lacks an address.');
    TenancyNameResolver.getCurrentTenancyNameOrNull(file.appBaseUrl); // a malformed address ends the start here
    Object.assign(AppConstants, {
      appBaseUrlFormat: file.appBaseUrl,
      remoteServiceBaseUrlFormat: file.remoteServiceBaseUrl,
      localeMappings: file.localeMappings,
      query: file.query,
      rowModelTypeBorder: file.rowModelTypeBorder,
      accountServers: file.accountServers,
      trustedReturnOrigins: file.trustedReturnOrigins,
      speech: file.speech,
      appBaseUrl: phoneAddress() ?? file.appBaseUrl,
      remoteServiceBaseUrl: getCookie('remoteServiceBaseUrl') || file.remoteServiceBaseUrl,
    });
  }

  /** The registration of new tenants is another site's; the start goes no further on this page. */
  private static async goToRegistration(forceNew: boolean): Promise<never> {
    const address = AppConstants.appBaseUrl + '/account/select-edition';
    if (forceNew) await signOut(true, address);
    else loadPage(address);
    return new Promise(() => undefined);
  }

  /** A link that the server refuses is told and dropped, and the start goes on for the user who was signed in. */
  private static async exchangeToken(request: string, tenantId?: string): Promise<void> {
    const ownTenantId = getTenantId();
    setTenantId(tenantId);
    let result: TokenExchange;
    try {
      result = await this.ask<TokenExchange>('POST', '/api/TokenAuth/' + request);
    } catch (error) {
      setTenantId(ownTenantId);
      if ((error as RequestFailure).status === 0) throw error; // it may still be good
      history.replaceState(history.state, '', UrlQueryHelper.withoutSwitch(location.href));
      alert('此链接无法登录，请重新获取。');
      return;
    }
    setToken(result.accessToken);
    this.setEncryptedTokenCookie(result.encryptedAccessToken);
    location.search = ''; // starts the client again, signed in as the other user
  }

  /** The result in the server's envelope; without one the request has failed, whatever its status. */
  private static async ask<T>(method: string, path: string, headers?: Record<string, string>): Promise<T> {
    const culture = getCulture();
    const answer = await XhrHelper.request<{ result?: T } | null>(method, AppConstants.remoteServiceBaseUrl + path, {
      '.AspNetCore.Culture': `c=${culture}|uic=${culture}`,
      'Abp.TenantId': getTenantId(),
      ...headers,
    });
    if (!answer?.result) throw new RequestFailure(200);
    return answer.result;
  }
}

/** On a phone the native shell decides where it serves the client: each system has an address of its own. */
function phoneAddress(): string | undefined {
  const shell = (window as { Capacitor?: { isNativePlatform?(): boolean } }).Capacitor;
  return shell?.isNativePlatform?.() ? `${location.protocol}//${location.host}` : undefined;
}
