/*
 * Tests speech and recording through the real audio and speech services, with the server, the
 * speech host, the player and the microphone replaced. The fake player holds each clip until the
 * test ends it by way of `ends`, which makes the order of playing visible in `played`. Settings
 * and token come from counted mocks, so that repeated requests are noticed. Real timers are used,
 * except where the length of a recording matters.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError, type Observable } from 'rxjs';
import { TtsSettingsDto } from '@api/app-services/speech-records';
import { SpeechServiceProxy, SpeechTokenServiceProxy } from '@api/app-services/speech-service';
import { AppConstants } from '@core/constants';
import { KivAlertService } from '@kiv/messages/alert';
import { deleteCookie } from '@platform/framework/cookies';
import { SoundPlayer } from '@platform/phone/sound-player';
import { SoundRecorder } from '@platform/phone/sound-recorder';
import { KivAudioService, PlayType, RecordType } from './audio.service';
import { KivSpeech } from './speech';
import { KivSpeechService, MessageTypeEnum } from './speech.service';

const { None, PushNotification, ScanCodeChargeResult } = MessageTypeEnum;
const on = new TtsSettingsDto({ playSpeech: true, pushNotification: true });

describe('speech and sound', () => {
  const error = vi.fn();
  const asked = vi.fn((): Observable<TtsSettingsDto | null> => of(on));
  const token = vi.fn(() => of({ token: 'a&b', expiresIn: 3600 }));
  const tts = vi.fn();
  const played: string[] = [];
  const ends: (() => void)[] = [];
  const player = {
    play: async (clip: Blob & { name?: string }) => {
      // A clip is noted by the name that `clip` gives it, or by its type when it has none.
      played.push(clip.name ?? clip.type);
      await new Promise<void>((resolve) => ends.push(resolve));
    },
  };
  const recording = { level: () => 0.3, stop: vi.fn(() => new Blob(['x'], { type: 'audio/wav' })) };
  const recorder = { start: vi.fn(async () => recording) };
  const clip = (name: string) => Object.assign(new Blob([], { type: 'audio/mp3' }), { name });

  beforeEach(() => {
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    // Forgets the calls but keeps the answers given to the mocks above, such as `on` for the
    // settings.
    vi.clearAllMocks();
    // What one test has stored would otherwise spare the next one its requests and spoil the
    // counts.
    localStorage.clear();
    deleteCookie('speech_token');
    // Emptied in place, because the fake player holds on to these same arrays.
    played.length = ends.length = 0;
    AppConstants.speech = { ttsUrl: 'https://speech' };
    TestBed.configureTestingModule({
      providers: [
        { provide: SpeechServiceProxy, useValue: { getTtsSettings: asked } },
        { provide: SpeechTokenServiceProxy, useValue: { getSpeechToken: token } },
        { provide: KivSpeech, useValue: { tts } },
        { provide: KivAlertService, useValue: { error } },
        { provide: SoundPlayer, useValue: player },
        { provide: SoundRecorder, useValue: recorder },
      ],
    });
  });
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
  });
  // Resolves after the promise steps that are already waiting. It needs the real clock: under fake
  // timers it would hang until they were advanced.
  const settled = () => new Promise((resolve) => setTimeout(resolve));

  // Nothing is spoken without `playSpeech`. A text from a known source also needs the switch of
  // that source, and the one for push notifications doesn't help a charge result.
  it.each([
    [{ playSpeech: true }, None, true],
    [{ playSpeech: true }, PushNotification, false],
    [{ playSpeech: true, pushNotification: true }, PushNotification, true],
    [{ pushNotification: true }, PushNotification, false],
    [{ playSpeech: true, pushNotification: true }, ScanCodeChargeResult, false],
  ])('with %o a text of source %i is spoken: %s', (settings, source, isSpoken) => {
    const speech = TestBed.inject(KivSpeechService);
    expect(speech.playSpeechCheck(new TtsSettingsDto(settings), source)).toBe(isSpoken);
  });

  it('asks for settings and token once', async () => {
    tts.mockResolvedValue(clip('a'));
    const speech = TestBed.inject(KivSpeechService);
    await speech.tts2('一', PushNotification);
    await speech.tts2('二', PushNotification);
    expect([asked, token].map((call) => call.mock.calls.length)).toEqual([1, 1]);
    // The second text is sent with the token of the first, and its `&` must have come through
    // unchanged.
    expect(tts.mock.calls[1].slice(0, 2)).toEqual(['a&b', '二']);
  });

  it('asks again when the server has sent no settings', async () => {
    const speech = TestBed.inject(KivSpeechService);
    // Both an absent answer and settings without any content are refused, and neither may be kept:
    // the third question reaches the mock again and gets `on`.
    for (const nothing of [null, new TtsSettingsDto()]) {
      asked.mockReturnValueOnce(of(nothing));
      await expect(speech.getTtsSettings()).rejects.toThrow();
    }
    expect(await speech.getTtsSettings()).toEqual(on);
  });

  it.each([
    [{ err_no: 502, err_msg: 'token' }, [['语音合成失败，请重试！错误码：502。错误信息：token']]],
    [{ err_no: 0 }, []],
  ])('the host may answer %j in place of speech', async (refusal, messages) => {
    // A refusal comes as a Blob like speech does, so only its type tells them apart, here with a
    // charset behind it. Code 502 is shown to the user, code 0 passes silently, and neither yields
    // a clip.
    tts.mockResolvedValue(new Blob([JSON.stringify(refusal)], { type: 'application/json; charset=utf-8' }));
    expect(await TestBed.inject(KivSpeechService).tts2('一', PushNotification)).toBeUndefined();
    expect(error.mock.calls).toEqual(messages);
  });

  it('plays clips one after another as they were asked for, and leaves out those that cannot be had', async () => {
    let answerFirst!: (speech: Blob) => void;
    // The first text is answered late, the second fails and the third is ready at once, so playing
    // in the order of arrival would begin with the third.
    const answers: Record<string, () => Promise<Blob>> = {
      一: () => new Promise((resolve) => (answerFirst = resolve)),
      二: () => Promise.reject(new Error('no')),
      三: async () => clip('c'),
    };
    tts.mockImplementation((_token: string, text: string) => answers[text]());
    const audio = TestBed.inject(KivAudioService);
    for (const title of Object.keys(answers)) audio.startPlay(title, PlayType.Tts2, PushNotification);
    await settled();
    expect(played).toEqual([]);
    answerFirst(clip('a'));
    await settled();
    // The first clip hasn't ended yet, so the third still waits although its sound is there.
    expect(played).toEqual(['a']);
    ends[0]();
    await settled();
    expect(played).toEqual(['a', 'c']);
  });

  it('without settings nothing is spoken and nothing breaks', async () => {
    // Only this one request fails. `startPlay` returns nothing that could be awaited, so the error
    // has to be caught inside.
    asked.mockReturnValueOnce(throwError(() => new Error('offline')));
    TestBed.inject(KivAudioService).startPlay('一', PlayType.Tts2, PushNotification);
    await settled();
    expect(tts).not.toHaveBeenCalled();
  });

  // Speech must last longer than 800 ms, so 800 gives nothing and 801 gives the file. After 30 s
  // the limit has already ended the recording, and the stop that follows finds none.
  it.each([
    [800, undefined],
    [801, 'kiv.audio.record.wav'],
    [30_001, undefined],
  ])('a recording of %i ms gives %s', async (time, file) => {
    // Set before the recording starts, because its length is measured with `Date.now`, which is
    // faked as well.
    vi.useFakeTimers();
    const audio = TestBed.inject(KivAudioService);
    expect(await audio.startRecord()).toBe(true);
    await vi.advanceTimersByTimeAsync(time);
    expect(await audio.stopRecord()).toBe(file);
    // Once also in the longest case, where the limit and the caller both stop.
    expect(recording.stop).toHaveBeenCalledOnce();
    expect(document.querySelector('kiv-level-overlay')).toBeNull();
  });

  it('a recording that is stopped before the microphone is there gives it back', async () => {
    const audio = TestBed.inject(KivAudioService);
    // Not awaited, so the stop comes while the microphone is still being asked for. The start then
    // releases it and reports nothing.
    const start = audio.startRecord();
    expect(await audio.stopRecord(RecordType.Blob)).toBeUndefined();
    expect(await start).toBeUndefined();
    expect(recording.stop).toHaveBeenCalledOnce();
  });
});
