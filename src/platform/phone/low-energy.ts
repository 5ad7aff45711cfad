import { Injectable } from '@angular/core';
import type { BleClientInterface } from '@capacitor-community/bluetooth-le';

/** Bluetooth Low Energy, on a phone and in browsers that offer it. Its package loads when a printer is first needed. */
@Injectable({ providedIn: 'root' })
export class PhoneLowEnergy {
  private loading?: Promise<BleClientInterface>;

  /** Prepared once: preparing it anew would drop the open links. */
  client(): Promise<BleClientInterface> {
    this.loading ??= this.load();
    this.loading.catch(() => (this.loading = undefined));
    return this.loading;
  }

  /** Also while Bluetooth is off, when no client can be had. */
  async openSettings(): Promise<void> {
    const { BleClient } = await import('@capacitor-community/bluetooth-le');
    await BleClient.openAppSettings();
  }

  private async load(): Promise<BleClientInterface> {
    const { BleClient } = await import('@capacitor-community/bluetooth-le');
    await BleClient.initialize();
    return BleClient;
  }
}
