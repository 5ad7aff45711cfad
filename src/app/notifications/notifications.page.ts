import { Component, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { JPushTypeEnum } from '@api/app-services/enums';
import type { SendJPushListDto } from '@api/app-services/jpush-records';
import { JPushServiceProxy } from '@api/app-services/jpush-service';
import { AppLocalizePipe } from '@core/localization';
import { listControls } from '@kiv/controls/list';
import { KivJPushService } from '@kiv/device/push.service';
import { KivListFrameComponent } from '@kiv/list/list-frame.component';
import { KivListManger } from '@kiv/list/list-manager';
import { KivRowDirective } from '@kiv/list/row.directive';
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** The push messages that the server has sent to the tenant's users. */
@Component({
  selector: 'app-notifications',
  imports: [listControls, AppLocalizePipe, KivListFrameComponent, KivRowDirective],
  providers: [KivListManger],
  host: { style: '--kiv-row-height: 45px' },
  template: `
    <kiv-list-frame [heading]="'Notifications' | localize" [list]="kivListManger" [searchable]="false">
      <ion-item *kivRow="let message of kivListManger" button detail (click)="showDetail(message)">
        <ion-label>{{ message.title }}</ion-label>
      </ion-item>
    </kiv-list-frame>
  `,
})
export class NotificationsPage extends KivPageBase {
  private readonly jpushServiceProxy = inject(JPushServiceProxy);
  private readonly kivJPushService = inject(KivJPushService);
  private readonly platform = inject(Platform);
  readonly kivListManger = inject<KivListManger<SendJPushListDto>>(KivListManger);
  readonly jPushType = JPushTypeEnum.TenantUser;

  constructor() {
    super();
    this.kivListManger.getData((skipCount, maxResultCount, sorting) =>
      this.jpushServiceProxy.getSendJPushs(undefined, this.jPushType, sorting, maxResultCount, skipCount),
    );
  }

  override ionViewWillEnter(): void {
    if (this.platform.is('ios')) this.kivJPushService.resetBadge();
    void this.refresh();
  }

  refresh(): Promise<unknown> {
    return this.kivListManger.refresh(undefined, true);
  }

  @preventRepeatedTaps()
  showDetail(message: SendJPushListDto): void {
    this.kivJPushService.showDetail(readExtras(message.extras));
  }
}

/** What the message is about; a message without readable extras opens nothing. */
function readExtras(text?: string): Record<string, unknown> | null {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
