import { Component, effect, input, viewChild, type ElementRef } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonSpinner } from '@ionic/angular/ion-spinner';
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
  /** A list, or a page that can be refreshed as well. It completes the event's target. */
  readonly source = input.required<{ refresh(event: CustomEvent): unknown }>();

  protected async pull(event: CustomEvent): Promise<void> {
    await Promise.resolve(this.source().refresh(event)).catch(() => undefined);
  }
}

/**
 * Asks for the next page as soon as the end of the list comes near, also when it is there already. After a failure
 * nothing more is asked by itself.
 */
@Component({
  selector: 'kiv-further-pages',
  imports: [IonSpinner],
  template: `
    @if (list().hasMore() && !list().failed()) {
      <div #end></div>
      @if (list().isLoading()) {
        <ion-spinner name="bubbles" />
        <p>正在加载...</p>
      }
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      color: var(--kiv-muted);
      text-align: center;
      /* The view stays with the row that is read, not with the end of the list, when further rows arrive. */
      overflow-anchor: none;
    }
    div {
      position: absolute;
      bottom: 0;
      width: 1px;
      height: 60vh;
      pointer-events: none;
    }
    p {
      margin: 0 0 16px;
    }
  `,
})
export class KivFurtherPagesComponent {
  readonly list = input.required<KivListManger>();
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  /** Where the list ended when the last page was asked for. */
  private asked = '';

  constructor() {
    effect((onCleanup) => {
      const end = this.end()?.nativeElement;
      if (!end || this.list().isLoading()) return;
      // A busy phone tells of several changes at once: the last one counts.
      const observer = new IntersectionObserver((changes) => {
        if (changes.at(-1)?.isIntersecting) this.more();
        else this.asked = '';
      });
      observer.observe(end);
      onCleanup(() => observer.disconnect());
    });
  }

  /** A page may bring nothing new, as after a record was deleted: the next one waits until the user scrolls again. */
  private more(): void {
    const place = `${this.list().refreshes()}/${this.list().skipCount}`;
    if (place === this.asked) return;
    this.asked = place;
    this.list()
      .getMore()
      .catch(() => undefined);
  }
}
