/*
 * Lists sent push messages by title and opens what a message is about. Paging values go from the
 * query through ask to the push service. Opening a row doesn't use a form: the message's extras
 * are parsed and handed to the same push service class that also resets the badge on iOS.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { JPushTypeEnum } from '@api/app-services/enums';
import type { SendJPushListDto } from '@api/app-services/jpush-records';
import { JPushServiceProxy } from '@api/app-services/jpush-service';
import { pagingFields } from '@api/common/field-groups';
import { record } from '@api/core/record';
import { KivJPushService } from '@kiv/device/push.service';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';

/**
 * A query with nothing but the shared paging fields, since this list has no search fields of its
 * own.
 */
class Paging extends record(pagingFields) {}

/** The push messages that the server has sent to the tenant's users. */
@Component({
  selector: 'app-notifications',
  imports: [plainList],
  template: `
    <kiv-list-frame heading="Notifications" [page]="this">
      <kiv-list-row *kivRow="let message of kivListManger" [text]="message.title" (open)="openRecord(message)" />
    </kiv-list-frame>
  `,
})
export class NotificationsPage extends KivListPageBase<SendJPushListDto, Paging> {
  private readonly jpushServiceProxy = inject(JPushServiceProxy);
  private readonly kivJPushService = inject(KivJPushService);
  private readonly isIos = inject(Platform).is('ios');

  readonly query = new Paging();
  protected override readonly isOfBranch = false;
  /**
   * The service takes positional arguments, so their order matters; the first stays undefined and
   * the second limits the list to messages for tenant users.
   */
  readonly ask = ({ sorting, maxResultCount, skipCount }: Paging) =>
    this.jpushServiceProxy.getSendJPushs(undefined, JPushTypeEnum.TenantUser, sorting, maxResultCount, skipCount);

  protected override enter(): void {
    if (this.isIos) this.kivJPushService.resetBadge();
  }

  override async openRecord({ extras }: SendJPushListDto): Promise<void> {
    await this.kivJPushService.showDetail(readExtras(extras));
  }
}

/** What the message is about; a message without readable extras opens nothing. */
function readExtras(text?: string): Record<string, unknown> | null {
  // Missing extras become the text 'null', which parses to null. An empty or malformed text makes
  // the parser throw and ends as null too, so callers have one case to handle.
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
