import { inject, Injectable, Injector } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivLogService } from '@kiv/messages/log';
import { typingPaused } from '@kiv/messages/typing';
import { userConfiguration } from '@platform/framework/user-configuration';
import { loadLater } from '@platform/load-later';
import { takeLaunchTaps } from '@platform/phone/launch-tap';
import { pushPlugin } from '@platform/phone/push-plugin';
import { DETAIL_SCREENS, type DetailScreen, type PushExtras } from './detail-screens';

const MAX_TRIES = 10;
const ignore = (): void => undefined;

interface PushNotification {
  title?: string;
  content?: string;
  extras?: PushExtras;
}
/** The push plugin's event; iOS puts the texts into `aps`. */
interface PushEvent extends PushNotification {
  alert?: string;
  aps?: { alert?: { title?: string; body?: string } };
}

/** Registers the signed-in user for push notifications and opens the records that they are about. */
@Injectable({ providedIn: 'root' })
export class KivJPushService {
  private readonly log = inject(KivLogService);
  private readonly modal = inject(KivModalService);
  private readonly detailOf = loadLater(inject(DETAIL_SCREENS).notified);
  private readonly injector = inject(Injector);
  private readonly isAndroid = inject(Platform).is('android');
  private sequence = 0;
  private tryCount = 0;
  /** Titles are handed on in their order, however long the code of the speech takes for the first one. */
  private speaking: Promise<void> = Promise.resolve();

  private readonly received = (event: object): void => {
    const { title, extras } = this.processNotification(event);
    if (!this.isAndroid) void this.showDetail(extras, typingPaused);
    if (title) this.speaking = this.speaking.then(() => this.speak(title)).catch((error) => this.log.error(error));
  };
  private readonly tapped = (event: object): void => {
    const { extras } = this.processNotification(event);
    if (this.isAndroid) void this.showDetail(extras);
  };

  init(): void {
    pushPlugin()?.init();
  }

  /** May run again: a listener that is there already isn't added twice. */
  start(): void {
    document.addEventListener('jpush.receiveNotification', this.received);
    document.addEventListener('jpush.openNotification', this.tapped);
    takeLaunchTaps().forEach(this.tapped);
    void this.register().catch(() => undefined); // without a registration the client works, only silently
  }

  stop(): void {
    this.ask('deleteAlias');
  }
  setAlias(alias: string): void {
    this.ask('setAlias', { alias });
  }
  getAlias(): void {
    this.ask('getAlias');
  }

  resetBadge(): void {
    pushPlugin()?.setBadge(0);
    pushPlugin()?.setApplicationIconBadgeNumber(0);
  }

  processNotification({ title, alert, content, extras, aps }: PushEvent): PushNotification {
    if (this.isAndroid) return { title, content: alert, extras };
    if (!aps) return { content };
    this.resetBadge();
    return { title: aps.alert?.title, content: aps.alert?.body, extras };
  }

  /** `ready` is awaited once the screen could open, however long its code takes: somebody may have begun to type. */
  async showDetail(extras?: PushExtras | null, ready?: () => Promise<void>): Promise<void> {
    const detail = extras && (await this.detailOf)(extras);
    if (!detail) return;
    if (ready) await detail.screen().then(ready, ready);
    await this.open(detail.screen, detail.inputs);
  }

  /** Guarded although no tap may have caused it: of notifications that arrive together one opens its record. */
  @preventRepeatedTaps()
  private async open(load: DetailScreen, inputs: Record<string, unknown>): Promise<void> {
    await this.modal.open(load(), inputs);
  }

  /** The user's speech settings decide whether it is heard. */
  private async speak(title: string): Promise<void> {
    const [{ KivAudioService, PlayType }, { MessageTypeEnum }] = await Promise.all([
      import('./sound/audio.service'),
      import('./sound/speech.service'),
    ]);
    this.injector.get(KivAudioService).startPlay(title, PlayType.Tts2, MessageTypeEnum.PushNotification);
  }

  private async register(): Promise<void> {
    const { tenantId, userId } = userConfiguration.session;
    const plugin = pushPlugin();
    if (!plugin || !tenantId || !userId) return; // the server addresses only the users of tenants
    while (!(await new Promise((answer) => plugin.getRegistrationID(answer)))) {
      if (this.tryCount >= MAX_TRIES) return;
      this.tryCount += 1;
      await new Promise((resolve) => setTimeout(resolve, this.tryCount * 1000));
    }
    plugin.setAlias({ sequence: this.sequence++, alias: `${tenantId}.${userId}` }, ignore, ignore);
  }

  private ask(operation: 'setAlias' | 'getAlias' | 'deleteAlias', details?: { alias: string }): void {
    pushPlugin()?.[operation]({ sequence: this.sequence++, ...details }, ignore, ({ sequence, code }) =>
      this.log.error(`Error!\nSequence: ${sequence}\nCode: ${code}`),
    );
  }
}
