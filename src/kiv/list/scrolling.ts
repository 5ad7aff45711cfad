import { Component, computed, input } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import type { KivListManger } from './list-manager';

// What a thumb does with a list. It loads after the first rows. A failed query has told the user why.

@Component({
  selector: 'kiv-pull-to-refresh',
  host: { slot: 'fixed', class: 'kiv-row-host' },
  imports: [IonRefresher, IonRefresherContent],
  template: `
    <ion-refresher slot="fixed" (ionRefresh)="pull($event)">
      <ion-refresher-content
        pullingIcon="arrow-down-outline"
        pullingText="下拉刷新"
        refreshingSpinner="circles"
        refreshingText="正在刷新..."
      />
    </ion-refresher>
  `,
})
export class KivPullToRefreshComponent {
  readonly list = input.required<KivListManger>();

  protected pull(event: CustomEvent): void {
    this.list()
      .refresh(event)
      .catch(() => undefined);
  }
}

@Component({
  selector: 'kiv-further-pages',
  imports: [IonInfiniteScroll, IonInfiniteScrollContent],
  template: `
    @if (!isComplete()) {
      <ion-infinite-scroll (ionInfinite)="more($event)">
        <ion-infinite-scroll-content loadingSpinner="bubbles" loadingText="正在加载..." />
      </ion-infinite-scroll>
    }
  `,
})
export class KivFurtherPagesComponent {
  readonly list = input.required<KivListManger>();
  /** After a failure nothing more is asked by itself. The kit's scroller, once disabled while it loads, never fires again. */
  protected readonly isComplete = computed(() => this.list().noMore() || !!this.list().failed());

  protected more(event: CustomEvent): void {
    this.list()
      .getMore(event)
      .catch(() => undefined);
  }
}
