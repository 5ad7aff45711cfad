/*
 * Runs the printer service against a transport made of mocks, with the real key-value store and
 * loading overlay. A test starts the service, lets a search begin, and then plays the phone by
 * sending devices into `search` or calling `lost`. Messages and questions both end up in `shown`,
 * and questions take their replies from `answers`. Since a subject doesn't repeat what it has
 * sent, a test has to wait with `settled` until the service listens.
 */
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/platform';
import { Subject } from 'rxjs';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivModalService } from '@kiv/modal/modal.service';
import { KeyValueStore } from '@platform/phone/store';
import { DETAIL_SCREENS } from '../detail-screens';
import { BluetoothSerialProvider } from './bluetooth-serial-provider';
import { BprinterError } from './bprinter-error';
import type { FoundDevice, PrinterDevice } from './printer-device';
import { KivBprinter } from './printer.service';

const A = { id: 'a', name: '柜台' };
const B = { id: 'b', name: '仓库' };

describe('printer service', () => {
  // The latest search: `scan` puts a new subject here, so it has to be read after the service has
  // begun to scan.
  let search: Subject<FoundDevice>;
  // The `closed` callback of the last connection that was accepted. Calling it plays a printer
  // that goes away.
  let lost: () => void;
  let shown: string[];
  /** What the user answers to questions, in order. */
  let answers: boolean[];
  let printer: KivBprinter;
  const open = vi.fn();
  const transport = {
    isEnabled: vi.fn(async () => true),
    enable: vi.fn(),
    isConnected: vi.fn(async () => false),
    scan: vi.fn(() => (search = new Subject())),
    // The service stops a running search before it starts the next, so this completes the earlier
    // subject and not the new one.
    stopScan: () => search?.complete(),
    connect: vi.fn(),
    disconnect: vi.fn(async () => true),
    write: vi.fn(async () => true),
  };

  beforeEach(() => {
    vi.clearAllMocks();
    search = new Subject();
    localStorage.clear();
    shown = [];
    answers = [];
    // Clearing the mocks forgets their calls but not what they do, so a test's own version of
    // `connect` is replaced here.
    transport.connect.mockImplementation(async (_id: string, opened: () => void, closed: () => void) => {
      opened();
      lost = closed;
      return true;
    });
  });
  afterEach(() => {
    localStorage.clear();
    document.body.replaceChildren();
  });

  const tell = async (text: string): Promise<void> => void shown.push(text);
  function start(remembered?: FoundDevice): void {
    // Must come before the injection: the service reads the remembered printer while it is
    // constructed.
    if (remembered) new KeyValueStore().set('autoConnectDevice', remembered);
    TestBed.configureTestingModule({
      providers: [
        { provide: Platform, useValue: { is: (name: string) => name === 'android', ready: async () => 'dom' } },
        { provide: BluetoothSerialProvider, useValue: transport },
        { provide: KivModalService, useValue: { open } },
        { provide: DETAIL_SCREENS, useValue: { printers: async () => 'list' } },
        {
          provide: KivAlertService,
          useValue: { info: tell, error: tell, confirm: async (text: string) => (await tell(text), answers.shift()) },
        },
      ],
    });
    printer = TestBed.inject(KivBprinter);
  }
  // A timer runs after all promise callbacks that are already due, so chains such as `isReady` and
  // the check for a stale connection get through.
  const settled = () => new Promise((resolve) => setTimeout(resolve));

  /** The printers of one whole search. */
  async function find(...found: FoundDevice[]): Promise<PrinterDevice[]> {
    const devices: PrinterDevice[] = [];
    printer.scan().subscribe((device) => devices.push(device));
    await settled();
    found.forEach((device) => search.next(device));
    search.complete();
    await settled();
    return devices;
  }

  it('connects, offers to remember the printer, and finds it by itself in the next run', async () => {
    start();
    const [device] = await find(A, A);
    answers = [true];
    await printer.connect(device);
    // `connect` doesn't wait for the offer to remember the printer, which is still asking when it
    // returns.
    await settled();
    expect(shown).toEqual(['连接【柜台】蓝牙设备成功！', '是否下次自动连接【柜台】蓝牙设备？']);
    expect([device.isConnected(), device.isAutoConnect()]).toEqual([true, true]);

    // Drops the service but not the local storage, from which the second run knows the printer.
    TestBed.resetTestingModule();
    start();
    const label = printer.write('x');
    await settled();
    search.next(B);
    search.next(A);
    expect(await label).toBe(true);
    expect(transport.write).toHaveBeenCalledWith('x', 'a');
  });

  it('lists the known printers first, each once, and tells which are not there', async () => {
    start(A);
    expect((await find(B)).map(({ id, isDisabled }) => [id, isDisabled()])).toEqual([
      ['a', true],
      ['b', false],
    ]);
    // A is listed as known before the search names it. It is still connected when found, because
    // `welcome` runs ahead of the `distinct` that drops the second mention.
    const [a] = await find(B, A);
    expect([a.isDisabled(), a.isConnected()]).toEqual([false, true]);
    lost();
    expect(shown).toEqual(['与【柜台】蓝牙设备的连接已断开，请检查！']);
    expect([a.isDisabled(), a.isConnected()]).toEqual([true, false]);
  });

  it('a printer that is let go during a search is connected again by the next one', async () => {
    start(A);
    const [a] = await find(A);
    printer.scan().subscribe();
    await settled();
    // Letting go comes after the search has begun, since a new search forgets which printer was
    // left.
    await printer.disconnect();
    search.next(A);
    expect(a.isConnected()).toBe(false);
    search.complete();
    await find(A);
    expect(a.isConnected()).toBe(true);
  });

  it('a printer that refuses is asked once in a search, however often the phone names it', async () => {
    start(A);
    transport.connect.mockResolvedValue(false);
    printer.scan().subscribe();
    await settled();
    for (const found of [A, A]) {
      search.next(found);
      // Lets the first attempt end. While it ran, it would itself hold back a second one, and the
      // test would prove nothing about repeated devices.
      await settled();
    }
    expect(transport.connect).toHaveBeenCalledOnce();
  });

  it('a search leaves the remembered printer alone while the user connects another one', async () => {
    start(A);
    const [, b] = await find(B);
    // Never settles, so the service stays in the state of connecting until the test ends.
    transport.connect.mockReturnValue(new Promise(() => undefined));
    void printer.connect(b);
    await find(A);
    expect(transport.connect).toHaveBeenCalledOnce();
    await expect(printer.connect(b)).rejects.toBe(BprinterError.IsConnecting);
  });

  it('keeps the connection when the user declines to change it', async () => {
    start();
    const [a, b] = await find(A, B);
    // Silent, so that the offer to remember the printer doesn't use up an answer meant for the
    // questions below.
    await printer.connect(a, true);
    answers = [false, true];
    await expect(printer.connect(b)).rejects.toBe(BprinterError.QuitConnect);
    expect(a.isConnected()).toBe(true);
    await printer.connect(b, true);
    expect([a.isConnected(), b.isConnected()]).toEqual([false, true]);
    await expect(printer.connect(b)).rejects.toBe(BprinterError.DuplicateConnect);
  });

  it('a second search is refused and the first goes on', async () => {
    start();
    const first = find(A);
    let error: unknown;
    // The refusal arrives during `subscribe`, so `error` can be read at once. It also comes before
    // the part that stops the scan at its end, which is why the first search survives.
    printer.scan().subscribe({ error: (reason) => (error = reason) });
    expect(error).toBe(BprinterError.IsScaning);
    expect(await first).toHaveLength(1);
  });

  it.each<[string, FoundDevice | undefined, () => void, string[]]>([
    ['no printer is known', undefined, () => undefined, ['当前未连接任何蓝牙设备，且未配置过自动连接的蓝牙设备']],
    ['the printer is not found', A, () => search.complete(), ['扫描不到【柜台】蓝牙设备']],
    [
      'the printer refuses',
      A,
      () => {
        // Calls `closed` without `opened`: no printer is current then, so the message speaks of a
        // failed connection and not of a lost one. The question follows once that message has been
        // read.
        transport.connect.mockImplementation(async (_id: string, _opened: unknown, closed: () => void) => {
          closed();
          return false;
        });
        search.next(A);
      },
      ['连接【柜台】蓝牙设备失败，请检查！', '连接【柜台】蓝牙设备失败。是否前往'],
    ],
  ])('when %s, the way to the printers is offered', async (_, remembered, happen, messages) => {
    start(remembered);
    answers = [true];
    const printed = printer.print(() => 'x');
    await settled();
    happen();
    await printed;
    expect(shown).toEqual(messages.map((message) => expect.stringContaining(message)));
    expect(open).toHaveBeenCalledWith('list');
    expect(document.querySelector('.kiv-loading')).toBeNull();
  });

  it.each([
    ['the label is made', 0],
    ['a printer is searched for', 1],
  ])('what is given up while %s is not printed later, and the next label is', async (_, step) => {
    start(A);
    let make = (_label: string): void => undefined;
    const printed = printer.print(() => new Promise((resolve) => (make = resolve)));
    // In step 1 the label is ready and the search is waiting when the user gives up. The later
    // `make` then changes nothing, as the promise is already resolved.
    if (step) make('old');
    await settled();
    TestBed.inject(KivLoadingService).giveUp();
    await printed;
    make('old');
    await settled();
    search.next(A);
    await settled();
    expect(transport.connect).not.toHaveBeenCalled();

    const next = printer.print(() => 'new');
    await settled();
    // Needed for step 0, where the new label starts a search. In step 1 the abandoned search has
    // already noted A as near, so the label connects without searching again.
    search.next(A);
    await next;
    expect(transport.write.mock.calls).toEqual([['new', 'a']]);
    expect(shown).toEqual([]);
  });

  it('what the printer takes already is waited for', async () => {
    start();
    const [a] = await find(A);
    await printer.connect(a, true);
    let take = (_isTaken: boolean): void => undefined;
    transport.write.mockReturnValueOnce(new Promise((resolve) => (take = resolve)));
    const printed = printer.print(() => 'x');
    await settled();
    TestBed.inject(KivLoadingService).giveUp();
    await settled();
    // The overlay stays although the user gave up: once the write has begun, its result is awaited
    // and told.
    expect(document.querySelector('.kiv-loading')?.textContent).toBe('正在打印');
    take(false);
    await printed;
    expect(shown).toEqual(['打印失败，请检查打印机后重试。']);
  });

  it('tells of a label that the printer did not take or that could not be made', async () => {
    start();
    const [a] = await find(A);
    await printer.connect(a, true);
    transport.write.mockResolvedValueOnce(false);
    await printer.print(() => 'x');
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    // An error that is neither a printer error nor an API exception counts as a label that could
    // not be made.
    await printer.print(() => Promise.reject(new Error('no form')));
    expect(shown).toEqual(['打印失败，请检查打印机后重试。', '标签生成失败，没有打印。']);
  });
});
