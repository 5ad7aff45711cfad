/*
 * Shows the user's name and a list of entries, four that open a settings page as a modal and one
 * that signs out. The template draws the list from `entries`, and a tap calls the entry's `open`,
 * which leads to one of the methods. Signing out also has to keep the push service in step with
 * the session: it is stopped beforehand and started again if the user remains signed in.
 */
import { Component, inject } from '@angular/core';
import { AppAuthService } from '@core/auth';
import { AppLocalizePipe } from '@core/localization';
import type { RequestFailure } from '@core/xhr-helper';
import { KivMenuButtonComponent } from '@kiv/controls/menu-button.component';
import { pageControls } from '@kiv/controls/page';
import { listControls } from '@kiv/controls/list';
import { KivJPushService } from '@kiv/device/push.service';
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivNetworkService } from '@kiv/messages/network';

/** The way to the personal settings, and out. */
@Component({
  selector: 'app-settings',
  imports: [pageControls, listControls, AppLocalizePipe, KivMenuButtonComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <kiv-menu-button slot="start" />
        <ion-title>{{ 'Settings' | localize }}</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <ion-list class="kiv-detail-list">
        <ion-item>
          <ion-label
            ><h1>{{ userName }}</h1></ion-label
          >
          <ion-icon slot="end" name="settings-outline" aria-hidden="true" />
        </ion-item>
        @for (entry of entries; track entry.text) {
          <ion-item button detail (click)="entry.open()">
            <ion-icon slot="start" [name]="entry.icon" [color]="entry.color" aria-hidden="true" />
            <ion-label>{{ entry.text }}</ion-label>
          </ion-item>
        }
      </ion-list>
    </ion-content>
  `,
  styles: `
    h1 {
      font-weight: 700;
    }
    ion-item {
      --detail-icon-color: var(--kiv-muted);
      --detail-icon-font-size: 16px;
      --detail-icon-opacity: 1;
    }
  `,
})
export class SettingsPage extends KivPageBase {
  private readonly kivJPushService = inject(KivJPushService);
  private readonly appAuthService = inject(AppAuthService);
  private readonly network = inject(KivNetworkService);
  /**
   * Read once, when the page is constructed. Without a user it is undefined and the heading stays
   * blank.
   */
  readonly userName = this.appSession.user?.userName;
  /**
   * The template tracks the rows by their text, so no two entries may share one. The arrow
   * functions keep `this` when the template calls `open` on an entry.
   */
  readonly entries = [
    { text: '修改密码', icon: 'lock-closed-outline', open: () => this.showResetPassword() },
    { text: '通知设置', icon: 'notifications-outline', open: () => this.showJPushSettings() },
    { text: '语音设置', icon: 'megaphone-outline', open: () => this.showTtsSettings() },
    { text: '蓝牙设置', icon: 'bluetooth-outline', open: () => this.showBdeviceListPage() },
    { text: '退出软件', icon: 'log-out-outline', color: 'danger', open: () => this.logout() },
  ];

  @preventRepeatedTaps()
  showResetPassword(): Promise<void> {
    // Importing here and not at the top keeps the password page out of the code that loads with
    // the settings. The other three pages are opened in the same way.
    return this.modal.open(import('./change-password.page').then((m) => m.ChangePasswordPage));
  }

  @preventRepeatedTaps()
  showJPushSettings(): Promise<void> {
    return this.modal.open(import('./push-settings.page').then((m) => m.JPushSettingsPage));
  }

  @preventRepeatedTaps()
  showTtsSettings(): Promise<void> {
    return this.modal.open(import('./tts-settings.page').then((m) => m.TtsSettingsPage));
  }

  @preventRepeatedTaps()
  showBdeviceListPage(): Promise<void> {
    return this.modal.open(import('./bdevice-list.page').then((m) => m.BdeviceListPage));
  }

  @preventRepeatedTaps()
  async logout(): Promise<void> {
    // Declining returns before anything has been touched: the session and the push service go on.
    if (!(await this.alert.confirm('确认退出？'))) return;
    // From here on, each way in which signing out can fail has to reach the restart at the end of
    // the method.
    this.kivJPushService.stop();
    // The AbortSignal that `reading` supplies is passed on to the logout, so that giving up the
    // wait can end the request too.
    const signOut = (left: AbortSignal) => this.appAuthService.logout(true, undefined, left);
    // The catch returns nothing, so a failure leaves isOut undefined. Without a connection, for
    // example, the status is 0: the network alert appears and push starts again. With status 500
    // no alert is shown from here, but push starts again as well.
    const isOut = await this.loading.reading(signOut, '正在退出').catch((failure: RequestFailure) => {
      if (failure.status === 0) void this.network.showAlert(); // an error status has been told already
    });
    // Covers a falsy answer as well as a failure. Without it the user would stay signed in with
    // push stopped.
    if (!isOut) this.kivJPushService.start(); // still signed in
  }
}
