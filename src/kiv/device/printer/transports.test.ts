/*
 * Runs the two printer transports against fake phone plugins, with a fake clock so that waits of
 * many seconds pass at once. The first block gives the Low Energy provider a shared fake client
 * and keeps the scan callback, so that a test can announce a device itself. The second block puts
 * a callback-style plugin on `window`, whose functions hand over to the promises of `phone`; a
 * test decides there whether the phone answers, refuses or stays silent. What the caller hears of
 * the connection is gathered in `told`.
 */
import { TestBed } from '@angular/core/testing';
import { PhoneLowEnergy } from '@platform/phone/low-energy';
import { KivDiagnosticService } from '../diagnostic';
import { BleProvider } from './ble-provider';
import { BluetoothSerialProvider } from './bluetooth-serial-provider';
import { BprinterError } from './bprinter-error';
import type { FoundDevice } from './printer-device';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('Low Energy', () => {
  // Set only when the provider asks the client to scan, so a device can be announced only after a
  // search has begun.
  let found: (result: { device: { deviceId: string; name?: string } }) => void;
  const client = {
    isEnabled: vi.fn(),
    requestLEScan: vi.fn(async (_: object, callback: typeof found) => void (found = callback)),
    stopLEScan: vi.fn(),
    connect: vi.fn(),
    disconnect: vi.fn(),
    getServices: vi.fn(),
    startNotifications: vi.fn(),
    getMtu: vi.fn(),
    write: vi.fn(),
  };
  let ble: BleProvider;
  let switchToSettings: ReturnType<typeof vi.fn>;

  beforeEach(() => {
    // Never settles: if `enable` waited for the settings, its test would hang instead of seeing
    // the refusal.
    switchToSettings = vi.fn(() => new Promise(() => undefined));
    TestBed.configureTestingModule({
      providers: [
        { provide: PhoneLowEnergy, useValue: { client: async () => client } },
        { provide: KivDiagnosticService, useValue: { switchToSettings } },
      ],
    });
    ble = TestBed.inject(BleProvider);
    client.connect.mockResolvedValue(undefined);
    client.getServices.mockResolvedValue([{ uuid: ble.serviceUUID.toLowerCase() }]);
  });

  it('writes a long text in pieces of the link, and two texts one after the other', async () => {
    const pieces: string[] = [];
    // The first text gets a link of 11 bytes, of which 8 carry data: four characters of two bytes
    // in GB18030. For the second text the question fails and pieces of 20 bytes are expected, so
    // 21 letters become 20 and 1.
    client.getMtu.mockResolvedValueOnce(11).mockRejectedValueOnce(new Error('not here'));
    client.write.mockImplementation(async (_id, _service, _characteristic, piece: DataView) => {
      // Gives way once before noting the piece, so that two texts written at the same time would
      // mix here if they didn't wait for each other.
      await Promise.resolve();
      pieces.push(new TextDecoder('gb18030').decode(piece));
    });
    const answers = [ble.write('一二三四五六', 'p'), ble.write('x'.repeat(21), 'p')];
    expect(await Promise.all(answers)).toEqual([true, true]);
    expect(pieces).toEqual(['一二三四', '五六', 'x'.repeat(20), 'x']);
  });

  it('a search that was stopped does not end the next one', async () => {
    const ids: string[] = [];
    const ends: number[] = [];
    const listen = (number: number) =>
      ble.scan().subscribe({ next: ({ id }: FoundDevice) => ids.push(id), complete: () => ends.push(number) });
    listen(1);
    // The first search is stopped at 6 s and the second starts then. At 12 s a timer left over
    // from the first would already have ended the second, which is due only by 16 s.
    await vi.advanceTimersByTimeAsync(6000);
    ble.stopScan();
    listen(2);
    await vi.advanceTimersByTimeAsync(6000);
    found({ device: { deviceId: 'p' } });
    expect([ids, ends]).toEqual([['p'], [1]]);
    await vi.advanceTimersByTimeAsync(4000);
    expect(ends).toEqual([1, 2]);
    expect(client.stopLEScan).toHaveBeenCalledTimes(2);
  });

  it('says at once that Bluetooth is off, while the way to the settings is offered', async () => {
    client.isEnabled.mockResolvedValue(false);
    expect(await ble.isEnabled()).toBe(false);
    await expect(ble.enable()).rejects.toBe(BprinterError.BluetoothDisabled);
    expect(switchToSettings).toHaveBeenCalledOnce();
  });
});

