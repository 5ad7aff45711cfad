import { inject, Injectable } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { KitDialogs } from '@platform/kit-dialogs';
import { askPlainly } from '@platform/plain-dialog';

/** Notices at the bottom of the screen that go by themselves. One with a number or a name to read needs more time. */
@Injectable({ providedIn: 'root' })
export class KivToastService {
  private readonly kit = inject(KitDialogs);

  /** Resolves once the notice has been created, not when it disappears. */
  async presentToast(options: ToastOptions): Promise<void> {
    const toast = await this.kit.toast(options);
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

  private show(color: string, message: string, duration = 2000): Promise<void> {
    const buttons = [{ text: '关闭', role: 'cancel' }];
    const toast = this.presentToast({ message, color, duration, position: 'bottom', buttons });
    return toast.catch(() => void askPlainly({ message }));
  }
}
