/*
 * Runs the licence helper and the real OCR service against a fake HTTP backend, with only the
 * alert and the picture source replaced. Each test starts a reading, waits until the request is
 * out, answers it by hand and then compares the words and the messages to the user. The checks
 * after each test see to it that no request and no loading element is left over.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AppConstants } from '@core/constants';
import { PLAIN_ANSWER } from '@core/plain-answer';
import { KivAlertService } from '@kiv/messages/alert';
import { KivPictureHelperService } from '../picture';
import { KivOCRHelperService } from './ocr-helper';

describe('reading a licence', () => {
  const error = vi.fn();
  const pictures = { getPicture: vi.fn(), compress: vi.fn() };
  let http: HttpTestingController;
  let helper: KivOCRHelperService;

  beforeEach(() => {
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    // The mocks are shared by all tests. Their calls are forgotten here and the answers set anew,
    // because the last cases change what the picture source gives.
    vi.clearAllMocks();
    pictures.getPicture.mockResolvedValue('photo.jpg');
    pictures.compress.mockResolvedValue(new Blob(['x'], { type: 'image/jpeg' }));
    AppConstants.remoteServiceBaseUrl = 'https://server';
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: KivAlertService, useValue: { error } },
        { provide: KivPictureHelperService, useValue: pictures },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    helper = TestBed.inject(KivOCRHelperService);
  });
  afterEach(() => {
    http.verify();
    // The loading service is the real one, so an element that outlives a failed reading shows up
    // here.
    expect(document.querySelector('.kiv-loading')).toBeNull();
  });
  // A timer fires only after the waiting promise steps have run, so by then the picture has been
  // fetched and compressed and the request sent.
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  async function request() {
    await settled();
    return http.expectOne((one) => one.url.startsWith('https://server/OCR/'));
  }

  it('sends the picture with its wishes and gives the words', async () => {
    const words = helper.getDrivingLicense();
    const sent = await request();
    expect(sent.request.url).toBe('https://server/OCR/GetDrivingLicense');
    expect(sent.request.context.get(PLAIN_ANSWER)).toBe(true);
    const form = sent.request.body as FormData;
    expect([...form.keys()]).toEqual(['image', 'detect_direction', 'unified_valid_period']);
    // A form carries text, so the booleans arrive as 'true' and 'false'.
    expect([form.get('detect_direction'), form.get('unified_valid_period')]).toEqual(['true', 'false']);
    sent.flush({ success: true, result: { error_code: 0, words_result: { 姓名: { words: '李建国' } } } });
    expect(await words).toEqual({ 姓名: { words: '李建国' } });
  });

  it('asks four times at most, and then tells once', async () => {
    const words = helper.getVehicleLicense();
    // Each round expects exactly one open request. A fifth attempt would stay unanswered and fail
    // in verify().
    for (let tries = 0; tries < 4; tries++) (await request()).flush('', { status: 500, statusText: 'no' });
    expect(await words).toBeUndefined();
    expect(error.mock.calls).toEqual([['行驶证识别失败，请重试！']]);
  });

  it('gives up a request that nobody answers', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'Date'] });
    const words = helper.getVehicleLicense();
    await vi.advanceTimersByTimeAsync(60_000);
    // The real clock must be back before request() is called, since settled() waits for a timer
    // that a faked clock would not fire by itself.
    vi.useRealTimers();
    expect(await words).toBeUndefined();
    // A cancelled request can still be matched, and matching it takes it off the list that
    // verify() looks at.
    expect((await request()).cancelled).toBe(true);
    expect(error).toHaveBeenCalledOnce();
  });

  it('a picture in which nothing is recognised is told', async () => {
    const words = helper.getDrivingLicense();
    // The missing error_code is no failure by itself; the empty words_result is what makes it one.
    (await request()).flush({ success: true, result: { words_result: {} } });
    expect(await words).toBeUndefined();
    expect(error.mock.calls).toEqual([['驾驶证识别失败，请重试！']]);
  });

  it('an answer that tells of a failure is not asked for again', async () => {
    const words = helper.getVehicleLicense();
    // One answer is enough: a second attempt would be found by verify(). The server's text reaches
    // the alert with its markup unchanged.
    (await request()).flush({ success: true, result: { error_code: 17, error_msg: '<b>limit</b>' } });
    expect(await words).toBeUndefined();
    expect(error.mock.calls).toEqual([['行驶证识别失败，请重试！错误码：17。错误信息：<b>limit</b>']]);
  });

  // The number is how many messages the user sees: none after cancelling, one when compressing
  // fails.
  it.each([
    ['no picture', () => pictures.getPicture.mockResolvedValue(undefined), 0],
    ['a picture that cannot be read', () => pictures.compress.mockRejectedValue(undefined), 1],
  ])('%s ends without a request', async (_, prepare, messages) => {
    prepare();
    expect(await helper.getVehicleLicense()).toBeUndefined();
    expect(error).toHaveBeenCalledTimes(messages);
  });
});
