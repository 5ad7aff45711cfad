/*
 * Wraps the phone's plugins, each imported inside the call that uses it. Off the phone, the status
 * bar, splash screen and minimizing calls quietly do nothing, whereas network, version, picture
 * and sharing calls show a notice and throw. Version and picture calls also run through
 * `reported`, which logs a failure and rejects with `false`.
 */
import { inject, Injectable } from '@angular/core';
import { PhoneCamera, type PickerOptions } from './camera';
import { DeviceHelper } from './device-helper';
import { Logger } from './logger';

export interface AppVersionInfo {
  appName: string;
  packageName: string;
  versionNumber: string;
  /** The last part of the package name. */
  name: string;
}

type Failure = (error: unknown) => void;
interface PhotoLibrary {
  requestAuthorization(success: () => void, failure: Failure, access: { read: boolean; write: boolean }): void;
  saveImage(address: string, album: string, success: () => void, failure: Failure): void;
}

/** What the phone's system does for the app. The plugins load with the first call that needs them. */
@Injectable({ providedIn: 'root' })
export class NativeService {
  private readonly device = inject(DeviceHelper);
  private readonly camera = inject(PhoneCamera);
  AppVersionInfo?: AppVersionInfo;

  /** The client has light pages only, whatever the phone's own theme: the texts follow the background. */
  async setStatusBarStyle(background = '#fff'): Promise<void> {
    if (this.device.isNotMobile()) return;
    const { StatusBar, Style } = await import('@capacitor/status-bar');
    // `Style.Dark` means light text for a dark background. The comparison is literal: '#000'
    // selects it, '#000000' doesn't.
    await StatusBar.setStyle({ style: background === '#000' ? Style.Dark : Style.Light });
    if (this.device.isAndroid()) await StatusBar.setOverlaysWebView({ overlay: false });
    await StatusBar.setBackgroundColor({ color: background });
  }

  async hideSplashScreen(): Promise<void> {
    if (this.device.isMobile()) await (await import('@capacitor/splash-screen')).SplashScreen.hide();
  }

  async appMinimize(): Promise<void> {
    if (this.device.isMobile()) await (await import('@capacitor/app')).App.minimizeApp();
  }

  openUrlBySystemBrowser(address: string): void {
    open(address, '_blank', 'noopener');
  }

  async getNetworkType(): Promise<string> {
    this.device.assertIsMobile();
    return (await (await import('@capacitor/network')).Network.getStatus()).connectionType;
  }
  async isConnecting(): Promise<boolean> {
    // Anything but 'none' counts as connected, 'unknown' included.
    return (await this.getNetworkType()) !== 'none';
  }

  async getAppVersionInfo(): Promise<AppVersionInfo> {
    // Kept after the first success. A failure rejects before the assignment, so the next call asks
    // again.
    return (this.AppVersionInfo ??= await this.reported('getAppVersionInfo', async () => {
      const { name: appName, id: packageName, version } = await (await import('@capacitor/app')).App.getInfo();
      // For example, "com.example.shop" gives the name "shop".
      return { appName, packageName, versionNumber: version, name: packageName.split('.').pop()! };
    }));
  }

  async getPictures(options?: PickerOptions): Promise<string[]> {
    const defaults = { allowMultipleSelection: true, limit: 9, targetWidth: 1920, targetHeight: 1440, quality: 100 };
    // The caller's options come last and win one by one: { limit: 3 } replaces the 9 and leaves
    // the other defaults.
    return this.reported('getPictures', () => this.camera.choose({ ...defaults, ...options }));
  }

  async savePicture(address: string): Promise<void> {
    await this.reported('savePicture', async () => {
      // The app's short name serves as the album that the picture is saved to.
      const { name } = await this.getAppVersionInfo();
      const { cordova } = window as { cordova?: { plugins?: { photoLibrary?: PhotoLibrary } } };
      const library = cordova?.plugins?.photoLibrary;
      if (!library) throw new Error('No photo library plugin.');
      const access = { read: true, write: true };
      // The plugin takes callbacks, so each step is wrapped in a promise. Access must be granted
      // before saving; a refusal rejects here and `saveImage` is never reached.
      await new Promise<void>((resolve, reject) => library.requestAuthorization(resolve, reject, access));
      await new Promise<void>((resolve, reject) => library.saveImage(address, name, resolve, reject));
    });
  }

  async share(message?: string, address?: string): Promise<void> {
    this.device.assertIsMobile();
    await (await import('@capacitor/share')).Share.share({ text: message, url: address });
  }

  /** A failure goes to the console; callers only learn that there was one. */
  private async reported<T>(operation: string, work: () => Promise<T>): Promise<T> {
    // Stands outside the `try`: off the phone the caller gets the Error itself, not `false`, and
    // nothing is logged here.
    this.device.assertIsMobile();
    try {
      // The `await` is needed, since a promise returned directly would reject past the `catch`.
      return await work();
    } catch (error) {
      // A user who cancels has made no error, so this is logged plainly; the caller still gets
      // `false`, as with a real failure.
      if (this.camera.isCancelled(error)) console.log(error);
      else Logger.error(error, 'NativeService.' + operation);
      throw false;
    }
  }
}
