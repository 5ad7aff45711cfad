import { computed, DestroyRef, inject, Injectable, signal } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { lastValueFrom, Subject, takeUntil, type Observable } from 'rxjs';
import type { pagingFields } from '@api/common/field-groups';
import type { Id, Values } from '@api/core/record';
import { KivLoadingService } from '@kiv/messages/loading';

export interface Page<T> {
  totalCount?: number;
  items?: T[];
}
/** Which rows of a query are asked for. */
export type PageRequest = Required<Values<typeof pagingFields>>;
/** The pull or scroll event, whose indicator shows until it is completed. */
interface ListEvent {
  target: { complete?(): unknown } | null;
}
export type ListQuery<T, C> = (page: PageRequest, conditions: C) => Observable<Page<T> | null>;

export enum KivListQueryMode {
  GetMore = 'getMore',
  GetRest = 'getRest',
  Refresh = 'refresh',
}

const REST = 1000;
const FIRST_ROWS = 2;
/** So far may a row have moved since it was read. */
const NEAR = 5;
const BATCH = 4;
const viewOptions = { viewHeight: 0, viewWidth: 0, itemHeight: 60, bufferLevel: 1.5 };
export type KivListViewOptions = typeof viewOptions;

/** The rows of one list, page by page. Every list screen has its own. */
@Injectable()
export class KivListManger<T extends object = object> {
  private readonly loadingService = inject(KivLoadingService);
  private readonly superseded = new Subject<void>();
  private turn = 0;
  private getDataFn?: ListQuery<T, unknown>;
  private readConditions?: () => unknown;
  /** The conditions under which the shown rows were found. */
  private conditions: unknown;
  /** Rows that were changed since the last refresh was asked for: its answer may be older. */
  private readonly changed = new Map<Id | undefined, T>();
  private running?: { mode: KivListQueryMode; page: Promise<Page<T>> };

  /** What tells one row from another; lists whose rows are pairs of records set their own. */
  key: (row: T) => Id | undefined = (row) => (row as { id?: Id }).id;

  readonly items = signal<T[]>([]);
  /** The shown rows and those that are still to come. */
  readonly totalCount = signal(0);
  private readonly totalOnServer = signal(0);
  /** True until the first answer, and while a query runs. */
  readonly isLoading = signal(true);
  /** The query that failed; what was loaded before is still shown, and nothing is asked until the user wants it. */
  readonly failed = signal<KivListQueryMode | undefined>(undefined);
  /** Counts the refreshes that brought rows: each starts a new list. */
  readonly refreshes = signal(0);
  /** How far the server's result was read. */
  private readonly position = signal(0);
  readonly noMore = computed(() => this.position() >= this.totalOnServer());
  readonly hasMore = computed(() => !this.noMore());
  /** The rows in groups: the web view decides for each group, and not for each row, whether it must be drawn. */
  readonly batches = computed(() => {
    const items = this.items();
    return Array.from({ length: Math.ceil(items.length / BATCH) }, (_, at) =>
      items.slice(at * BATCH, (at + 1) * BATCH),
    );
  });
  maxResultCount = 20;

  constructor() {
    this.init({ viewHeight: inject(Platform).height() });
    inject(DestroyRef).onDestroy(() => this.superseded.next());
  }

  get skipCount(): number {
    return this.position();
  }

  /** Sets the page size: one and a half screens of rows, or the given number. */
  init(options: number | Partial<KivListViewOptions>): void {
    if (typeof options === 'number') {
      this.maxResultCount = options;
      return;
    }
    const { viewHeight, viewWidth, itemHeight, bufferLevel } = { ...viewOptions, ...options };
    this.maxResultCount = Math.ceil((Math.max(viewHeight, viewWidth) / itemHeight) * bufferLevel);
  }

  /**
   * Registers the screen's query. Its conditions are read when the list is refreshed, and every further page repeats
   * them: one list never holds the rows of two queries. The screen gives a copy that nobody changes afterwards.
   */
  getData<C = undefined>(query: ListQuery<T, C>, conditions?: () => C): void {
    this.getDataFn = query as ListQuery<T, unknown>;
    this.readConditions = conditions;
  }

  refresh(event?: ListEvent, loading = false): Promise<Page<T>> {
    return this.doQuery(KivListQueryMode.Refresh, loading).finally(() => complete(event));
  }
  getMore(event?: ListEvent, loading = false): Promise<Page<T>> {
    return this.doQuery(KivListQueryMode.GetMore, loading).finally(() => complete(event));
  }
  getRest(loading = false): Promise<Page<T>> {
    return this.doQuery(KivListQueryMode.GetRest, loading);
  }

