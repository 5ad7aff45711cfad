/*
 * Builds the frame around the daily screens and puts off what the first one doesn't need. The
 * constructor initialises the menu entries at once, then waits for the first screen before
 * initializeApp loads the menu component, the screen animation and the push service.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, EnvironmentInjector, inject, signal, viewChild, type Type } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonSplitPane } from '@ionic/angular/ion-split-pane';
import { Platform } from '@ionic/angular/platform';
import { afterFirstScreen } from '@kiv/page/after-first-screen';
import { keepQuestions } from '@platform/early-answers';
import { loadDialogs } from '@platform/kit-dialogs';
import { loadLater } from '@platform/load-later';
import { AppNavigation } from './menu/app-navigation';

/**
 * Frames the screens of the daily work: the menu, which loads after the first screen, beside the page. The split pane
 * can't come later: lists would lose how far they are scrolled.
 */
@Component({
  selector: 'app-shell',
  imports: [IonRouterOutlet, IonSplitPane, NgComponentOutlet],
  template: `
    <ion-split-pane contentId="main">
      <ng-container *ngComponentOutlet="menu()" />
      <ion-router-outlet id="main" />
    </ion-split-pane>
  `,
})
export class AppShellComponent {
  /**
   * While this is null the outlet in the template renders nothing; setting the loaded class makes
   * the menu appear.
   */
  protected readonly menu = signal<Type<unknown> | null>(null);
  private readonly outlet = viewChild.required(IonRouterOutlet);
  private readonly platform = inject(Platform);
  private readonly injector = inject(EnvironmentInjector);

  constructor() {
    inject(AppNavigation).initializeMenu();
    void afterFirstScreen().then(() => this.initializeApp());
  }

  async initializeApp(): Promise<void> {
    keepQuestions();
    loadDialogs();
    // Not awaited, like the animation below, so neither delays the other or the push service.
    void loadLater(() => import('./menu/menu-content.component')).then((m) => this.menu.set(m.MenuContentComponent));
    // The outlet is read only once the import is done; a required view query throws when read
    // before the view exists.
    void loadLater(() => import('@platform/motion')).then((motion) => (this.outlet().animation = motion.changeScreens));
    await this.platform.ready();
    const { KivJPushService } = await loadLater(() => import('@kiv/device/push.service'));
    // After an await, inject() has no injection context any more, so the service is fetched
    // through the stored injector.
    const kivJPush = this.injector.get(KivJPushService);
    kivJPush.init();
    kivJPush.start();
  }
}
