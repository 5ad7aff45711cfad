type Callbacks = [success: (answer: unknown) => void, failure: (error: unknown) => void];

interface SerialPlugin {
  isEnabled(...callbacks: Callbacks): void;
  enable(...callbacks: Callbacks): void;
  setDeviceDiscoveredListener(found: (device: { id: string; name?: string }) => void): void;
  /** Succeeds when the search ends. */
  discoverUnpaired(...callbacks: Callbacks): void;
  isConnected(id: string, port: string, ...callbacks: Callbacks): void;
  /** Fails when there is no link, and again when an open link ends. */
  connectInsecure(id: string, ports: string[], ...callbacks: Callbacks): void;
  disconnect(id: string, port: string, ...callbacks: Callbacks): void;
  write(id: string, port: string, data: ArrayBuffer, ...callbacks: Callbacks): void;
}

/** The serial Bluetooth plugin that the native shell puts on the window. */
export function serialPlugin(): SerialPlugin {
  const plugin = (window as { bluetoothClassicSerial?: SerialPlugin }).bluetoothClassicSerial;
  if (!plugin) throw new Error('No serial Bluetooth plugin.');
  return plugin;
}
