/*
 * Sends a sign-in to the server and turns the answer into either a message or a stored token and a
 * fresh page load. The caller fills authenticateModel first; authenticate adds what the address
 * and the cookies know and sends it. processAuthenticateResult then chooses the case, and only an
 * answer with a token and no further demand reaches login.
 */
import { inject, Injectable } from '@angular/core';
import { finalize, type Subscription } from 'rxjs';
import {
  AuthenticateModel,
  type AuthenticateResultModel,
  ExternalLoginProviderInfoModel,
} from '@api/identity/token-auth-records';
import { TokenAuthServiceProxy } from '@api/identity/token-auth-service';
import { AppConstants } from '@core/constants';
import { loadPage } from '@core/load-page';
import { UrlQueryHelper } from '@core/url-query-helper';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLogService } from '@kiv/messages/log';
import { clearBusy } from '@platform/framework/busy';
import { DAY, getCookie, setCookie, setToken } from '@platform/framework/cookies';

export class ExternalLoginProvider extends ExternalLoginProviderInfoModel {
  static readonly FACEBOOK = 'Facebook';
  static readonly GOOGLE = 'Google';
  static readonly MICROSOFT = 'Microsoft';
  static readonly OPENID = 'OpenIdConnect';
  static readonly WSFEDERATION = 'WsFederation';

  initialized = false;
  readonly icon: string;

  constructor({ name, clientId, additionalParams }: ExternalLoginProviderInfoModel) {
    super({ name, clientId, additionalParams });
    // 'OpenIdConnect' gives 'openidconnect'; a provider without a name gets an empty icon name.
    this.icon = name?.toLowerCase() ?? '';
  }
}

/** Exchanges name and password for a token and starts the client anew with it. */
@Injectable()
export class LoginService {
  static readonly twoFactorRememberClientTokenName = 'TwoFactorRememberClientToken';

  private readonly tokenAuthService = inject(TokenAuthServiceProxy);
  private readonly alert = inject(KivAlertService);
  private readonly log = inject(KivLogService);

  /**
   * The constructor sets this through clear, which the compiler can't follow, hence the
   * exclamation mark.
   */
  authenticateModel!: AuthenticateModel;
  authenticateResult?: AuthenticateResultModel;
  rememberMe = false;
  externalLoginProviders: ExternalLoginProvider[] = [];

  constructor() {
    this.clear();
  }

  /** `completed` runs when the answer is there or the request has failed. Until then the attempt can be given up. */
  authenticate(completed: () => void = clearBusy, redirectUrl?: string): Subscription {
    const model = this.authenticateModel;
    model.twoFactorRememberClientToken = getCookie(LoginService.twoFactorRememberClientTokenName) ?? undefined;
    model.singleSignIn = UrlQueryHelper.getSingleSignIn();
    model.returnUrl = UrlQueryHelper.getReturnUrl() ?? undefined;
    // finalize also runs when the subscription is given up, so a promise that waits for completed
    // is settled then too. The result is not processed in that case.
    return this.tokenAuthService
      .authenticate(model)
      .pipe(finalize(completed))
      .subscribe({
        next: (result) => this.processAuthenticateResult(result, redirectUrl),
        error: () => undefined, // the server's message has been shown and the fields keep their values
      });
  }

  /**
   * The demands for a reset or a second step are checked before the token, so an answer that has
   * both doesn't sign in. An empty answer falls through to the last case.
   */
  processAuthenticateResult(result: AuthenticateResultModel | null, redirectUrl?: string): void {
    this.authenticateResult = result ?? undefined;
    if (result?.shouldResetPassword) {
      void this.alert.warn('您需要先重置密码。请在电脑端重置后再登录。');
      // This drops the model with the typed password and sets rememberMe back to false, so a
      // caller has to set both again for the next attempt.
      this.clear();
    } else if (result?.requiresTwoFactorVerification) {
      void this.alert.warn('此账号需要两步验证，手机端暂不支持。请联系管理员。');
    } else if (result?.accessToken) {
      this.login(
        result.accessToken,
        result.encryptedAccessToken ?? '',
        result.expireInSeconds ?? 0,
        this.rememberMe,
        result.twoFactorRememberClientToken,
        redirectUrl ?? result.returnUrl,
      );
    } else {
      this.log.warn('Unexpected authenticateResult!');
      void this.alert.error('登录失败，请稍后重试。');
    }
  }

  login(
    accessToken: string,
    encryptedAccessToken: string,
    expireInSeconds: number,
    rememberMe?: boolean,
    twoFactorRememberClientToken?: string,
    redirectUrl?: string,
  ): void {
    // The server counts in seconds, the lifetime in milliseconds: 3600 becomes 3,600,000. Both
    // tokens get the same lifetime, so neither outlives the other.
    const lifetime = rememberMe ? expireInSeconds * 1000 : undefined;
    setToken(accessToken, lifetime);
    setCookie(AppConstants.authorization.encrptedAuthTokenName, encryptedAccessToken, lifetime);
    // This one has a year of its own, whatever rememberMe says; authenticate sends it along with
    // the next sign-in.
    if (twoFactorRememberClientToken)
      setCookie(LoginService.twoFactorRememberClientTokenName, twoFactorRememberClientToken, 365 * DAY);
    // Who was sent here from /app/main/trucks returns there. A start under /account would only
    // lead back to the sign-in, so the app's base address takes its place. The cookies must be set
    // before this load, which ends the running client.
    const start = UrlQueryHelper.withoutSwitch(UrlQueryHelper.initialUrl);
    loadPage(redirectUrl || (start.includes('/account') ? AppConstants.appBaseUrl : start));
  }

  clear(): void {
    this.authenticateModel = new AuthenticateModel({ rememberClient: false });
    this.authenticateResult = undefined;
    this.rememberMe = false;
  }

  init(): void {
    this.initExternalLoginProviders();
  }

  /**
   * The callback runs after the list has been replaced, and not at all when the request fails. A
   * null answer empties the list.
   */
  initExternalLoginProviders(callback?: () => void): void {
    this.tokenAuthService.getExternalAuthenticationProviders().subscribe((providers) => {
      this.externalLoginProviders = (providers ?? []).map((provider) => new ExternalLoginProvider(provider));
      callback?.();
    });
  }
}
