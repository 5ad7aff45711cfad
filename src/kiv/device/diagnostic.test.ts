/*
 * Checks how the diagnostic service decides whether location, camera, photos, notifications and
 * microphone may be used, on iOS and Android. A fake plugin on the window gives prepared answers,
 * and a fake alert service answers questions with a fixed role. Both write down what they were
 * called with, so the tests can compare the outcome of a check as well as which operations ran and
 * what the user was told.
 */
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/platform';
import { KivAlertService } from '@kiv/messages/alert';
import { KivDiagnosticService } from './diagnostic';

type System = 'ios' | 'android';

/**
 * The tables below use the keys; the fake plugin replies with the values. The service can read
 * this same table from the plugin.
 */
const permissionStatus = {
  NOT_REQUESTED: 'not_determined',
  GRANTED: 'authorized',
  GRANTED_WHEN_IN_USE: 'authorized_when_in_use',
  DENIED_ONCE: 'denied_once',
  DENIED_ALWAYS: 'denied_always',
  RESTRICTED: 'restricted',
};
type State = keyof typeof permissionStatus;

describe('checks of the phone', () => {
  const phone = window as { cordova?: unknown };
  let questions: { header: string; message: string }[];
  let asked: string[];

  /** The answers of the plugin by operation; the user answers each question with `role`. */
  function checks(system: System, answers: Record<string, unknown>, role = 'cancel'): KivDiagnosticService {
    // A name found on the target, such as permissionStatus, is returned as it is. Any other name
    // becomes an operation that records itself and succeeds at once, with undefined when no answer
    // was prepared.
    const plugin = new Proxy({ permissionStatus } as Record<string, unknown>, {
      get: (target, name: string) =>
        target[name] ??
        ((success: (answer: unknown) => void) => {
          asked.push(name);
          success(answers[name]);
        }),
    });
    phone.cordova = { plugins: { diagnostic: plugin } };
    // Both the chosen system and "hybrid" are confirmed, so the service takes itself to be running
    // inside the app.
    const is = (name: string) => name === system || name === 'hybrid';
    TestBed.configureTestingModule({
      providers: [
        { provide: Platform, useValue: { is, ready: async () => 'dom' } },
        {
          provide: KivAlertService,
          useValue: {
            presentAlert: async (question: { header: string; message: string }) => {
              questions.push(question);
              // The question counts as dismissed immediately, with the role given to checks().
              return { onDidDismiss: async () => ({ role }) };
            },
          },
        },
      ],
    });
    // Injected only after the providers are set, since the test module can't be configured once it
    // has been used.
    return TestBed.inject(KivDiagnosticService);
  }

  beforeEach(() => {
    // Fresh arrays for each test; the fakes look these variables up when called, so they write to
    // the current ones.
    questions = [];
    asked = [];
  });
  afterEach(() => delete phone.cordova);

  // Each row holds the system, the state at first, the answer to a request, words for the title
  // and whether the check passes. An undefined answer means that no request may be sent.
  it.each<[System, State, State | undefined, string, boolean]>([
    ['ios', 'GRANTED', undefined, 'passes', true],
    ['ios', 'GRANTED_WHEN_IN_USE', undefined, 'passes', true],
    ['ios', 'NOT_REQUESTED', 'GRANTED', 'requests and passes', true],
    ['ios', 'NOT_REQUESTED', 'DENIED_ALWAYS', 'requests and fails', false],
    ['ios', 'DENIED_ONCE', undefined, 'fails without a request', false],
    ['android', 'GRANTED_WHEN_IN_USE', undefined, 'fails without a request', false],
    ['android', 'DENIED_ONCE', 'GRANTED', 'requests again and passes', true],
    ['android', 'DENIED_ONCE', 'DENIED_ONCE', 'requests again and fails', false],
    ['android', 'DENIED_ALWAYS', undefined, 'fails without a request', false],
    ['android', 'RESTRICTED', undefined, 'fails without a request', false],
  ])('%s: location %s, then %s: %s', async (system, state, answer, _, passes) => {
    const check = checks(system, {
      isLocationEnabled: true,
      getLocationAuthorizationStatus: permissionStatus[state],
      requestLocationAuthorization: answer && permissionStatus[answer],
    }).locationReady();
    if (passes) await expect(check).resolves.toBeUndefined();
    else await expect(check).rejects.toThrow('Capacitor权限未授权');
    // DENIED_ONCE shows the difference: Android requests again, while iOS goes straight to the
    // question.
    expect(asked.includes('requestLocationAuthorization')).toBe(answer !== undefined);
    expect(questions.map(({ header }) => header)).toEqual(passes ? [] : ["允许'位置'提示"]);
  });

  it.each<[System, 'cameraReady' | 'cameraRollReady' | 'notificationsReady', string, string]>([
    ['ios', 'cameraReady', "允许'相机'提示", '请在设置中打开相机'],
    ['android', 'cameraReady', "允许'相机/存储'提示", '请在设置中打开相机/存储'],
    ['ios', 'cameraRollReady', "允许'照片'提示", '请在设置中打开照片'],
    ['android', 'cameraRollReady', "允许'存储'提示", '请在设置中打开存储'],
    ['ios', 'notificationsReady', '允许"通知"提示', '请在设置中打开通知，打开后您就可以收到各类与您相关的即时通知啦'],
  ])('%s: a refused %s asks for the settings and stays refused', async (system, check, header, message) => {
    // Only the camera's presence is prepared, so a status asked of the plugin comes back undefined
    // and counts as refused. The role "confirm" stands for a user who agrees to open the settings.
    const service = checks(system, { isCameraPresent: true }, 'confirm');
    await expect(service[check]()).rejects.toThrow('Capacitor');
    expect(questions).toMatchObject([{ header, message }]);
    expect(asked.at(-1)).toBe('switchToSettings');
    // With both flags set the check still rejects, but the count stays at the one question from
    // the first call.
    await expect(service[check](true, true)).rejects.toThrow();
    expect(questions).toHaveLength(1);
  });

  it('tells of a missing camera before it asks for rights', async () => {
    const box = vi.spyOn(window, 'alert').mockImplementation(() => undefined);
    await expect(checks('android', { isCameraPresent: false }).cameraReady()).rejects.toThrow('Capacitor硬件不可用');
    expect(box).toHaveBeenCalledWith('您的设备摄像头有问题/没有摄像头');
    // The exact list proves that the check stopped there, with no permission read or requested.
    expect(asked).toEqual(['isCameraPresent']);
  });

  it('leaves the camera to the phone where there is no plugin to check it', async () => {
    const service = checks('android', {});
    // The plugin goes only after the service has been created, while the platform still reports a
    // hybrid app.
    delete phone.cordova;
    await expect(service.cameraReady()).resolves.toBeUndefined();
  });

  it('reads the microphone out of the table with which Android answers', async () => {
    // The status alone is a plain string, but the request is answered by an object keyed by
    // permission, so the service has to look inside it to find GRANTED.
    const answers = {
      getMicrophoneAuthorizationStatus: permissionStatus.NOT_REQUESTED,
      requestMicrophoneAuthorization: { RECORD_AUDIO: permissionStatus.GRANTED },
    };
    await expect(checks('android', answers).microphoneReady()).resolves.toBeUndefined();
  });
});
