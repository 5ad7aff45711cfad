import { inject, Injectable, Injector } from '@angular/core';
import type { AlertOptions, ToastOptions } from '@ionic/angular';
import { loadLater } from '../load-later';
import { veilDuring } from './busy';

type DialogColor = 'primary' | 'success' | 'warning' | 'danger';

/**
 * Texts of the server and of users are shown as they are, never as markup; only a literal "<br>" becomes a line break
 * (the dialogs' style keeps line feeds).
 */
function dialogText(message: string): string {
  return message.replaceAll('<br>', '\n');
}

/** Dialogs stay out of the first download, but must be there when the network fails. */
export function loadDialogs(): void {
  void loadLater(() => import('@ionic/angular/alert-controller'));
  void loadLater(() => import('@ionic/angular/toast-controller'));
  void loadLater(() => import('@ionic/angular/action-sheet-controller'));
  for (const kind of ['Alert', 'ActionSheet', 'Modal'])
    document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(givePageBack));
}

/** Of two that leave at the same time, the kit takes neither for the last: the page stays hidden from screen readers. */
function givePageBack(): void {
  if (document.querySelector(':is(ion-alert, ion-action-sheet, ion-modal):not(.overlay-hidden)')) return;
  document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}

type Choice<T> = [
  header: string,
  options: readonly T[],
  label: (option: T) => string | undefined,
  isChosen: (option: T) => boolean,
];

const yesOrNo = [
  { text: '取消', role: 'cancel' },
  { text: '确定', role: 'confirm' },
];

/** Message dialogs. A dialog that is closed without a button counts as answered with the cancelling one. */
@Injectable({ providedIn: 'root' })
export class MessageService {
  private readonly injector = inject(Injector);

  /** Resolves once the dialog is shown. */
  async presentAlert(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const message = typeof options.message === 'string' ? dialogText(options.message) : options.message;
    const { AlertController } = await veilDuring(import('@ionic/angular/alert-controller'));
    const alert = await this.injector.get(AlertController).create({ ...options, message });
    await alert.present();
    return alert;
  }

  info(message: string, header?: string, subHeader?: string): Promise<void> {
    return this.tell('primary', message, header, subHeader);
  }
  success(message: string, header?: string, subHeader?: string): Promise<void> {
    return this.tell('success', message, header, subHeader);
  }
  warn(message: string, header?: string, subHeader?: string): Promise<void> {
    return this.tell('warning', message, header, subHeader);
  }
  error(message: string, header?: string, subHeader?: string): Promise<void> {
    return this.tell('danger', message, header, subHeader);
  }

  async confirm(message: string, header?: string, subHeader?: string): Promise<boolean> {
    return (await this.ask({ header, subHeader, message, buttons: yesOrNo }, 'primary')) === 'confirm';
  }

  /** Asks for one of a few answers; nothing when the user cancels. */
  async decide<T>(message: string, answers: { text: string; value: T }[]): Promise<T | undefined> {
    const buttons = answers.map(({ text, value }) => ({ text, role: 'confirm', handler: () => ({ value }) }));
    const alert = await this.presentAlert({ message, buttons: [...buttons, { text: '取消', role: 'cancel' }] });
    return (await alert.onDidDismiss<{ value?: T }>()).data?.value;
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
    const { ActionSheetController } = await veilDuring(import('@ionic/angular/action-sheet-controller'));
    // What is chosen doesn't wait half a second for the sheet to leave.
    const handler = (): void => void (sheet.animated = false);
    const buttons = options.map(({ value, ...button }) => ({ ...button, data: value, handler }));
    const sheet = await this.injector
      .get(ActionSheetController)
      .create({ buttons: [...buttons, { text: '取消', role: 'cancel' }] });
    await sheet.present();
    return (await sheet.onDidDismiss<T>()).data;
  }

  private async pickOf<T>(type: 'radio' | 'checkbox', ...question: Choice<T>): Promise<T[] | undefined> {
    const [header, options, label, isChosen] = question;
    const inputs = options.map((option, value) => ({ type, label: label(option), value, checked: isChosen(option) }));
    const alert = await this.presentAlert({ header, inputs, buttons: yesOrNo });
    const { role, data } = await alert.onDidDismiss<{ values?: number | number[] }>();
    return role === 'confirm' ? [data?.values ?? []].flat().map((place) => options[place]) : undefined;
  }

  private async tell(color: DialogColor, message: string, header?: string, subHeader?: string): Promise<void> {
    await this.ask({ header, subHeader, message, buttons: [{ text: '确定', role: 'cancel' }] }, color);
  }

  private async ask(options: AlertOptions, color: DialogColor): Promise<string | undefined> {
    let alert: HTMLIonAlertElement;
    try {
      alert = await this.presentAlert({ ...options, cssClass: 'kiv-alert-' + color });
    } catch {
      return askPlainly(options); // without network, before the dialogs' code was fetched
    }
    return (await alert.onDidDismiss()).role;
  }
}

/** The web view's own dialogs need nothing. */
function askPlainly({ header, message, buttons }: AlertOptions): string {
  const text = [header, message].filter(Boolean).join('\n\n');
  if (buttons?.length === 2) return window.confirm(text) ? 'confirm' : 'cancel';
  window.alert(text);
  return 'cancel';
}

/** Notices at the bottom of the screen that go by themselves. One with a number or a name to read needs more time. */
@Injectable({ providedIn: 'root' })
export class NotifyService {
  private readonly injector = inject(Injector);

  /** Resolves once the notice has been created, not when it disappears. */
  async presentToast(options: ToastOptions): Promise<void> {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    const toast = await this.injector.get(ToastController).create(options);
    void toast.present();
  }

  info(message: string, duration?: number): Promise<void> {
    return this.show('primary', message, duration);
  }
  success(message: string, duration?: number): Promise<void> {
    return this.show('success', message, duration);
  }
  warn(message: string, duration?: number): Promise<void> {
    return this.show('warning', message, duration);
  }
  error(message: string, duration?: number): Promise<void> {
    return this.show('danger', message, duration);
  }

  private show(color: DialogColor, message: string, duration = 2000): Promise<void> {
    const buttons = [{ text: '关闭', role: 'cancel' }];
    return this.presentToast({ message, color, duration, position: 'bottom', buttons });
  }
}
