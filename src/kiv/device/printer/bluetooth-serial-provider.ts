/*
 * Turns the callbacks of the phone's serial plugin into promises, which the methods of the base
 * class can wait for. A device is named by its id in each call, so no connection is stored here.
 * Bluetooth's state goes through `format`, a write through a time limit.
 */
import { Injectable } from '@angular/core';
import { serialPlugin } from '@platform/phone/serial-bluetooth';
import { BluetoothProviderBase, inTime } from './bluetooth-provider-base';
import type { FoundDevice } from './printer-device';

/** The serial port of every Bluetooth device that has one. */
const PORT = '00001101-0000-1000-8000-00805F9B34FB';
/** A printer without paper takes nothing more, and nobody says so. */
const WRITE_TIME = 30_000;

/** Classic Bluetooth with a serial port, for Android. */
@Injectable({ providedIn: 'root' })
export class BluetoothSerialProvider extends BluetoothProviderBase {
  isEnabled(): Promise<boolean> {
    // The rest parameter holds the promise's resolve and reject, which become the plugin's last
    // two arguments: success, then failure.
    return this.format('isEnabled', new Promise((...answer) => serialPlugin().isEnabled(...answer)));
  }
  enable(): Promise<boolean> {
    return this.format('enable', new Promise((...answer) => serialPlugin().enable(...answer)));
  }
  isConnected(id: string): Promise<boolean> {
    return this.format('isConnected', new Promise((...answer) => serialPlugin().isConnected(id, PORT, ...answer)));
  }

  protected discover(found: (device: FoundDevice) => void): Promise<unknown> {
    return new Promise((...answer) => {
      serialPlugin().setDeviceDiscoveredListener(({ id, name }) => found({ id, name }));
      serialPlugin().discoverUnpaired(...answer);
    });
  }
  protected endDiscovery(): void {
    // The phone ends it after some seconds.
  }
  protected open(id: string, lost: () => void): Promise<unknown> {
    return new Promise((opened, failed) =>
      serialPlugin().connectInsecure(id, [PORT], opened, (error) => {
        // If the error comes after `opened`, the promise is settled and rejecting changes nothing:
        // only `lost` still tells of it.
        failed(error);
        lost();
      }),
    );
  }
  protected close(id: string): Promise<unknown> {
    return new Promise((...answer) => serialPlugin().disconnect(id, PORT, ...answer));
  }
  protected send(id: string, data: Uint8Array<ArrayBuffer>): Promise<unknown> {
    // `buffer` is the whole memory behind the array, so `data` must not be a view of a part.
    const sent = new Promise((...answer) => serialPlugin().write(id, PORT, data.buffer, ...answer));
    return inTime(sent, WRITE_TIME);
  }
}
