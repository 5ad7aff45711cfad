import { inject } from '@angular/core';
import { DeviceHelper } from '@platform/phone/device-helper';
import { Logger } from '@platform/phone/logger';
import { NativeService } from '@platform/phone/native.service';
import { KivAndroidBackButtonService } from './android-back-button.service';

/** What only a phone has around the page: status bar, splash screen and back button. */
export function setUpPhoneFrame(): void {
  const native = inject(NativeService);
  const report = (error: unknown): void => Logger.error(error, 'AppRootComponent.initializeApp');
  native.setStatusBarStyle(inject(DeviceHelper).isAndroid() ? '#000' : '#fff').catch(report);
  native.hideSplashScreen().catch(report);
  inject(KivAndroidBackButtonService).init();
}