describe('a connection', () => {
  const phone = { connect: vi.fn(), disconnect: vi.fn(), write: vi.fn() };
  type Callback = () => void;
  const bluetoothClassicSerial = {
    // `failure` is handed over twice: to `phone.connect`, so that a test can report a loss later,
    // and as the handler of a refused connection.
    connectInsecure: (id: string, _ports: string[], success: Callback, failure: Callback) =>
      phone.connect(id, failure).then(success, failure),
    disconnect: (id: string, _port: string, ...callbacks: Callback[]) => phone.disconnect(id).then(...callbacks),
    write: (id: string, _port: string, data: ArrayBuffer, ...callbacks: Callback[]) =>
      phone.write(id, data).then(...callbacks),
  };
  let serial: BluetoothSerialProvider;
  let told: string[];
  const connect = () =>
    serial.connect(
      'p',
      () => told.push('opened'),
      () => told.push('closed'),
    );

  beforeEach(() => {
    told = [];
    // The reset also empties the recorded calls, so that `lose` finds the connection of the
    // current test at index 0.
    phone.connect.mockReset().mockResolvedValue('OK');
    phone.disconnect.mockReset().mockResolvedValue('OK');
    Object.assign(window, { bluetoothClassicSerial });
    serial = TestBed.inject(BluetoothSerialProvider);
  });
  afterEach(() => delete (window as { bluetoothClassicSerial?: object }).bluetoothClassicSerial);
  // Calls the failure callback of the first connection, which is how the plugin reports a lost
  // link.
  const lose = () => phone.connect.mock.calls[0][1]();

  it('that never answers fails after a while', async () => {
    phone.connect.mockReturnValue(new Promise(() => undefined));
    const answer = connect();
    await vi.advanceTimersByTimeAsync(20_000);
    expect(await answer).toBe(false);
    expect(told).toEqual(['closed']);
    // Giving up also asks the phone to disconnect, though the connection was never reported as
    // open.
    expect(phone.disconnect).toHaveBeenCalledWith('p');
  });

  it('that does not end is given up after a while, and told when it is lost later', async () => {
    await connect();
    phone.disconnect.mockReturnValue(new Promise(() => undefined));
    const answer = serial.disconnect('p');
    await vi.advanceTimersByTimeAsync(20_000);
    // An unanswered disconnect counts as failed, so the connection is still watched and its later
    // loss is told.
    expect(await answer).toBe(false);
    lose();
    expect(told).toEqual(['opened', 'closed']);
  });

  it('that fails is told once', async () => {
    // Reports the failure in both ways, by callback and by rejection; the caller may hear of it
    // only once.
    phone.connect.mockImplementation(async (_id, lost: () => void) => {
      lost();
      throw new Error('no');
    });
    expect(await connect()).toBe(false);
    expect(told).toEqual(['closed']);
  });

  it('that is lost in the middle of a text ends the writing', async () => {
    await connect();
    phone.write.mockReturnValue(new Promise(() => undefined));
    const answer = serial.write('x', 'p');
    // Advances no time but lets waiting promise steps run, so that the loss comes after the
    // writing has begun.
    await vi.advanceTimersByTimeAsync(0);
    lose();
    expect(await answer).toBe(false);
    expect(told).toEqual(['opened', 'closed']);
  });

  it('does not wait for ever for a printer that takes nothing', async () => {
    await connect();
    phone.write.mockReturnValue(new Promise(() => undefined));
    const answer = serial.write('x', 'p');
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await answer).toBe(false);
  });

  it('that was ended on purpose is not told as lost, but one that could not be ended is', async () => {
    await connect();
    // Only the first attempt is refused; the second falls back to the 'OK' of the setup, and after
    // that a loss is no longer told.
    phone.disconnect.mockRejectedValueOnce(new Error('no'));
    expect(await serial.disconnect('p')).toBe(false);
    expect(await serial.disconnect('p')).toBe(true);
    lose();
    expect(told).toEqual(['opened']);
  });
});
