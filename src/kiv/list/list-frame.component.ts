import { Component, input, output } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import type { KivListManger } from './list-manager';
import { pageControls } from '@kiv/controls/page';

/**
 * The frame of every list screen: title with the count, search button, pull to refresh, further pages, and the notices
 * for an empty or failed list. The rows are its content; buttons with `slot="end"` stand beside the search.
 */
@Component({
  selector: 'kiv-list-frame',
  host: { class: 'ion-page' },
  imports: [pageControls, IonInfiniteScroll, IonInfiniteScrollContent, IonRefresher, IonRefresherContent],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><ng-content select="[slot=start]"><ion-menu-button /></ng-content></ion-buttons>
        <ion-title>
          {{ heading() }}
          @if (!list().isLoading() && list().items().length) {
            <span class="kiv-total-count"> ({{ list().items().length }} / {{ list().totalCount() }} )</span>
          }
        </ion-title>
        <ion-buttons slot="end">
          @if (searchable()) {
            <ion-button aria-label="查询" (click)="search.emit()"><ion-icon slot="icon-only" name="search" /></ion-button>
          }
          <ng-content select="[slot=end]" />
        </ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <ion-refresher slot="fixed" (ionRefresh)="pull($event)">
        <ion-refresher-content pullingIcon="arrow-dropdown" pullingText="下拉刷新" refreshingSpinner="circles" refreshingText="正在刷新..." />
      </ion-refresher>
      @if (!list().isLoading() && !list().items().length) {
        <div class="kiv-no-data kiv-grid ug-content-center ug-align-center">
          <ion-icon name="no-data" aria-hidden="true" />
          @if (list().failed()) {
            <p>加载失败</p>
            <ion-button fill="outline" size="small" (click)="retry()">重试</ion-button>
          } @else {
            <p>暂无数据哟~</p>
          }
        </div>
      }
      <ng-content />
      @if (list().failed() && list().items().length) {
        <ion-button class="kiv-list-failed" fill="clear" expand="full" (click)="more()">加载失败，点此重试</ion-button>
      }
      <ion-infinite-scroll [disabled]="list().noMore()" (ionInfinite)="more($event)">
        <ion-infinite-scroll-content loadingSpinner="bubbles" loadingText="正在加载..." />
      </ion-infinite-scroll>
    </ion-content>
  `,
})
export class KivListFrameComponent {
  readonly heading = input.required<string>();
  readonly list = input.required<KivListManger>();
  readonly searchable = input(true);
  readonly search = output<void>();

  // A failed query has told the user why; the list shows that it failed.
  pull(event: CustomEvent): void {
    this.list().refresh(event).catch(() => undefined);
  }
  more(event?: CustomEvent): void {
    this.list().getMore(event).catch(() => undefined);
  }
  retry(): void {
    this.list().refresh(undefined, true).catch(() => undefined);
  }
}
