/*
 * Supplies the Low Energy steps that the base class puts in order: searching, opening, sending and
 * closing. Each step gets the client from the phone first. Questions with a yes or no answer go
 * through format(), where a failure is logged and counts as false.
 */
import { inject, Injectable } from '@angular/core';
import { PhoneLowEnergy } from '@platform/phone/low-energy';
import { KivDiagnosticService } from '../diagnostic';
import { BluetoothProviderBase, pause } from './bluetooth-provider-base';
import { BprinterError } from './bprinter-error';
import type { FoundDevice } from './printer-device';

/**
 * Shorter than the 15 seconds the base class allows, so normally this pause decides when the
 * search ends.
 */
const SCAN_TIME = 10_000;
/** What every link takes, where it doesn't say how much more. */
const SMALLEST_PIECE = 20;
/** Of each packet these bytes are the link's own. */
const HEADER = 3;

/** Bluetooth Low Energy, for iPhones. */
@Injectable({ providedIn: 'root' })
export class BleProvider extends BluetoothProviderBase {
  private readonly phone = inject(PhoneLowEnergy);
  private readonly diagnostic = inject(KivDiagnosticService);

  readonly serviceUUID = '49535343-FE7D-4AE5-8FA9-9FAFD205E455';
  readonly writeCharacteristic = '49535343-8841-43F4-A8D4-ECBE34729BB3';
  readonly readCharacteristic = '49535343-1E4D-4BD9-BA61-23C647249616';

  isEnabled(): Promise<boolean> {
    const answer = this.phone.client().then((client) => client.isEnabled());
    return this.format('isEnabled', answer);
  }

  /** Only the user can switch it on: the way to the settings is offered, and nobody waits for it. */
  async enable(): Promise<boolean> {
    const message = '当前未启用蓝牙！请前往设置页面并启用';
    void this.diagnostic.switchToSettings('蓝牙设备提示', message, () => this.phone.openSettings());
    // The promise never resolves: callers learn by this rejection that Bluetooth is still off.
    throw BprinterError.BluetoothDisabled;
  }

  isConnected(id: string): Promise<boolean> {
    return this.format('isConnected', this.hasLink(id));
  }

  protected async discover(found: (device: FoundDevice) => void): Promise<void> {
    const client = await this.phone.client();
    await client.requestLEScan({}, ({ device }) => found({ id: device.deviceId, name: device.name }));
    // The base class stops the scan as soon as this method settles, so it has to last as long as
    // the search.
    await pause(SCAN_TIME);
  }
  protected endDiscovery(): void {
    const stopped = this.phone.client().then((client) => client.stopLEScan());
    // Nobody waits for the end of the scan; a failure to stop it is only logged.
    void this.format('stopScan', stopped);
  }

  protected async open(id: string, lost: () => void): Promise<void> {
    const client = await this.phone.client();
    await client.connect(id, lost);
    // Because format() takes up the failure, a printer whose notifications can't be started still
    // counts as open.
    await this.format('startNotifications', this.listen(id));
  }

  protected async close(id: string): Promise<void> {
    await (await this.phone.client()).disconnect(id);
  }

  protected async send(id: string, data: Uint8Array<ArrayBuffer>): Promise<void> {
    const client = await this.phone.client();
    // A packet of 185 bytes leaves 182 for data. If the size can't be had, pieces of 20 bytes are
    // sent.
    const size = await client.getMtu(id).then(
      (packet) => packet - HEADER,
      () => SMALLEST_PIECE,
    );
    // With pieces of 20, 50 bytes go out as 20, 20 and 10. Each write is awaited before the next,
    // which keeps the order; a failing one ends the sending.
    for (let start = 0; start < data.length; start += size) {
      // The piece is a view, not a copy. Its start counts from the beginning of the buffer, so
      // data must begin at byte 0 of it.
      const piece = new DataView(data.buffer, start, Math.min(size, data.length - start));
      await client.write(id, this.serviceUUID, this.writeCharacteristic, piece);
    }
  }

  /** Printers of this kind take commands only while somebody listens. Others are used without. */
  private async listen(id: string): Promise<void> {
    const client = await this.phone.client();
    const services = await client.getServices(id);
    // The client may report the identifier in lower case, while the constant is in capitals.
    if (services.some(({ uuid }) => uuid.toUpperCase() === this.serviceUUID))
      await client.startNotifications(id, this.serviceUUID, this.readCharacteristic, () => undefined);
  }

  private async hasLink(id: string): Promise<boolean> {
    const client = await this.phone.client();
    return (await client.getConnectedDevices([this.serviceUUID])).some(({ deviceId }) => deviceId === id);
  }
}
