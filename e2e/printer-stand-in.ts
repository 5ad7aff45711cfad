/*
 * Puts two make-believe printers into the browser page, reached through navigator.bluetooth or
 * through a serial plugin object on window. Both write to and obey window.counter, which tests
 * read and change with page.evaluate. placePrinters has to be called before the page loads,
 * because init scripts run at the start of a load; a new load also starts with a new counter and
 * nothing printed. The functions given to addInitScript are sent to the page as source text, so
 * they can't use constants or helpers of this module, which is why each keeps its own list of
 * printers.
 */
import type { Page } from '@playwright/test';

/** What the stories see and do of the printers that stand on the counter. */
export interface Counter {
  /** Every byte that was printed, and how large the largest piece was. */
  printed: number[];
  largest: number;
  isOn: boolean;
  /** Another phone holds the printers. */
  isBusy: boolean;
  /** An iPhone that connects waits until the printer is lost. */
  isSilent: boolean;
  /**
   * Does nothing until a connection is attempted. Connecting puts in the action that fits the
   * moment, so call it through window.counter instead of keeping a reference.
   */
  lose(): void;
}
declare global {
  interface Window {
    counter: Counter;
  }
}

export const systems = {
  iOS: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148',
  Android: 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/126.0 Mobile',
};
export type System = keyof typeof systems;

/** Two printers in reach of a phone: an iPhone meets them by Low Energy, an Android phone by its serial plugin. */
export async function placePrinters(page: Page, system: System): Promise<void> {
  await page.addInitScript(counter);
  // The installed script reads window.counter when the app calls it, not while it installs itself.
  await page.addInitScript(system === 'iOS' ? lowEnergy : serial);
}

function counter(): void {
  window.counter = { printed: [], largest: 0, isOn: true, isBusy: false, isSilent: false, lose: () => undefined };
}

function lowEnergy(): void {
  // Shared by both printers, since they hand out the same characteristic.
  let isOpen = false;
  const take = async (data: ArrayBuffer | DataView): Promise<void> => {
    if (!isOpen) throw new Error('not connected');
    // A DataView may show a part of a larger buffer. With offset 20 and length 10, just those 10
    // bytes are counted as printed, not the whole buffer.
    const piece =
      data instanceof DataView ? new Uint8Array(data.buffer, data.byteOffset, data.byteLength) : new Uint8Array(data);
    window.counter.printed.push(...piece);
    window.counter.largest = Math.max(window.counter.largest, piece.length);
    // Gives the event loop a turn after each piece, so that a loss can fall in the middle of a
    // label.
    await new Promise((resolve) => setTimeout(resolve));
  };
  const characteristic = {
    uuid: '49535343-8841-43f4-a8d4-ecbe34729bb3',
    properties: {},
    getDescriptors: async () => [],
    addEventListener: () => undefined,
    removeEventListener: () => undefined,
    startNotifications: async () => undefined,
    writeValueWithResponse: take,
  };
  const service = {
    uuid: '49535343-fe7d-4ae5-8fa9-9fafd205e455',
    getCharacteristics: async () => [characteristic],
    getCharacteristic: async () => characteristic,
  };
  const printer = (id: string, name: string) => {
    // The device has to be a real EventTarget, as a loss is announced by an event on it. gatt is
    // added at the end because its functions need the device first.
    const device = Object.assign(new EventTarget(), { id, name });
    const disconnect = () => {
      isOpen = false;
      device.dispatchEvent(new Event('gattserverdisconnected'));
    };
    const connect = async () => {
      if (window.counter.isBusy) throw new Error('busy');
      // This promise has no way to succeed: lose() rejects it, connect fails with it, and isOpen
      // stays false.
      if (window.counter.isSilent) await new Promise((_, reject) => (window.counter.lose = () => reject()));
      isOpen = true;
      // From here on a loss closes the open link and fires the event, instead of ending a wait.
      window.counter.lose = disconnect;
    };
    const gatt = {
      connect,
      disconnect,
      getPrimaryServices: async () => [service],
      getPrimaryService: async () => service,
    };
    return Object.assign(device, { gatt });
  };
  const printers = [printer('p1', '柜台打印机'), printer('p2', '仓库打印机')];
  const bluetooth = Object.assign(new EventTarget(), {
    getAvailability: async () => window.counter.isOn,
    getDevices: async () => [],
    requestLEScan: async () => {
      const tell = (device: object) =>
        bluetooth.dispatchEvent(Object.assign(new Event('advertisementreceived'), { device, uuids: [] }));
      // The delay lets requestLEScan resolve first, as with a printer that is heard a moment after
      // the scan begins.
      printers.forEach((device) => setTimeout(() => tell(device), 300));
      return { active: true, stop: () => undefined };
    },
  });
  // navigator.bluetooth is read-only in browsers that have it, so a plain assignment would not
  // replace it.
  Object.defineProperty(navigator, 'bluetooth', { value: bluetooth });
}

function serial(): void {
  type Callback = (answer?: unknown) => void;
  // Set by setDeviceDiscoveredListener, which has to be called before the first printer is
  // reported 300 ms into a search.
  let tell: Callback;
  const printers = [
    { id: 'p1', name: '柜台打印机' },
    { id: 'p2', name: '仓库打印机' },
  ];
  const plugin = {
    isEnabled: (success: Callback, failure: Callback) => (window.counter.isOn ? success(true) : failure('off')),
    enable: (_success: Callback, failure: Callback) => failure('declined'),
    setDeviceDiscoveredListener: (found: Callback) => (tell = found),
    discoverUnpaired: (success: Callback, failure: Callback) => {
      if (!window.counter.isOn) return failure('off');
      printers.forEach((printer) => setTimeout(() => tell(printer), 300));
      // The search ends well after both printers were reported at 300 ms.
      setTimeout(success, 1500);
    },
    isConnected: (_id: string, _port: string, _success: Callback, failure: Callback) => failure('no'),
    connectInsecure: (_id: string, _ports: string[], success: Callback, failure: Callback) => {
      // The plugin reports a later loss through the same failure callback as a refused connection,
      // so this callback can be called long after success.
      window.counter.lose = () => failure('lost');
      setTimeout(() => (window.counter.isBusy ? failure('busy') : success()), 100);
    },
    disconnect: (_id: string, _port: string, success: Callback) => success(),
    write: (_id: string, _port: string, data: ArrayBuffer, success: Callback) => {
      window.counter.printed.push(...new Uint8Array(data));
      success();
    },
  };
  Object.assign(window, { bluetoothClassicSerial: plugin });
}
