import { inject, Injectable } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { ToastOptions } from '@ionic/angular';
import { KitDialogs } from '../kit-dialogs';

/** Tells a phone, where the native shell runs the client, from a browser. */
@Injectable({ providedIn: 'root' })
export class DeviceHelper {
  private readonly platform = inject(Platform);
  private readonly dialogs = inject(KitDialogs);
  readonly IsMobile = this.platform.is('hybrid');
  loading?: HTMLIonLoadingElement;

  isMobile = (): boolean => this.IsMobile;
  isNotMobile = (): boolean => !this.IsMobile;
  isAndroid = (): boolean => this.IsMobile && this.platform.is('android');
  isIos = (): boolean => this.IsMobile && this.platform.is('ios');

  assertIsMobile(): void {
    if (this.IsMobile) return;
    void this.toast('请使用真机调试');
    throw new Error('请使用真机调试');
  }

  tipDev = (): Promise<void> => this.toast('开发中');
  async toast(message = '操作成功', duration = 2500, position: ToastOptions['position'] = 'middle'): Promise<void> {
    const buttons = [{ text: '✖', role: 'cancel' }];
    const toast = await this.dialogs.toast({ message, duration, position, color: 'dark', buttons });
    void toast.present();
  }
  hideLoading(): void {
    void this.loading?.dismiss();
  }
}
