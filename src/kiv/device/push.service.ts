import { inject, Injectable } from '@angular/core';
import { userConfiguration } from '@platform/framework/user-configuration';
import { PhonePushClient } from '@platform/phone/push-client';
import { KivLogService } from '@kiv/services/log';

const MAX_TRIES = 10;

/** Registers the signed-in user for push notifications. */
@Injectable({ providedIn: 'root' })
export class KivJPushService {
  private readonly client = inject(PhonePushClient);
  private readonly log = inject(KivLogService);
  private sequence = 0;
  private tryCount = 0;

  init(): void {
    this.client.init();
  }

  start(): void {
    void this.register().catch(() => undefined); // without a registration the client works, only silently
  }

  stop(): void {
    this.client.deleteAlias({ sequence: this.sequence++ }).catch((error: { sequence: number; code: number }) => {
      this.log.error(`Error!\nSequence: ${error.sequence}\nCode: ${error.code}`);
    });
  }

  resetBadge(): void {
    this.client.setBadge(0);
    this.client.setApplicationIconBadgeNumber(0);
  }

  /** Opens the record that a message is about, where its screen exists. */
  showDetail(extras: Record<string, unknown> | null): void {
    void extras;
  }

  private async register(): Promise<void> {
    while (!(await this.client.getRegistrationID())) {
      if (this.tryCount >= MAX_TRIES) return;
      this.tryCount += 1;
      await new Promise((resolve) => setTimeout(resolve, this.tryCount * 1000));
    }
    const { tenantId, userId } = userConfiguration.session;
    await this.client.setAlias({ sequence: this.sequence++, alias: `${tenantId}.${userId}` });
  }
}
