import { Component, EnvironmentInjector, inject, runInInjectionContext } from '@angular/core';
import {
  NavigationEnd,
  NavigationError,
  RouteConfigLoadEnd,
  RouteConfigLoadStart,
  Router,
  RouterOutlet,
} from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { Platform } from '@ionic/angular/platform';
import { clearBusy, setBusy } from '@platform/framework/busy';
import { followKeyboard } from './root/keyboard';

@Component({
  selector: 'app-root',
  imports: [IonApp, RouterOutlet],
  template: `<ion-app><router-outlet /></ion-app>`,
})
export class AppRootComponent {
  private readonly platform = inject(Platform);
  private readonly injector = inject(EnvironmentInjector);

  constructor() {
    // A screen that is fetched for the first time may take a while. A fetch that fails has no end of its own.
    const ends = [RouteConfigLoadEnd, NavigationEnd, NavigationError];
    inject(Router).events.subscribe((event) => {
      if (event instanceof RouteConfigLoadStart) setBusy();
      else if (ends.some((end) => event instanceof end)) clearBusy();
    });
    followKeyboard();
    void this.initializeApp();
  }

  /** A browser has nothing to set up and loads none of it. */
  async initializeApp(): Promise<void> {
    await this.platform.ready();
    if (!this.platform.is('hybrid')) return;
    const { setUpPhoneFrame } = await import('./root/phone-frame');
    runInInjectionContext(this.injector, setUpPhoneFrame);
  }
}
