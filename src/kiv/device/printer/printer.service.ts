import { inject, Injectable, signal } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { concat, defer, distinct, finalize, from, map, switchMap, tap, throwError, type Observable } from 'rxjs';
import { ApiException } from '@api/core/api-exception';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivLogService } from '@kiv/messages/log';
import { KivModalService } from '@kiv/modal/modal.service';
import { KeyValueStore } from '@platform/phone/store';
import { DETAIL_SCREENS } from '../detail-screens';
import { BleProvider } from './ble-provider';
import type { BluetoothProviderBase } from './bluetooth-provider-base';
import { BluetoothSerialProvider } from './bluetooth-serial-provider';
import { BprinterError } from './bprinter-error';
import { PrinterDevice, type FoundDevice } from './printer-device';

const TITLE = '蓝牙设备提示';
const AUTO = 'autoConnectDevice';
const LAST = 'lastConnectedDevice';

/**
 * The one way to a label printer: it finds, connects and remembers printers. Whoever prints needs no connection.
 * The overlay stands only while the printer is waited for: it would cover a question.
 */
@Injectable({ providedIn: 'root' })
export class KivBprinter {
  private readonly platform = inject(Platform);
  private readonly storage = inject(KeyValueStore);
  private readonly message = inject(KivAlertService);
  private readonly loading = inject(KivLoadingService);
  private readonly log = inject(KivLogService);
  private readonly modal = inject(KivModalService);
  private readonly screens = inject(DETAIL_SCREENS);
  private readonly bluetoothProvider: BluetoothProviderBase = this.platform.is('ios')
    ? inject(BleProvider)
    : inject(BluetoothSerialProvider);

  /** A printer is the same record in every search. */
  private readonly devices = new Map<string, PrinterDevice>();
  private readonly lastScanedDevices = new Set<PrinterDevice>();
  private currentDevice: PrinterDevice | null = null;
  private autoConnectDevice = this.getDevice(AUTO);
  /** A connection may have outlived the last run of the client. */
  private lastDevice = this.getDevice(LAST);
  /** The user let it go: the running search must not connect it again. */
  private leftDevice: PrinterDevice | null = null;
  private attempt: Promise<boolean> | null = null;
  private isConnecting = false;
  /** The user reads how a connection ended before the next question comes. */
  private told: Promise<void> = Promise.resolve();
  readonly isScaning = signal(false);

  constructor() {
    this.autoConnectDevice?.isAutoConnect.set(true);
    if (!this.platform.is('ios') && !this.platform.is('android')) this.log.info('暂不支持iOS和Android以外设备！');
  }

  /** Rejects where only the user can switch Bluetooth on. */
  async isReady(): Promise<boolean> {
    await this.platform.ready();
    return (await this.bluetoothProvider.isEnabled()) || this.bluetoothProvider.enable();
  }

  /** Prints a label and tells the user when it didn't work. */
  async print(label: () => string | Promise<string>): Promise<void> {
    try {
      const isPrinted = await this.deliver(label).finally(() => this.told);
      if (isPrinted === false) await this.message.error('打印失败，请检查打印机后重试。', TITLE);
    } catch (error) {
      if (Object.values<unknown>(BprinterError).includes(error)) return this.handleWriteError(error as BprinterError);
      if (ApiException.isApiException(error)) return; // has been told
      this.log.error(error);
      await this.message.error('标签生成失败，没有打印。', TITLE);
    }
  }

  /** Until the printer takes the label the user can give it up: then there is no result, and nothing is printed later. */
  private async deliver(label: () => string | Promise<string>): Promise<boolean | undefined> {
    const prepare = async (left: AbortSignal) => {
      const text = await label();
      left.throwIfAborted();
      return { text, id: await this.reach(left) };
    };
    const ready = await this.loading.reading(prepare, '正在打印');
    if (!ready) return undefined;
    const { text, id } = ready.result;
    return this.loading.during('正在打印', () => this.bluetoothProvider.write(text, id));
  }

  /** Connects to the remembered printer where none is connected. Rejects with a `BprinterError`. */
  async write(text: string): Promise<boolean> {
    return this.bluetoothProvider.write(text, await this.reach());
  }

