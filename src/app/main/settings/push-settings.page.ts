import { Component, inject, signal, type OnInit } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { firstValueFrom } from 'rxjs';
import {
  GetNotificationSettingsOutput,
} from '@api/identity/notification-records';
import { NotificationServiceProxy } from '@api/identity/notification-service';
import { pageControls } from '@kiv/controls/page';
import { listControls } from '@kiv/controls/list';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** Which notifications the user wants, as the server keeps it. */
@Component({
  selector: 'app-push-settings',
  imports: [pageControls, listControls, IonToggle, KivModalHeaderComponent],
  template: `
    <kiv-modal-header heading="通知设置" />
    <ion-content>
      <ion-list class="kiv-detail-list">
        <ion-item>
          <ion-toggle [checked]="!!jpushSettings().receiveNotifications" (ionChange)="receive($event.detail.checked)">通知总开关</ion-toggle>
        </ion-item>
        <ion-item-divider><ion-label>通知类型</ion-label></ion-item-divider>
        @for (type of jpushSettings().notifications; track type.name) {
          <ion-item>
            <ion-toggle [checked]="!!type.isSubscribed" [disabled]="!jpushSettings().receiveNotifications" (ionChange)="type.isSubscribed = $event.detail.checked">
              {{ type.displayName }}
            </ion-toggle>
          </ion-item>
        }
      </ion-list>
    </ion-content>
    <ion-footer>
      <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
    </ion-footer>
  `,
})
export class JPushSettingsPage extends KivModalPageBase implements OnInit {
  private readonly notificationServiceProxy = inject(NotificationServiceProxy);
  readonly jpushSettings = signal(new GetNotificationSettingsOutput());

  async ngOnInit(): Promise<void> {
    const settings = await this.opening(() => firstValueFrom(this.notificationServiceProxy.getNotificationSettings()));
    if (settings) this.jpushSettings.set(settings);
  }

  receive(receiveNotifications: boolean): void {
    this.jpushSettings.update((settings) => new GetNotificationSettingsOutput({ ...settings, receiveNotifications }));
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    const request = this.notificationServiceProxy.updateNotificationSettings(this.jpushSettings());
    await this.loading.during('正在保存', () => firstValueFrom(request));
    void this.toast.success('保存成功');
    await this.close();
  }
}
