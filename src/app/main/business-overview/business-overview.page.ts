import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { concat, delay, finalize, type Subscription } from 'rxjs';
import type { Id } from '@api/core/record';
import type { BranchListDto } from '@api/identity/branch-records';
import { AppLocalizePipe } from '@core/localization';
import { KivMenuButtonComponent } from '@kiv/controls/menu-button.component';
import { pageControls } from '@kiv/controls/page';
import { KivPercentPipe } from '@kiv/format/precision.pipes';
import { esQueryAt } from '@freight/es-query';
import { KivPullToRefreshComponent } from '@kiv/list/scrolling';
import { KivLinkDirective } from '@kiv/page/link.directive';
import { KivPageBase } from '@kiv/page/page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { now } from '@platform/date';
import { boundsOf, OverviewQuery } from './overview-query';
import { overviewTiles, type Line } from './overview-tiles';

const loadDrawer = () => Promise.all([import('@kiv/query/open-query'), import('./business-overview-query.page')]);

const today = (): string => now().format('YYYY-MM-DD');

/** How the business of the current branch does in a period, and the way into its lists. */
@Component({
  selector: 'app-business-overview',
  imports: [AppLocalizePipe, KivLinkDirective, KivMenuButtonComponent, KivPullToRefreshComponent, pageControls],
  host: { '(document:visibilitychange)': 'takeUp()' },
  templateUrl: './business-overview.page.html',
  styleUrl: './business-overview.page.css',
})
export class BusinessOverviewPage extends KivPageBase {
  private readonly percent = inject(KivPercentPipe);
  private readonly units: Readonly<Record<string, string | undefined>> = {
    money: this.tenantSettings.text('MonetaryUnit'),
    weight: this.l(this.tenantSettings.weightUnit),
    volume: this.l('M3'),
  };

  readonly tiles = overviewTiles().filter((tile) => this.isGranted('Pages.Tenant.' + tile.right));
  /** The last answers, by the places of their tiles. */
  readonly figures = signal<Readonly<Record<number, object | undefined>>>({});
  /** The place of the tile at which the last refresh failed: from there on nothing is new. */
  readonly failedFrom = signal(Infinity);
  /** The side is that of the branch until the manager chooses one, and begins anew with another branch. */
  readonly query = linkedSignal<BranchListDto | undefined, OverviewQuery>({
    source: computed(() => this.kivBranch.current, { equal: (a, b) => a?.id === b?.id }),
    computation: (branch, earlier) => {
      const { queryTimeRange = 'day', esQuery = false, ...period } = earlier?.value ?? {};
      return new OverviewQuery({ ...period, queryTimeRange, esQuery: esQueryAt(branch) ?? esQuery });
    },
  });

  private running?: Subscription;
  /** The day of the figures, until another page is shown. */
  private day?: string;
  private scope = '';

  constructor() {
    super();
    this.keepQueried(() => this.refresh());
  }

  override ionViewWillLeave(): void {
    super.ionViewWillLeave();
    this.running?.unsubscribe();
    this.day = undefined;
  }

  /**
   * A phone that is taken up again the next morning must not show what yesterday has brought as today's. Nobody waits for
   * that: a record may lie over the page.
   */
  protected takeUp(): void {
    if (!document.hidden && this.day && this.day !== today()) this.refresh(undefined, false);
  }

  /** Asks for one summary after the other and shows each at once. What still runs is given up. */
  refresh(event?: Event, isAwaited = !event): void {
    this.running?.unsubscribe();
    const { day } = this;
    this.day = today();
    let endWait = (): void => undefined;
    let answered = 0;
    if (isAwaited)
      void this.loading
        .reading(() => new Promise<void>((resolve) => (endWait = resolve)), '')
        .then((isOver) => isOver ?? this.giveUp());
    // The menu loads once nothing is asked for. It comes in the first pause, not after the last summary.
    const ask = (branchId: Id) => {
      const scope = this.newScope(branchId);
      return concat(...this.tiles.map((tile) => tile.ask(scope).pipe(delay(10))));
    };
    this.running = this.atBranch(ask)
      .pipe(
        finalize(() => {
          endWait();
          void (event?.target as HTMLIonRefresherElement | undefined)?.complete();
        }),
      )
      .subscribe({
        next: (summary) => {
          this.figures.update((known) => ({ ...known, [answered]: summary ?? {} }));
          answered += 1;
          endWait();
        },
        // The user has been told why.
        error: () => {
          this.failedFrom.set(answered);
          this.day = day;
        },
        // What the manager may open next. A failure shows when it is opened.
        complete: () => void Promise.all([this.modal.prepare(), loadDrawer()]).catch(() => undefined),
      });
  }

  /** The user goes on without an answer. */
  private giveUp(): void {
    this.running?.unsubscribe();
    this.failedFrom.set(0);
  }

  @preventRepeatedTaps()
  async showQuery(): Promise<void> {
    const loaded = await this.loading.reading(loadDrawer);
    if (!loaded) return;
    const [{ openQuery }, { BusinessOverviewQueryPage }] = loaded.result;
    const query = new OverviewQuery(this.query());
    await openQuery(this.modal, BusinessOverviewQueryPage, { query }, () => {
      if (query.queryTimeRange !== 'custom') query.customFrom = query.customTo = undefined;
      this.query.set(query);
      this.refresh();
    });
  }

  protected textOf([, field, unit]: Line, figures?: object): string {
    if (!figures) return '…';
    const figure = (figures as Record<string, number | undefined>)[field];
    if (unit === '%') return this.percent.transform(figure);
    return `${figure || 0} ${this.units[unit] ?? unit}`.trimEnd();
  }

  /** Figures of another branch, period or side of the business go at once. */
  private newScope(branchId: Id) {
    const { queryTimeRange, esQuery } = this.query();
    const [operationTimeFrom, operationTimeTo] = boundsOf(queryTimeRange, this.query());
    const scope = { branchId, esQuery, operationTimeFrom, operationTimeTo };
    if (JSON.stringify(scope) !== this.scope) this.figures.set({});
    this.scope = JSON.stringify(scope);
    this.failedFrom.set(Infinity);
    return scope;
  }
}
