import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChild, effect, input, output, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { KivMenuButtonComponent } from '@kiv/controls/menu-button.component';
import { KivListQueryMode, type KivListManger } from './list-manager';
import { KivRowDirective } from './row.directive';

/**
 * The frame of every list screen: title with the count, search button, pull to refresh, further pages, and the notices
 * for an empty or failed list. The screen gives it a `*kivRow`; buttons with `slot="end"` stand beside the search. Whatever
 * isn't needed to show the first rows loads after them.
 */
@Component({
  selector: 'kiv-list-frame',
  host: { class: 'ion-page' },
  imports: [
    IonContent,
    IonHeader,
    IonInfiniteScroll,
    IonInfiniteScrollContent,
    IonRefresher,
    IonRefresherContent,
    IonTitle,
    IonToolbar,
    KivMenuButtonComponent,
    NgTemplateOutlet,
  ],
  templateUrl: './list-frame.component.html',
})
export class KivListFrameComponent {
  readonly heading = input.required<string>();
  readonly list = input.required<KivListManger>();
  readonly searchable = input(true);
  readonly search = output<void>();
  readonly row = contentChild(KivRowDirective);
  /** After a failed refresh the earlier rows don't grow: their end is where it can be tried again. */
  readonly isComplete = computed(() => this.list().noMore() || this.list().failed() === KivListQueryMode.Refresh);

  private readonly content = viewChild.required(IonContent);

  constructor() {
    // Whoever had scrolled down would see the new list from its middle.
    effect(() => {
      if (this.list().refreshes() > 1) void this.content().scrollToTop();
    });
  }

  // A failed query has told the user why; the list shows that it failed.
  pull(event: CustomEvent): void {
    this.list()
      .refresh(event)
      .catch(() => undefined);
  }
  more(event: CustomEvent): void {
    this.list()
      .getMore(event)
      .catch(() => undefined);
  }
  retry(): void {
    this.list()
      .doQuery(this.list().failed(), true)
      .catch(() => undefined);
  }
}
