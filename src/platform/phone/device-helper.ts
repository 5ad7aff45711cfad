/*
 * Tells whether the client runs in the native shell and on which system, and shows short notices.
 * The platform is asked once, when the service is created, and the other checks build on that
 * answer.
 */
import { inject, Injectable, Injector } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { ToastOptions } from '@ionic/angular';
import { showToast } from '../kit-dialogs';

/** Tells a phone, where the native shell runs the client, from a browser. */
@Injectable({ providedIn: 'root' })
export class DeviceHelper {
  private readonly platform = inject(Platform);
  private readonly injector = inject(Injector);
  readonly IsMobile = this.platform.is('hybrid');
  loading?: HTMLIonLoadingElement;

  isMobile = (): boolean => this.IsMobile;
  isNotMobile = (): boolean => !this.IsMobile;
  /**
   * A browser on an Android phone matches 'android' too, hence the check for the shell first.
   */
  isAndroid = (): boolean => this.IsMobile && this.platform.is('android');
  isIos = (): boolean => this.IsMobile && this.platform.is('ios');

  assertIsMobile(): void {
    if (this.IsMobile) return;
    // Not awaited: the notice appears by itself while the error stops the caller at once.
    void this.toast('请使用真机调试');
    throw new Error('请使用真机调试');
  }

  tipDev = (): Promise<void> => this.toast('开发中');
  toast(message = '操作成功', duration = 2500, position: ToastOptions['position'] = 'middle'): Promise<void> {
    const buttons = [{ text: '✖', role: 'cancel' }];
    return showToast(this.injector, { message, duration, position, color: 'dark', buttons });
  }
  hideLoading(): void {
    void this.loading?.dismiss();
  }
}
