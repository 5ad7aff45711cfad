/*
 * Drives the push service as the phone would: events named `jpush.…` are dispatched on `document`,
 * and a fake plugin on `window` takes the registration calls. `push` builds the service for one
 * system, with a modal and a player that only note what they are given. The tests then follow an
 * event to the opened record and the spoken title, and the registration through its repeated
 * tries. Time is faked, so the tries and the pause in typing are stepped through by hand.
 */
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/platform';
import { followTyping } from '@kiv/messages/typing';
import { KivModalService } from '@kiv/modal/modal.service';
import { userConfiguration } from '@platform/framework/user-configuration';
import { keepLaunchTap } from '@platform/phone/launch-tap';
import { DETAIL_SCREENS, type DetailOf } from './detail-screens';
import { KivJPushService } from './push.service';
import { KivAudioService, PlayType } from './sound/audio.service';
import { MessageTypeEnum } from './sound/speech.service';

describe('push service', () => {
  class BillScreen {}
  // Turns the extras into the inputs of the screen, so a notification with id 7 has to open it
  // with `recordId` 7.
  const detailOf: DetailOf = ({ id }) => ({ screen: async () => BillScreen, inputs: { recordId: id } });
  const phone = window as { JPush?: unknown };
  const open = vi.fn();
  const startPlay = vi.fn();
  const plugin = {
    init: vi.fn(),
    getRegistrationID: vi.fn(),
    setAlias: vi.fn(),
    deleteAlias: vi.fn(),
    setBadge: vi.fn(),
    setApplicationIconBadgeNumber: vi.fn(),
  };

  // The service reads the platform when it is created, so the system is settled here, before
  // `start`. The fake modal awaits the screen first, so `open` sees the class and not a promise.
  function push(system: 'ios' | 'android'): KivJPushService {
    TestBed.configureTestingModule({
      providers: [
        { provide: Platform, useValue: { is: (name: string) => name === system } },
        {
          provide: KivModalService,
          useValue: { open: async (screen: unknown, inputs: object) => open(await screen, inputs) },
        },
        { provide: KivAudioService, useValue: { startPlay } },
        { provide: DETAIL_SCREENS, useValue: { notified: async () => detailOf } },
      ],
    });
    return TestBed.inject(KivJPushService);
  }
  // The fields are set on the event itself, because the listeners read `title`, `extras` and `aps`
  // directly from it.
  const send = (name: string, event: object) =>
    document.dispatchEvent(Object.assign(new Event('jpush.' + name), event));
  const bill = { title: '新运单', alert: '请查看', extras: { objectType: '12000', id: 7 } };

  // The service lives as long as the page; between tests its listeners have to go.
  let added: [string, EventListener][];
  beforeEach(() => {
    vi.useFakeTimers();
    vi.clearAllMocks();
    phone.JPush = plugin;
    Object.assign(userConfiguration.session, { tenantId: 3, userId: 57 });
    added = [];
    // Bound before the spy replaces the method; otherwise the replacement would end up calling
    // itself.
    const add = document.addEventListener.bind(document);
    vi.spyOn(document, 'addEventListener').mockImplementation((name: string, listener: unknown) => {
      added.push([name, listener as EventListener]);
      add(name, listener as EventListener);
    });
  });
  afterEach(() => {
    added.forEach(([name, listener]) => document.removeEventListener(name, listener));
    vi.restoreAllMocks();
    vi.useRealTimers();
    delete phone.JPush;
  });

  it.each([
    ['android', 'receiveNotification', 0],
    ['android', 'openNotification', 1],
    ['ios', 'receiveNotification', 1],
    ['ios', 'openNotification', 0],
  ] as const)('on %s %s opens %i screens, however often the shell was created', async (system, event, count) => {
    const service = push(system);
    // Starting twice must not double anything: the listeners are the same functions both times, so
    // `document` keeps one of each.
    service.start();
    service.start();
    // Carries the texts for both systems, so one event serves all four rows: Android reads the
    // outer ones, iOS those in `aps`.
    send(event, { ...bill, aps: { alert: { title: '新运单' } } });
    await vi.advanceTimersByTimeAsync(0);
    expect(open).toHaveBeenCalledTimes(count);
    if (count) expect(open).toHaveBeenCalledWith(BillScreen, { recordId: 7 });
    // On iOS reading either kind of event resets the badge; on Android neither does.
    expect(plugin.setBadge).toHaveBeenCalledTimes(system === 'ios' ? 1 : 0);
    // The speech code is imported only when a title arrives, and advancing the fake clock doesn't
    // wait for that import.
    await vi.dynamicImportSettled();
    const spoken = [['新运单', PlayType.Tts2, MessageTypeEnum.PushNotification]];
    expect(startPlay.mock.calls).toEqual(event === 'receiveNotification' ? spoken : []);
  });

  it.each([
    ['android', 'openNotification', 'opens its record at once', 1],
    ['ios', 'receiveNotification', 'waits', 0],
  ] as const)('while somebody types, on %s %s %s', async (system, event, _, count) => {
    followTyping();
    push(system).start();
    send(event, { ...bill, aps: {} });
    const field = document.body.appendChild(document.createElement('input'));
    // Typed right after the event, before the code of the screen has arrived. On iOS the service
    // asks about typing only after that, so this keystroke counts.
    field.dispatchEvent(new Event('beforeinput', { bubbles: true }));
    field.remove();
    // On iOS the record waits for one second without typing: still closed at 900 ms, open at 1000
    // ms.
    await vi.advanceTimersByTimeAsync(900);
    expect(open).toHaveBeenCalledTimes(count);
    await vi.advanceTimersByTimeAsync(100);
    expect(open).toHaveBeenCalledTimes(1);
  });

  it('opens the record of the tap that launched the app, once', async () => {
    keepLaunchTap();
    // Sent before the service exists, so only the kept tap can bring it there. The first `start`
    // takes it, and the second finds none left.
    send('openNotification', bill);
    const service = push('android');
    service.start();
    service.start();
    await vi.advanceTimersByTimeAsync(1000);
    expect(open).toHaveBeenCalledExactlyOnceWith(BillScreen, { recordId: 7 });
  });

  it('asks for the registration ten times more, a second later each time, and then gives up', async () => {
    plugin.getRegistrationID.mockImplementation((answer: (id: string) => void) => answer(''));
    push('android').start();
    const asked: number[] = [];
    // The waits grow from 1 s to 10 s, so the questions fall at 0, 1, 3, 6, 10 and so on up to 55
    // s. That makes ten by second 54, eleven at 55 and none later.
    for (let second = 0; second <= 120; second++) {
      // The first round advances by 0 ms, so that index 0 holds the question asked at once.
      await vi.advanceTimersByTimeAsync(second && 1000);
      asked.push(plugin.getRegistrationID.mock.calls.length);
    }
    expect([0, 1, 2, 3, 6, 54, 55, 120].map((second) => asked[second])).toEqual([1, 2, 2, 3, 4, 10, 11, 11]);
    expect(plugin.setAlias).not.toHaveBeenCalled();
  });

  it('registers the user once the device has its id, and removes the alias at the sign-out', async () => {
    const ids = ['', 'device'];
    plugin.getRegistrationID.mockImplementation((answer: (id: string) => void) => answer(ids.shift()!));
    const service = push('android');
    service.start();
    await vi.advanceTimersByTimeAsync(1000);
    // The alias joins tenant and user, 3 and 57. All alias calls draw on one counter, so the
    // sign-out gets number 1.
    expect(plugin.setAlias.mock.calls[0][0]).toEqual({ sequence: 0, alias: '3.57' });
    service.stop();
    expect(plugin.deleteAlias.mock.calls[0][0]).toEqual({ sequence: 1 });
  });

  it('a user without a tenant gets no alias', async () => {
    userConfiguration.session.tenantId = null;
    push('android').start();
    await vi.advanceTimersByTimeAsync(0);
    // The service leaves before it even asks for the id; the setup puts the tenant back for the
    // next test.
    expect(plugin.getRegistrationID).not.toHaveBeenCalled();
  });

  it('is silent where there is no push plugin', async () => {
    delete phone.JPush;
    const log = vi.spyOn(console, 'log');
    const service = push('ios');
    service.init();
    service.start();
    service.stop();
    service.resetBadge();
    // A whole minute, so that a try started in the background would show itself too.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(log).not.toHaveBeenCalled();
  });
});
