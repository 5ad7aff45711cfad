import { Component, effect, EnvironmentInjector, inject } from '@angular/core';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';
import { Platform } from '@ionic/angular/platform';
import { afterFirstScreen } from '@kiv/page/after-first-screen';
import { keepQuestions } from '@platform/early-answers';
import { loadDialogs } from '@platform/framework/dialogs';
import { MenuContentComponent } from './menu/menu-content.component';
import { AppNavigation } from './menu/app-navigation';

/** Frames the screens of the daily work: the menu, which loads after the first screen, beside the page. */
@Component({
  selector: 'app-shell',
  imports: [IonMenu, IonRouterOutlet, IonSplitPane, MenuContentComponent],
  template: `
    <ion-split-pane contentId="main">
      @defer (when settled()) {
        <ion-menu class="split-pane-side" contentId="main"><app-menu-content /></ion-menu>
      }
      <ion-router-outlet id="main" />
    </ion-split-pane>
  `,
})
export class AppShellComponent {
  readonly settled = afterFirstScreen();
  private readonly platform = inject(Platform);
  private readonly injector = inject(EnvironmentInjector);

  constructor() {
    inject(AppNavigation).initializeMenu();
    effect(() => {
      if (this.settled()) void this.initializeApp();
    });
  }

  async initializeApp(): Promise<void> {
    keepQuestions();
    loadDialogs();
    await this.platform.ready();
    const { KivJPushService } = await import('@kiv/device/push.service');
    const kivJPush = this.injector.get(KivJPushService);
    kivJPush.init();
    kivJPush.start();
  }
}
