import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChild, effect, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { AppLocalizePipe } from '@core/localization';
import { KivMenuButtonComponent } from '@kiv/controls/menu-button.component';
import { KivNoDataComponent } from '@kiv/controls/no-data.component';
import { afterFirstScreen } from '@kiv/page/after-first-screen';
import { loadLater } from '@platform/load-later';
import type { KivListPageBase } from './list-page-base';
import { KivRowDirective } from './row.directive';

/**
 * The frame of every list screen: title with the count, menu or way back, search, "new", pull to refresh, further pages,
 * and the notices for an empty or failed list. The screen gives it a `*kivRow`. Whatever isn't needed to show the first
 * rows loads after them.
 */
@Component({
  selector: 'kiv-list-frame',
  host: { class: 'ion-page' },
  imports: [
    AppLocalizePipe,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    KivMenuButtonComponent,
    KivNoDataComponent,
    NgComponentOutlet,
    NgTemplateOutlet,
  ],
  templateUrl: './list-frame.component.html',
})
export class KivListFrameComponent {
  /** Localization key. */
  readonly heading = input.required<string>();
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- lists of any record
  readonly page = input.required<KivListPageBase<any, any>>();
  readonly row = contentChild(KivRowDirective);
  protected readonly list = computed(() => this.page().kivListManger);
  protected readonly scrolling = signal<typeof import('./scrolling') | undefined>(undefined);

  private readonly content = viewChild.required(IonContent);

  constructor() {
    // Whoever had scrolled down would see the new list from its middle.
    effect(() => {
      if (this.list().refreshes() > 1) void this.content().scrollToTop();
    });
    const rowsCame = effect(() => {
      if (this.list().isLoading()) return;
      rowsCame.destroy();
      void loadLater(() => import('./scrolling')).then((scrolling) => this.scrolling.set(scrolling));
    });
    void afterFirstScreen().then(() => this.page().prepare());
  }

  /** A failed query has told the user why. */
  retry(): void {
    this.list()
      .doQuery(this.list().failed(), true)
      .catch(() => undefined);
  }
}
