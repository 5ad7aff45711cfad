import { inject, Injectable, Injector } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { ApiException } from '@api/core/api-exception';
import { loadAlerts, loadSheets } from '@platform/kit-dialogs';
import { askPlainly, type Question } from '@platform/plain-dialog';
import { KivLoadingService } from './loading';
import { KivLogService } from './log';
import { typingPaused } from './typing';

type Choice<T> = [
  header: string,
  options: readonly T[],
  label: (option: T) => string | undefined,
  isChosen: (option: T) => boolean,
];

/** How a dialog was closed; one that goes with its page has no role. */
interface Answer {
  role?: string;
  data?: unknown;
}

const confirmed = { text: '确定', role: 'confirm' };
const cancelled = { text: '取消', role: 'cancel' };

/**
 * Message dialogs and questions. A dialog that is closed without a button counts as answered with the cancelling one.
 * The headers stand for an absent one; an empty header is kept.
 */
@Injectable({ providedIn: 'root' })
export class KivAlertService {
  private readonly injector = inject(Injector);
  private readonly loading = inject(KivLoadingService);
  private readonly log = inject(KivLogService);
  /** The last dialog that isn't closed yet. */
  private open?: Promise<Answer | undefined>;

  /** Resolves once the dialog is shown. */
  async presentAlert(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const { AlertController } = await loadAlerts();
    const alert = await this.injector.get(AlertController).create(options);
    await alert.present();
    return alert;
  }

  readonly info = this.teller('primary', '提示');
  readonly success = this.teller('success', '成功');
  readonly warn = this.teller('warning', '警告');
  readonly error = this.teller('danger', '错误');

  /** Shows that something is read, and tells when that fails. There is no result either when the user gives it up. */
  async reading<T>(work: () => Promise<T>): Promise<{ result: T } | undefined> {
    try {
      return await this.loading.reading(work);
    } catch (error) {
      this.failure(error, '加载失败，请稍后重试。');
      return undefined;
    }
  }

  /** Tells that something has failed. What the server has refused has been told already. */
  failure(error: unknown, message: string): void {
    if (ApiException.isApiException(error)) return;
    this.log.error(error);
    void this.error(message);
  }

  async confirm(message: string, header = '你确定吗?', subHeader?: string): Promise<boolean> {
    return (await this.ask('primary', { header, subHeader, message, buttons: [cancelled, confirmed] })) === 'confirm';
  }

  /** Asks for one of a few answers, by their texts; nothing when the user cancels. */
  async decide<A extends string>(
    header: string,
    message: string,
    answers: Readonly<Record<A, string>>,
  ): Promise<A | undefined> {
    const buttons = Object.entries<string>(answers).map(([role, text]) => ({ role, text }));
    const role = await this.ask('primary', { header, message, buttons: [...buttons, cancelled] });
    return role !== undefined && role in answers ? (role as A) : undefined;
  }

  /** Lets the user pick one of many options; nothing when the user cancels or picks none. */
  async pick<T>(...question: Choice<T>): Promise<T | undefined> {
    return (await this.pickOf('radio', ...question))?.[0];
  }

  /** Lets the user pick any number of options; nothing when the user cancels. */
  pickSeveral<T>(...question: Choice<T>): Promise<T[] | undefined> {
    return this.pickOf('checkbox', ...question);
  }

  /** Offers a few choices; nothing when the user takes none. */
  async choose<T>(options: { text: string; icon?: string; value: T }[]): Promise<T | undefined> {
    const sheets = await this.loading.reading(loadSheets);
    if (!sheets) return undefined;
    // What is chosen doesn't wait half a second for the sheet to leave.
    const handler = (): void => void (sheet.animated = false);
    const buttons = options.map(({ value, ...button }) => ({ ...button, data: value, handler }));
    let sheet: HTMLIonActionSheetElement;
    const answer = await this.inTurn(async () => {
      sheet = await this.injector.get(sheets.result.ActionSheetController).create({ buttons: [...buttons, cancelled] });
      await sheet.present();
      return { role: 'closed', data: (await sheet.onDidDismiss<T>()).data };
    });
    return answer?.data as T | undefined;
  }

  private async pickOf<T>(type: 'radio' | 'checkbox', ...question: Choice<T>): Promise<T[] | undefined> {
    const [header, options, label, isChosen] = question;
    if (!(await this.loading.reading(loadAlerts))) return undefined;
    const inputs = options.map((option, value) => ({ type, label: label(option), value, checked: isChosen(option) }));
    const answer = await this.inTurn(async () => {
      const alert = await this.presentAlert({ header, inputs, buttons: [cancelled, confirmed] });
      return alert.onDidDismiss<{ values?: number | number[] }>();
    });
    if (answer?.role !== 'confirm') return undefined;
    const { values = [] } = (answer.data ?? {}) as { values?: number | number[] };
    return [values].flat().map((place) => options[place]);
  }

  private teller(color: string, usual: string) {
    return async (message: string, header = usual, subHeader?: string): Promise<void> => {
      await this.ask(color, { header, subHeader, message, buttons: [{ text: '确定', role: 'cancel' }] });
    };
  }

  private async ask(color: string, question: Question): Promise<string | undefined> {
    return (await this.inTurn(async () => ({ role: await this.show(color, question) })))?.role;
  }

  /** One dialog after the other. One that goes with its page takes along those that wait behind it. */
  private async inTurn(show: () => Promise<Answer>): Promise<Answer | undefined> {
    await typingPaused();
    const own = this.open?.then((answer) => (answer?.role === undefined ? undefined : show()), show) ?? show();
    this.open = own;
    try {
      return await own;
    } finally {
      if (this.open === own) this.open = undefined;
    }
  }

  private async show(color: string, question: Question): Promise<string | undefined> {
    // Texts of the server and of users are never markup; the dialogs' style keeps line feeds.
    const options = { ...question, message: question.message.replaceAll('<br>', '\n') };
    // With a bad network nobody waits for the code of the dialogs.
    const late = new Promise((resolve) => setTimeout(resolve, 1000));
    const isThere = await Promise.race([loadAlerts().then(() => true), late]).catch(() => false);
    if (!isThere) return askPlainly(options);
    const alert = await this.presentAlert({ ...options, cssClass: [`kiv-alert-${color}`, `ion-color-${color}`] });
    return (await alert.onDidDismiss()).role;
  }
}