  /** A refresh takes the place of whatever runs; a further page is asked for once, and the rest waits for it. */
  async doQuery(mode = KivListQueryMode.GetMore, loading = false): Promise<Page<T>> {
    if (mode === KivListQueryMode.Refresh) {
      this.turn += 1;
      this.superseded.next();
    } else if (this.running) {
      const { mode: earlier, page } = this.running;
      if (mode === earlier || mode === KivListQueryMode.GetMore) return page;
      await page;
      return this.doQuery(mode, loading);
    }
    const running = { mode, page: loading ? this.waitFor(mode) : this.query(mode) };
    this.running = running;
    this.isLoading.set(true);
    try {
      return await running.page;
    } finally {
      if (this.running === running) {
        this.running = undefined;
        this.isLoading.set(false);
      }
    }
  }

  clear(): void {
    this.items.set([]);
    this.totalCount.set(0);
    this.position.set(0);
  }

  /** Puts a changed record in the place of the row with the same key, wherever it stands by now. */
  replace(record: T): void {
    const key = this.key(record);
    this.changed.set(key, record);
    this.items.update((items) => items.map((item) => (this.key(item) === key ? record : item)));
    // It may not meet the conditions any more: the rows behind it have moved up, and the next page begins one earlier.
    if (this.hasMore() && this.position() > 0)
      for (const count of [this.position, this.totalOnServer]) count.update((value) => value - 1);
  }

  /** Reads a row again where it stands, or the list anew when it has left its place. */
  async renew(row: T): Promise<void> {
    const place = this.items().indexOf(row);
    const page = { skipCount: Math.max(0, place - NEAR), maxResultCount: 2 * NEAR, sorting: '' };
    const request = this.getDataFn!(page, this.conditions).pipe(takeUntil(this.superseded));
    const answer = await lastValueFrom(request, { defaultValue: undefined });
    const current = answer?.items?.find((item) => this.key(item) === this.key(row));
    if (current) this.replace(current);
    else if (answer !== undefined) await this.refresh(undefined, true);
  }

  /** The user may give the wait up. What was loaded before is still shown then, as after a failure. */
  private async waitFor(mode: KivListQueryMode): Promise<Page<T>> {
    const answer = await this.loadingService.reading(() => this.query(mode));
    if (answer) return answer.result;
    this.superseded.next();
    this.failed.set(mode);
    return this.shown;
  }

  private get shown(): Page<T> {
    return { totalCount: this.totalCount(), items: this.items() };
  }

  private async query(mode: KivListQueryMode): Promise<Page<T>> {
    const refreshing = mode === KivListQueryMode.Refresh;
    if (refreshing) this.changed.clear();
    const conditions = refreshing ? this.readConditions?.() : this.conditions;
    const page = {
      skipCount: refreshing ? 0 : this.skipCount,
      maxResultCount: mode === KivListQueryMode.GetRest ? REST : this.maxResultCount,
      sorting: '',
    };
    const earlierTotal = this.totalOnServer();
    const request = this.getDataFn!(page, conditions).pipe(takeUntil(this.superseded));
    try {
      const answer = await lastValueFrom(request, { defaultValue: undefined });
      // Superseded: a newer query shows its own rows.
      if (answer === undefined) return this.shown;
      const { totalCount = 0, items = [] } = answer ?? {};
      const gone = earlierTotal - totalCount;
      if (page.skipCount > 0 && gone > 0) {
        // Somebody has changed rows that stand before this page: those that have moved up come with it.
        this.position.set(Math.max(0, page.skipCount - gone));
        this.totalOnServer.set(totalCount);
        return await this.query(mode);
      }
      this.conditions = conditions;
      if (!this.items().length && items.length > FIRST_ROWS) {
        // On a slow phone the whole page takes long to draw: what fits the screen comes first.
        this.items.set(items.slice(0, FIRST_ROWS));
        const turn = this.turn;
        await nextFrame();
        if (turn !== this.turn) return { totalCount, items };
      }
      this.items.update((loaded) =>
        refreshing ? items.map((item) => this.changed.get(this.key(item)) ?? item) : this.append(loaded, items),
      );
      this.position.set(page.skipCount + items.length);
      this.totalOnServer.set(totalCount ?? 0);
      this.totalCount.set(this.items().length + Math.max(0, this.totalOnServer() - this.position()));
      if (refreshing) this.refreshes.update((count) => count + 1);
      this.failed.set(undefined);
      return { totalCount, items: this.items() };
    } catch (error) {
      this.failed.set(mode);
      throw error;
    }
  }

  /** A row that moved to a later page while the user scrolled is shown once. */
  private append(loaded: T[], items: T[]): T[] {
    const known = new Set(loaded.map(this.key));
    return [...loaded, ...items.filter((item) => this.key(item) === undefined || !known.has(this.key(item)))];
  }
}

async function complete(event?: ListEvent): Promise<void> {
  if (!event) return;
  await nextFrame(); // at an end without the new rows the indicator would ask for yet another page
  event.target?.complete?.();
}

/** Once what has changed by now is on the screen. */
function nextFrame(): Promise<void> {
  return new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, 1000); // a page in the background draws no frames
  });
}
