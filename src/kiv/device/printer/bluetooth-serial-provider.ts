import { inject, Injectable } from '@angular/core';
import { PhoneSerialBluetooth } from '@platform/phone/serial-bluetooth';
import { BluetoothProviderBase, pause } from './bluetooth-provider-base';
import type { FoundDevice } from './printer-device';

/** A printer without paper takes nothing more, and nobody says so. */
const WRITE_TIME = 30_000;

/** Classic Bluetooth with a serial port, for Android. */
@Injectable({ providedIn: 'root' })
export class BluetoothSerialProvider extends BluetoothProviderBase {
  private readonly phone = inject(PhoneSerialBluetooth);

  isEnabled(): Promise<boolean> {
    return this.format('isEnabled', this.phone.isEnabled());
  }
  enable(): Promise<boolean> {
    return this.format('enable', this.phone.enable());
  }
  isConnected(id: string): Promise<boolean> {
    return this.format('isConnected', this.phone.isConnected(id));
  }

  protected discover(found: (device: FoundDevice) => void): Promise<unknown> {
    return this.phone.discover(({ id, name }) => found({ id, name }));
  }
  protected endDiscovery(): void {
    // The phone ends it after some seconds.
  }
  protected open(id: string, lost: () => void): Promise<unknown> {
    return this.phone.connect(id, lost);
  }
  protected close(id: string): Promise<unknown> {
    return this.phone.disconnect(id);
  }
  protected send(id: string, data: Uint8Array<ArrayBuffer>): Promise<unknown> {
    return Promise.race([this.phone.write(id, data), pause(WRITE_TIME).then(() => false)]);
  }
}
