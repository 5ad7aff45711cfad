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

  readonly info = this.teller('primary');
  readonly success = this.teller('success');
  readonly warn = this.teller('warning');
  readonly error = this.teller('danger');

  private teller(color: string) {
    return (message: string, duration = 2000): Promise<void> => {
      const buttons = [{ text: '关闭', role: 'cancel' }];
      const toast = this.presentToast({ message, color, duration, position: 'bottom', buttons });
      return toast.catch(() => void askPlainly({ message }));
    };
  }
}
