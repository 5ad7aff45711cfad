/*
 * Covers two separate paths. One obtains a picture: off the phone through the file chooser, on it
 * through the camera or the album after the matching diagnostic check. The other turns an address
 * into pixels: draw() loads it and paints it on a canvas, from which compress() makes a JPEG and
 * getImageData() takes the raw values.
 */
import { inject, Injectable } from '@angular/core';
import { PhoneCamera, webAddress, type CameraOptions, type PickerOptions } from '@platform/phone/camera';
import { DeviceHelper } from '@platform/phone/device-helper';
import { choosePictureFile } from '@platform/phone/file-chooser';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLogService } from '@kiv/messages/log';
import { KivDiagnosticService } from './diagnostic';

/** Gets pictures from the user and makes them fit for sending. A picture is an address that the web view can load. */
@Injectable({ providedIn: 'root' })
export class KivPictureHelperService {
  private readonly message = inject(KivAlertService);
  private readonly camera = inject(PhoneCamera);
  private readonly device = inject(DeviceHelper);
  private readonly diagnostic = inject(KivDiagnosticService);
  private readonly log = inject(KivLogService);

  /** Nothing when the user cancels or no picture can be had. */
  async getPicture(): Promise<string | undefined> {
    return (await this.getPictures())[0];
  }

  /**
   * Holds one picture at most. Cancelling is thrown like a failure, so that all unsuccessful ways
   * meet in the catch, are logged and give an empty list.
   */
  async getPictures(): Promise<string[]> {
    try {
      // A browser opens its file chooser only from the tap itself, and that offers camera and album as well.
      if (this.device.isNotMobile()) return [await this.getPictureByLocal()];
      const source = await this.message.choose([
        { text: '拍照', icon: 'camera-outline', value: 'camera' as const },
        { text: '相册', icon: 'images-outline', value: 'library' as const },
      ]);
      if (!source) throw new Error('用户取消选图片');
      return [await this.getPictureByCamera({ source })];
    } catch (reason) {
      this.log.error(reason);
      return [];
    }
  }

  /** Off the phone the user chooses a file. */
  async getPictureByCamera(options?: CameraOptions): Promise<string> {
    if (this.device.isNotMobile()) return this.getPictureByLocal();
    // Stands outside the try: a refused permission rejects without the message about a failed
    // picture.
    await this.diagnostic.cameraReady();
    try {
      // The caller's options come last and win over these defaults.
      return await this.camera.take({ quality: 100, correctOrientation: true, ...options });
    } catch (error) {
      // The error goes on to the caller even after the message, since there is no address to
      // return.
      if (!this.camera.isCancelled(error)) await this.message.error('无法取得图片，请检查相机和相册的权限后重试。');
      throw error;
    }
  }
  /**
   * Unlike getPictures, this lets a refusal or a failure reach the caller as a rejection.
   */
  async getPicturesByImagePicker(options?: PickerOptions): Promise<string[]> {
    if (this.device.isNotMobile()) return [await this.getPictureByLocal()];
    await this.diagnostic.cameraRollReady();
    return this.camera.choose({ quality: 100, allowMultipleSelection: true, ...options });
  }
  getPictureByLocal(): Promise<string> {
    return choosePictureFile();
  }

  async compress(address: string, maxWidth = 480, quality = 0.5): Promise<Blob> {
    // JPEG knows no transparency: without a ground, dark writing on nothing becomes black on black.
    const { canvas } = await draw(address, maxWidth, '#fff');
    // The canvas hands over null when it can't encode the picture; that becomes a rejection
    // without a reason.
    return new Promise((resolve, reject) =>
      canvas.toBlob((data) => (data ? resolve(data) : reject()), 'image/jpeg', quality),
    );
  }

  base64toBlob(dataAddress: string): Blob {
    // For "data:image/png;base64,AP+A" the head is "data:image/png;base64", and the type is what
    // stands between its colon and semicolon.
    const [head, data] = dataAddress.split(',');
    // atob gives one character for each byte, with codes from 0 to 255, so the codes are the bytes
    // themselves.
    const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
    return new Blob([bytes], { type: head.slice(head.indexOf(':') + 1, head.indexOf(';')) });
  }

  async getImageData(address: string): Promise<ImageData> {
    const context = await draw(address);
    return context.getImageData(0, 0, context.canvas.width, context.canvas.height);
  }

  async showLargePicture(address: string): Promise<void> {
    await this.diagnostic.cameraRollReady();
    // Not awaited: the promise tells that the album may be used, not that the picture was shown.
    this.camera.show(address);
  }
}

/** Whole pixels; a picture is never enlarged. */
export function scaledSize(width: number, height: number, maxWidth: number) {
  if (width <= maxWidth) return { width, height };
  // The lower limit keeps very flat pictures drawable: 5000 × 4 at a width of 480 gives 0.384,
  // which would round down to a canvas without height.
  return { width: maxWidth, height: Math.max(1, Math.floor((height * maxWidth) / width)) };
}

function load(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const picture = new Image();
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject();
    // Set after the handlers, so that neither outcome can be missed.
    picture.src = webAddress(address);
  });
}

/**
 * Without a maximum width the picture keeps its own size, which getImageData relies on.
 */
async function draw(address: string, maxWidth = Infinity, ground?: string): Promise<CanvasRenderingContext2D> {
  const picture = await load(address);
  const size = scaledSize(picture.naturalWidth, picture.naturalHeight, maxWidth);
  // The size has to be set before anything is painted, because changing it clears a canvas.
  const context = Object.assign(document.createElement('canvas'), size).getContext('2d')!;
  if (ground) {
    context.fillStyle = ground;
    // Must come before the picture, which it would otherwise cover.
    context.fillRect(0, 0, size.width, size.height);
  }
  context.drawImage(picture, 0, 0, size.width, size.height);
  return context;
}