  private async reach(left?: AbortSignal): Promise<string> {
    await this.isReady();
    await this.attempt;
    return (this.currentDevice ?? (await this.connectAutomatically(left))).id;
  }

  /** The outcome shows in the messages and in the printer's flags. */
  async connect(device: PrinterDevice, silent = false, quiet = false): Promise<void> {
    if (this.isConnecting) throw BprinterError.IsConnecting;
    this.isConnecting = true;
    try {
      if (this.attempt) await this.loading.during('正在连接', () => this.attempt!);
      if (this.currentDevice === device) throw BprinterError.DuplicateConnect;
      if (this.currentDevice) await this.leaveFor(device, this.currentDevice);
      await this.loading.during('正在连接', () => this._connect(device, silent, quiet));
    } finally {
      this.isConnecting = false;
    }
  }

  async disconnect(quietOnSuccess = false, quietOnFailure = false): Promise<void> {
    if (!this.currentDevice) throw BprinterError.NoDeviceConnected;
    const { id, title } = this.currentDevice;
    if (await this.loading.during('正在断开', () => this.bluetoothProvider.disconnect(id)))
      this.disconnectCallback(true, title, quietOnSuccess);
    else if (!quietOnFailure) void this.message.info(`断开【${title}】蓝牙设备失败，请检查！`, TITLE);
  }

  /** The printers to show: first those that the user knows. Ends with the search, and ends it when nobody listens. */
  scan(): Observable<PrinterDevice> {
    return defer(() => {
      if (this.isScaning()) return throwError(() => BprinterError.IsScaning);
      this.isScaning.set(true);
      return from(this.isReady()).pipe(
        switchMap(() => concat(this.knownDevices(), this._scan().pipe(tap((device) => this.welcome(device))))),
        distinct(),
        finalize(() => {
          this.stopScan();
          this.isScaning.set(false);
        }),
      );
    });
  }
  stopScan(): void {
    this.bluetoothProvider.stopScan();
  }

  configAutoConnect(device: PrinterDevice | null, on = false): void {
    const next = on ? device : null;
    if (next && next === this.autoConnectDevice) return;
    this.autoConnectDevice?.isAutoConnect.set(false);
    this.autoConnectDevice = next;
    next?.isAutoConnect.set(true);
    if (next) this.storage.set(AUTO, next);
    else this.storage.remove(AUTO);
  }

  /** Asks whether to look after the printers. */
  async handleWriteError(error: BprinterError): Promise<void> {
    if (error === BprinterError.BluetoothDisabled) return; // has been told
    const name = this.autoConnectDevice?.title ?? '未知';
    const questions: Partial<Record<BprinterError, string>> = {
      [BprinterError.NoDeviceConnected]:
        '当前未连接任何蓝牙设备，且未配置过自动连接的蓝牙设备。是否前往【蓝牙连接】，配置打印设备？',
      [BprinterError.TargetUndetectable]: `扫描不到【${name}】蓝牙设备。是否前往【蓝牙连接】，检查打印设置？`,
      [BprinterError.ConnectFailed]: `连接【${name}】蓝牙设备失败。是否前往【蓝牙连接】，检查打印设置？`,
    };
    const goes = await this.message.confirm(questions[error] ?? error, TITLE);
    if (goes) await this.modal.open(await this.screens.printers());
  }

  private async connectAutomatically(left?: AbortSignal): Promise<PrinterDevice> {
    const device = this.autoConnectDevice;
    if (!device) throw BprinterError.NoDeviceConnected;
    const isNear = this.lastScanedDevices.has(device);
    if (!isNear) await this.find(device);
    left?.throwIfAborted();
    // A search that is shown at the same time connects it too.
    if (!(await (this.attempt ?? this._connect(device, true, isNear, left)))) throw BprinterError.ConnectFailed;
    return device;
  }

  private find(device: PrinterDevice): Promise<void> {
    device.isDisabled.set(true);
    return new Promise((resolve, reject) => {
      this._scan().subscribe({
        next: (found) => found === device && resolve(),
        complete: () => reject(BprinterError.TargetUndetectable),
      });
    });
  }

