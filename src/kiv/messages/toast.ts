import { inject, Injectable, Injector } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { showToast } from '@platform/kit-dialogs';
import { askPlainly } from '@platform/plain-dialog';

/** Notices at the bottom of the screen that go by themselves. One with a number or a name to read needs more time. */
@Injectable({ providedIn: 'root' })
export class KivToastService {
  private readonly injector = inject(Injector);

  presentToast(options: ToastOptions): Promise<void> {
    return showToast(this.injector, options);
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
