/*
 * Checks the arithmetic of scaling and the ways in which choosing a picture on a phone can end.
 * The action sheet, camera and diagnostics are stubs whose answers each case sets; the picture
 * helper and the choice in the alert service are real.
 */
import { TestBed } from '@angular/core/testing';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { PhoneCamera } from '@platform/phone/camera';
import { DeviceHelper } from '@platform/phone/device-helper';
import { KivAlertService } from '@kiv/messages/alert';
import { KivDiagnosticService } from './diagnostic';
import { KivPictureHelperService, scaledSize } from './picture';

// The height is rounded down: 333 × 480 / 1000 is 159.84 and becomes 159. For 5000 × 4 the result
// would be 0, and 1 is the least allowed.
it.each([
  [3000, 4000, 480, 480, 640],
  [1000, 333, 480, 480, 159],
  [400, 300, 480, 400, 300],
  [5000, 4, 480, 480, 1],
])('a picture of %i × %i for a width of %i becomes %i × %i', (width, height, maxWidth, newWidth, newHeight) => {
  expect(scaledSize(width, height, maxWidth)).toEqual({ width: newWidth, height: newHeight });
});

describe('picture helper on a phone', () => {
  // The real isCancelled is borrowed, so the error codes below are judged as in the app. It runs
  // with this stub as its object.
  const camera = { take: vi.fn(), isCancelled: PhoneCamera.prototype.isCancelled };
  const error = vi.fn();
  const diagnostic = { cameraReady: vi.fn() };

  function pictures(answer: { data?: string; role?: string }): KivPictureHelperService {
    // The sheet closes at once with the given answer, as if the user had already tapped.
    const sheet = { present: async () => undefined, onDidDismiss: async () => answer };
    TestBed.configureTestingModule({
      providers: [
        { provide: ActionSheetController, useValue: { create: async () => sheet } },
        { provide: PhoneCamera, useValue: camera },
        { provide: DeviceHelper, useValue: { isNotMobile: () => false } },
        { provide: KivDiagnosticService, useValue: diagnostic },
      ],
    });
    // Only error() is replaced on the real service; choose() has to keep working on the stubbed
    // sheet.
    Object.assign(TestBed.inject(KivAlertService), { error });
    return TestBed.inject(KivPictureHelperService);
  }

  beforeEach(() => {
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    camera.take.mockReset().mockResolvedValue('photo.jpg');
    diagnostic.cameraReady.mockReset().mockResolvedValue(undefined);
    error.mockReset().mockResolvedValue(undefined);
  });

  it('gives the picture from the chosen source', async () => {
    expect(await pictures({ data: 'library' }).getPicture()).toBe('photo.jpg');
    expect(camera.take).toHaveBeenCalledWith(expect.objectContaining({ source: 'library', quality: 100 }));
  });

  // Returns a function, because the table is built before beforeEach runs, and a rejection set
  // that early would be reset.
  const fail = (code: string) => () => camera.take.mockRejectedValue({ code });
  // The last number counts the messages of the helper. A refused camera gives none, as the check
  // fails before the camera is tried.
  it.each([
    ['the cancelling button', { role: 'cancel' }, () => undefined, 0],
    ['a tap outside the sheet', { role: 'backdrop' }, () => undefined, 0],
    ['a refused camera', { data: 'camera' }, () => diagnostic.cameraReady.mockRejectedValue(new Error('refused')), 0],
    ['a photograph that was given up', { data: 'camera' }, fail('OS-PLUG-CAMR-0006'), 0],
    ['a failing camera', { data: 'camera' }, fail('OS-PLUG-CAMR-0003'), 1],
  ])('gives nothing after %s', async (_, answer, arrange, messages) => {
    arrange();
    expect(await pictures(answer).getPicture()).toBeUndefined();
    expect(error).toHaveBeenCalledTimes(messages);
  });

  it('turns a data address into its bytes and type', () => {
    // Four base64 characters without padding stand for three bytes, hence the size.
    expect(pictures({}).base64toBlob('data:image/png;base64,AP+A')).toMatchObject({ type: 'image/png', size: 3 });
  });
});