  /** What is shown before the search has found anything. */
  private knownDevices(): PrinterDevice[] {
    if (this.autoConnectDevice !== this.currentDevice) this.autoConnectDevice?.isDisabled.set(true);
    return [this.currentDevice, this.autoConnectDevice].filter((device) => device !== null);
  }

  /** Connects the remembered printer, unless the user is choosing another one. */
  private welcome(device: PrinterDevice): void {
    const isFree = !this.currentDevice && !this.attempt && !this.isConnecting;
    if (isFree && device === this.autoConnectDevice && device !== this.leftDevice) void this._connect(device, true);
  }

  private _scan(): Observable<PrinterDevice> {
    this.lastScanedDevices.clear();
    this.leftDevice = null;
    this.stopScan(); // a running search would not tell again of what it has found
    return from(this.dropStaleConnection()).pipe(
      switchMap(() => this.bluetoothProvider.scan()),
      map((found) => this.deviceOf(found)),
      distinct(), // phones tell of a printer again and again
      tap((device) => {
        device.isDisabled.set(false);
        this.lastScanedDevices.add(device);
      }),
    );
  }

  private async dropStaleConnection(): Promise<void> {
    const device = this.lastDevice;
    if (!device || this.currentDevice || !(await this.bluetoothProvider.isConnected(device.id))) return;
    await this.bluetoothProvider.disconnect(device.id);
    this.lastDevice = null;
    this.storage.remove(LAST);
  }

  private async leaveFor(next: PrinterDevice, { title }: PrinterDevice): Promise<void> {
    const question = `已经连接【${title}】蓝牙设备，如果与【${next.title}】连接将会断开之前的连接，是否继续？`;
    if (!(await this.message.confirm(question, TITLE))) throw BprinterError.QuitConnect;
    if (this.currentDevice) await this.disconnect(true);
  }

  /** Nobody is told of a connection whose label was given up. */
  private async _connect(device: PrinterDevice, silent = false, quiet = false, left?: AbortSignal): Promise<boolean> {
    this.attempt = this.bluetoothProvider.connect(
      device.id,
      () => this.connectCallback(device, silent),
      () => this.disconnectCallback(false, device.title, quiet || !!left?.aborted),
    );
    return this.attempt.finally(() => (this.attempt = null));
  }

  private connectCallback(device: PrinterDevice, silent: boolean): void {
    this.currentDevice?.isConnected.set(false);
    this.currentDevice = device;
    device.isConnected.set(true);
    this.storage.set(LAST, device);
    if (!silent) void this.offerAutoConnect(device);
  }

  private async offerAutoConnect(device: PrinterDevice): Promise<void> {
    await this.message.info(`连接【${device.title}】蓝牙设备成功！`, TITLE);
    if (device === this.autoConnectDevice) return;
    if (await this.message.confirm(`是否下次自动连接【${device.title}】蓝牙设备？`, TITLE))
      this.configAutoConnect(device, true);
  }

  private disconnectCallback(isRequested: boolean, name: string, quiet: boolean): void {
    const device = this.currentDevice;
    const failure = device ? `与【${name}】蓝牙设备的连接已断开，请检查！` : `连接【${name}】蓝牙设备失败，请检查！`;
    if (!quiet) this.told = this.message.info(isRequested ? `断开【${name}】蓝牙设备成功！` : failure, TITLE);
    if (device) {
      device.isConnected.set(false);
      if (isRequested) this.leftDevice = device;
      else device.isDisabled.set(true);
      this.lastScanedDevices.delete(device);
    }
    this.currentDevice = null;
    this.storage.remove(LAST);
  }

  private getDevice(key: string): PrinterDevice | null {
    const stored = this.storage.get<FoundDevice>(key);
    return stored?.id ? this.deviceOf(stored) : null;
  }

  private deviceOf({ id, name }: FoundDevice): PrinterDevice {
    const device = this.devices.get(id) ?? new PrinterDevice(id);
    device.name = name || device.name;
    this.devices.set(id, device);
    return device;
  }
}
