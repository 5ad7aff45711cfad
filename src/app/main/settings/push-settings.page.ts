/*
 * Loads the user's notification settings, lets switches change them and sends the whole object
 * back on saving. The switches are bound to properties of the object inside `jpushSettings`, so a
 * tap changes that object in place and sets no new one. The switches of the single types are
 * locked while the main switch is off, but their values stay as they are and are saved too.
 */
import { Component, inject, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { GetNotificationSettingsOutput } from '@api/identity/notification-records';
import { NotificationServiceProxy } from '@api/identity/notification-service';
import { pageControls } from '@kiv/controls/page';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { SwitchRowComponent } from './switch-row.component';

/** Which notifications the user wants, as the server keeps it. */
@Component({
  selector: 'app-push-settings',
  imports: [pageControls, KivModalHeaderComponent, SwitchRowComponent],
  template: `
    <kiv-modal-header heading="通知设置" />
    <ion-content>
      <div class="kiv-input-list">
        <app-switch-row heading="通知总开关" [(checked)]="jpushSettings().receiveNotifications" />
        <h3 class="kiv-divider">通知类型</h3>
        @for (type of jpushSettings().notifications; track type.name) {
          <app-switch-row
            [heading]="type.displayName"
            [(checked)]="type.isSubscribed"
            [disabled]="!jpushSettings().receiveNotifications"
          />
        }
      </div>
    </ion-content>
    <ion-footer>
      <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
    </ion-footer>
  `,
})
export class JPushSettingsPage extends KivModalPageBase implements OnInit {
  private readonly notificationServiceProxy = inject(NotificationServiceProxy);
  readonly jpushSettings = signal(new GetNotificationSettingsOutput());
  /**
   * Kept as text because the switches write into the loaded object: a second reference to it would
   * change along and show no difference.
   */
  private stored = '';

  async ngOnInit(): Promise<void> {
    // Throwing inside the callback hands an unusable answer to `opening` as if the request had
    // failed. The test is for undefined, so a user who has turned notifications off, which is
    // false, still gets the settings.
    const settings = await this.opening(async () => {
      const answer = await firstValueFrom(this.notificationServiceProxy.getNotificationSettings());
      // Empty settings would be saved in place of the user's own.
      if (answer?.receiveNotifications === undefined) throw new Error('The server sent no notification settings.');
      return answer;
    });
    if (!settings) return;
    // Taken before the object goes to the signal, where the switches can change it.
    this.stored = JSON.stringify(settings);
    this.jpushSettings.set(settings);
  }

  protected override hasChanges(): boolean {
    // Turning a switch off and on again gives the same text, so it does not count as a change.
    return !!this.stored && JSON.stringify(this.jpushSettings()) !== this.stored;
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    const request = this.notificationServiceProxy.updateNotificationSettings(this.jpushSettings());
    // The toast and the closing wait for the server's answer; a rejection passed on here skips
    // both.
    await this.loading.during('正在保存', () => firstValueFrom(request));
    void this.toast.success('保存成功');
    await this.close();
  }
}
