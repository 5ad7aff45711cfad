/*
 * Tells the user when the network is gone, at the start through `init` and later through the
 * window's `offline` event.
 */
import { inject, Injectable } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { KivAlertService } from './alert';

@Injectable({ providedIn: 'root' })
export class KivNetworkService {
  private readonly platform = inject(Platform);
  private readonly alert = inject(KivAlertService);
  private shown?: Promise<void>;
  /**
   * One function for adding and removing: `removeEventListener` finds a listener only by the same
   * reference.
   */
  private readonly onOffline = (): void => void this.showAlert();

  get isOnline(): boolean {
    return navigator.onLine;
  }

  /** One notice at a time: several requests fail together when the network goes. */
  showAlert(): Promise<void> {
    const networks = this.platform.is('ios') ? '蜂窝移动网络/WLAN' : '移动网络/WLAN';
    // Callers during an open notice get its promise; closing it clears the field, so the next
    // failure shows a new one.
    this.shown ??= this.alert
      .info(`当前网络信号弱/没有网络，请检查您的设置(${networks})。`, '离线提示')
      .finally(() => (this.shown = undefined));
    return this.shown;
  }

  startWatch(): void {
    addEventListener('offline', this.onOffline);
  }
  clearWatch(): void {
    removeEventListener('offline', this.onOffline);
  }
  init(): void {
    if (!this.isOnline) void this.showAlert();
    this.startWatch();
  }
}
