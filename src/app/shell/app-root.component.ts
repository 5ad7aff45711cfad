import { Component, EnvironmentInjector, inject, runInInjectionContext } from '@angular/core';
import {
  NavigationCancel,
  NavigationError,
  RouteConfigLoadEnd,
  RouteConfigLoadStart,
  Router,
  RouterOutlet,
} from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { Platform } from '@ionic/angular/platform';
import { filter, firstValueFrom } from 'rxjs';
import { KivLoadingService } from '@kiv/messages/loading';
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
  private readonly router = inject(Router);
  private readonly loading = inject(KivLoadingService);

  constructor() {
    this.router.events.subscribe((event) => {
      if (event instanceof RouteConfigLoadStart) void this.waitForScreen();
    });
    followKeyboard();
    void this.initializeApp();
  }

  /** A screen that is fetched for the first time may take a while. Then the user may stay on the present one. */
  private async waitForScreen(): Promise<void> {
    // A fetch that fails has no end of its own.
    const ends = [RouteConfigLoadEnd, NavigationCancel, NavigationError];
    const end = firstValueFrom(this.router.events.pipe(filter((event) => ends.some((kind) => event instanceof kind))));
    if (!this.router.navigated) {
      setBusy();
      await end;
      clearBusy();
    } else if (!(await this.loading.reading(() => end))) this.router.currentNavigation()?.abort();
  }

  /** A browser has nothing to set up and loads none of it. */
  async initializeApp(): Promise<void> {
    await this.platform.ready();
    if (!this.platform.is('hybrid')) return;
    const { setUpPhoneFrame } = await import('./root/phone-frame');
    runInInjectionContext(this.injector, setUpPhoneFrame);
  }
}
