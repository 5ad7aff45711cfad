import { inject, Injectable } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { ToastController } from '@ionic/angular/toast-controller';
import type { AlertOptions, ToastOptions } from '@ionic/angular';

export type DialogColor = 'primary' | 'success' | 'warning' | 'danger';

/**
 * Texts of the server and of users are shown as they are, never as markup; only a literal "<br>" becomes a line break
 * (the dialogs' style keeps line feeds).
 */
export function dialogText(message: string): string {
  return message.replaceAll('<br>', '\n');
}

/** Message dialogs. A dialog that is closed without a button counts as answered with the cancelling one. */
@Injectable({ providedIn: 'root' })
export class MessageService {
  private readonly alerts = inject(AlertController);

  /** Resolves once the dialog is shown. */
  async presentAlert(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const message = typeof options.message === 'string' ? dialogText(options.message) : options.message;
    const alert = await this.alerts.create({ ...options, message });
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
    const buttons = [{ text: '取消', role: 'cancel' }, { text: '确定', role: 'confirm' }];
    return (await this.ask({ header, subHeader, message, buttons }, 'primary')) === 'confirm';
  }

  private async tell(color: DialogColor, message: string, header?: string, subHeader?: string): Promise<void> {
    await this.ask({ header, subHeader, message, buttons: [{ text: '确定', role: 'cancel' }] }, color);
  }

  private async ask(options: AlertOptions, color: DialogColor): Promise<string | undefined> {
    const alert = await this.presentAlert({ ...options, cssClass: 'kiv-alert-' + color });
    return (await alert.onDidDismiss()).role;
  }
}

/** Short notices at the bottom of the screen. */
@Injectable({ providedIn: 'root' })
export class NotifyService {
  private readonly toasts = inject(ToastController);

  /** Resolves once the notice has been created, not when it disappears. */
  async presentToast(options: ToastOptions): Promise<void> {
    const toast = await this.toasts.create(options);
    void toast.present();
  }

  info(message: string): Promise<void> {
    return this.show(message, 'primary');
  }
  success(message: string): Promise<void> {
    return this.show(message, 'success');
  }
  warn(message: string): Promise<void> {
    return this.show(message, 'warning');
  }
  error(message: string): Promise<void> {
    return this.show(message, 'danger');
  }

  private show(message: string, color: DialogColor): Promise<void> {
    const buttons = [{ text: '关闭', role: 'cancel' }];
    return this.presentToast({ message, color, duration: 2000, position: 'bottom', buttons });
  }
}
