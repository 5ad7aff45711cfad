import { Component, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { firstValueFrom, fromEvent, takeUntil, type Observable } from 'rxjs';
import { IsTenantAvailableInput, type IsTenantAvailableOutput } from '@api/identity/account-records';
import { AccountServiceProxy } from '@api/identity/account-service';
import { TenantAvailabilityState } from '@api/identity/enums';
import { SessionServiceProxy } from '@api/identity/session-service';
import { TokenAuthServiceProxy } from '@api/identity/token-auth-service';
import { AppConstants } from '@core/constants';
import { loadPage } from '@core/load-page';
import { forgetToken } from '@core/sign-out';
import { UrlQueryHelper } from '@core/url-query-helper';
import { XhrHelper, type RequestFailure } from '@core/xhr-helper';
import { KivTextFieldComponent } from '@kiv/controls/text-field.component';
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivNetworkService } from '@kiv/messages/network';
import { CULTURE_COOKIE, DAY, forgetUser, getCulture, setCookie, setTenantId } from '@platform/framework/cookies';
import { userConfiguration } from '@platform/framework/user-configuration';
import { PreBootstrap } from '../shell/startup/pre-bootstrap';
import { LoginService } from './login.service';

/** The service's own tenants, which have an account server of their own. */
const ownTenants = ['default', 'lcl', 'acl', 'fcl', 'app'];

@Component({
  selector: 'app-login',
  imports: [IonContent, IonIcon, KivTextFieldComponent],
  templateUrl: './login.page.html',
  styleUrl: './login.page.css',
})
export class LoginPage extends KivPageBase {
  private readonly loginService = inject(LoginService);
  private readonly sessionService = inject(SessionServiceProxy);
  private readonly accountService = inject(AccountServiceProxy);
  private readonly tokenAuthService = inject(TokenAuthServiceProxy);
  private readonly network = inject(KivNetworkService);
  private readonly tenancyNameInput = viewChild.required<KivTextFieldComponent>('tenancyNameInput');

  readonly tenancyName = signal('');
  readonly userNameOrEmailAddress = signal('');
  readonly password = signal('');

  constructor() {
    super();
    this.changeLanguageToChinese();
    void this.forwardSingleSignIn();
    forgetUser();
  }

  ionViewDidEnter(): void {
    this.tenancyNameInput().focus();
  }

  changeLanguageToChinese(): void {
    if (!getCulture()) setCookie(CULTURE_COOKIE, 'zh-Hans', 5 * 365 * DAY);
  }

  @preventRepeatedTaps()
  async login(): Promise<void> {
    if (this.isInvalid()) return;
    forgetToken(); // the servers that are asked now may be another tenant's
    await this.loading.reading(async (left) => {
      // A late answer would sign in whoever has typed another name by then, or send the password to the wrong server.
      const end = fromEvent(left, 'abort');
      if ((await this.loadTexts(left)) && !left.aborted && (await this.isTenantAvailable(end)))
        await this.authenticate(end);
    }, '正在登录');
  }

  isInvalid(): boolean {
    const missing =
      (!this.tenancyName() && '请输入租户名') ||
      (!this.userNameOrEmailAddress() && '请输入用户名/邮箱') ||
      (!this.password() && '请输入密码');
    if (missing) void this.toast.warn(missing);
    return !!missing;
  }

  /** True when the tenant can sign in; its own server is then the one in use. */
  async isTenantAvailable(end: Observable<unknown>): Promise<boolean> {
    const tenancyName = this.tenancyName().toLowerCase();
    const server = AppConstants.accountServers?.[ownTenants.includes(tenancyName) ? 'a' : 'b'];
    if (!server) return this.refuseWithoutServer();
    this.accountService.baseUrl = server;
    const request = this.accountService.isTenantAvailable(new IsTenantAvailableInput({ tenancyName }));
    const answer = await firstValueFrom(request.pipe(takeUntil(end)));
    switch (answer?.state) {
      case TenantAvailabilityState.Available:
        return this.useServerOf(answer);
      case TenantAvailabilityState.InActive:
        return this.refuse('TenantIsNotActive');
      case TenantAvailabilityState.NotFound:
        return this.refuse('ThereIsNoTenantDefinedWithName{0}');
      default:
        void this.alert.error('登录失败，请稍后重试。');
        return false;
    }
  }

  authenticate(end: Observable<unknown>): Promise<void> {
    this.loginService.rememberMe = true;
    Object.assign(this.loginService.authenticateModel, {
      userNameOrEmailAddress: this.userNameOrEmailAddress(),
      password: this.password(),
    });
    return new Promise((resolve) => {
      const attempt = this.loginService.authenticate(resolve);
      end.subscribe(() => attempt.unsubscribe());
    });
  }

  private useServerOf({ tenantId, serverRootAddress }: IsTenantAvailableOutput): boolean {
    const address = serverRootAddress?.replace(/\/$/, '');
    if (!address) return this.refuseWithoutServer();
    setTenantId(tenantId);
    this.tokenAuthService.baseUrl = address;
    // As long as the tenant: with the token outliving it, the next start would ask the wrong server.
    setCookie('remoteServiceBaseUrl', address, 5 * 365 * DAY);
    return true;
  }

  /** The server in use until now may be another tenant's, which must never see this one's password. */
  private refuseWithoutServer(): false {
    void this.alert.error('登录失败，没有找到此租户的服务器，请联系管理员。');
    return false;
  }

  private refuse(key: string): false {
    void this.alert.warn(this.l(key, this.tenancyName())).then(() => this.tenancyNameInput().focus());
    return false;
  }

  /** After a start without a token not even the texts of the dialogs are there yet. */
  private async loadTexts(left: AbortSignal): Promise<boolean> {
    if (userConfiguration.localization.sources.length) return true;
    const { remoteServiceBaseUrl, remoteServiceBaseUrlFormat } = AppConstants;
    try {
      const texts = PreBootstrap.getUserConfiguration();
      // The server of the last sign-in may be gone, and may never answer: whoever asks again asks the usual one.
      AppConstants.remoteServiceBaseUrl = remoteServiceBaseUrlFormat;
      await texts;
      return true;
    } catch (error) {
      if (left.aborted) return false;
      if (remoteServiceBaseUrl !== remoteServiceBaseUrlFormat) return this.loadTexts(left);
      const failure = error as RequestFailure;
      XhrHelper.report(failure);
      if (failure.status === 0) void this.network.showAlert();
      if (failure.status === 200) void this.alert.error('登录失败，请稍后重试。');
      return false;
    }
  }

  /** A signed-in user who comes from a trusted site goes back there with a token for it. */
  private async forwardSingleSignIn(): Promise<void> {
    const returnUrl = UrlQueryHelper.getReturnUrl();
    if (!userConfiguration.session.userId || !returnUrl || !UrlQueryHelper.getSingleSignIn()) return;
    const token = await firstValueFrom(this.sessionService.updateUserSignInToken());
    const query = `accessToken=${token.signInToken}&userId=${token.encodedUserId}&tenantId=${token.encodedTenantId}`;
    loadPage(returnUrl + (returnUrl.includes('?') ? '&' : '?') + query);
  }
}
