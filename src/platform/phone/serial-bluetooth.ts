import { Injectable } from '@angular/core';

interface SerialDevice {
  id: string;
  name?: string;
}

type Callbacks<T = unknown> = [success: (answer: T) => void, failure: (error: unknown) => void];

interface SerialPlugin {
  isEnabled(...callbacks: Callbacks): void;
  enable(...callbacks: Callbacks): void;
  setDeviceDiscoveredListener(found: (device: SerialDevice) => void): void;
  discoverUnpaired(...callbacks: Callbacks): void;
  isConnected(id: string, port: string, ...callbacks: Callbacks): void;
  connectInsecure(id: string, ports: string[], ...callbacks: Callbacks): void;
  disconnect(id: string, port: string, ...callbacks: Callbacks): void;
  write(id: string, port: string, data: ArrayBuffer, ...callbacks: Callbacks): void;
}

/** The serial port of every Bluetooth device that has one. */
const PORT = '00001101-0000-1000-8000-00805F9B34FB';

/** Reaches the serial Bluetooth plugin that the native shell puts on the window. Without it every call rejects. */
@Injectable({ providedIn: 'root' })
export class PhoneSerialBluetooth {
  isEnabled(): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => plugin.isEnabled(...callbacks));
  }
  enable(): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => plugin.enable(...callbacks));
  }
  /** Ends with the search. */
  discover(found: (device: SerialDevice) => void): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => {
      plugin.setDeviceDiscoveredListener(found);
      plugin.discoverUnpaired(...callbacks);
    });
  }
  isConnected(id: string): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => plugin.isConnected(id, PORT, ...callbacks));
  }
  /** `lost` is called when the attempt fails and when the open link ends. */
  connect(id: string, lost: () => void): Promise<unknown> {
    return this.ask((plugin, success, failure) =>
      plugin.connectInsecure(id, [PORT], success, (error) => {
        failure(error);
        lost();
      }),
    );
  }
  disconnect(id: string): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => plugin.disconnect(id, PORT, ...callbacks));
  }
  write(id: string, data: Uint8Array<ArrayBuffer>): Promise<unknown> {
    return this.ask((plugin, ...callbacks) => plugin.write(id, PORT, data.buffer, ...callbacks));
  }

  private ask(call: (plugin: SerialPlugin, ...callbacks: Callbacks) => void): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const plugin = (window as { bluetoothClassicSerial?: SerialPlugin }).bluetoothClassicSerial;
      if (!plugin) throw new Error('No serial Bluetooth plugin.');
      call(plugin, resolve, reject);
    });
  }
}
