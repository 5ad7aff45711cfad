import { computed, inject, Injectable, signal } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { lastValueFrom, Subject, takeUntil, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { KivLoadingService } from '@kiv/messages/loading';

interface Row {
  id?: Id;
}
interface Page<T> {
  totalCount?: number;
  items?: T[];
}
/** The pull or scroll event, whose indicator shows until it is completed. */
interface ListEvent {
  target: unknown;
}
export type ListQuery<T, C> = (
  skipCount: number,
  maxResultCount: number,
  sorting: string,
  conditions: C,
) => Observable<Page<T> | null>;

export enum KivListQueryMode {
  GetMore = 'getMore',
  GetRest = 'getRest',
  Refresh = 'refresh',
}

const REST = 1000;
const FIRST_ROWS = 2;
const BATCH = 4;
const viewOptions = { viewHeight: 0, viewWidth: 0, itemHeight: 60, bufferLevel: 1.5 };
export type KivListViewOptions = typeof viewOptions;

/** The rows of one list screen, page by page. Provided by the screen itself. */
@Injectable()
export class KivListManger<T extends Row = Row> {
  private readonly loadingService = inject(KivLoadingService);
  private readonly superseded = new Subject<void>();
  private turn = 0;
  private getDataFn?: ListQuery<T, unknown>;
  private readConditions?: () => unknown;
  /** The conditions under which the shown rows were found. */
  private conditions: unknown;
  private running?: Promise<Page<T>>;

  readonly items = signal<T[]>([]);
  readonly totalCount = signal(0);
  /** True until the first answer, and while a query runs. */
  readonly isLoading = signal(true);
  /** The query that failed; what was loaded before is still shown. */
  readonly failed = signal<KivListQueryMode | undefined>(undefined);
  /** Counts the refreshes that brought rows: each starts a new list. */
  readonly refreshes = signal(0);
  private readonly answered = signal(false);
  readonly noMore = computed(() => !this.answered() || this.totalCount() === this.items().length);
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
  }

  get skipCount(): number {
    return this.items().length;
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
   * them: one list never holds the rows of two queries.
   */
  getData<C = undefined>(query: ListQuery<T, C>, conditions?: () => C): void {
    this.getDataFn = query as ListQuery<T, unknown>;
    this.readConditions = conditions;
  }

  refresh(event?: ListEvent, loading = false): Promise<Page<T>> {
    return this.finishing(event, this.doQuery(KivListQueryMode.Refresh, loading));
  }
  getMore(event?: ListEvent, loading = false): Promise<Page<T>> {
    return this.finishing(event, this.doQuery(KivListQueryMode.GetMore, loading));
  }
  getRest(loading = false): Promise<Page<T>> {
    return this.doQuery(KivListQueryMode.GetRest, loading);
  }

  /** A refresh takes the place of whatever runs; a further page waits for nothing and is asked for once. */
  doQuery(mode = KivListQueryMode.GetMore, loading = false): Promise<Page<T>> {
    if (mode !== KivListQueryMode.Refresh && this.running) return this.running;
    if (mode === KivListQueryMode.Refresh) {
      this.turn += 1;
      this.superseded.next();
    }
    const running: Promise<Page<T>> = this.query(mode, loading).finally(() => {
      if (this.running !== running) return;
      this.running = undefined;
      this.isLoading.set(false);
    });
    this.running = running;
    this.isLoading.set(true);
    return running;
  }

  /** Puts a changed record in the place of the row with the same id, wherever it stands by now. */
  replace(record: T): void {
    this.items.update((items) => items.map((item) => (item.id === record.id ? record : item)));
  }

  /** Sets some fields of the row with this id. */
  change(id: Id | undefined, fields: Partial<T>): void {
    const row = this.items().find((item) => item.id === id);
    if (row) this.replace(Object.assign(Object.create(Object.getPrototypeOf(row)), row, fields));
  }

  private async query(mode: KivListQueryMode, loading: boolean): Promise<Page<T>> {
    if (!this.getDataFn) throw new Error('The list has no query function.');
    const refreshing = mode === KivListQueryMode.Refresh;
    const conditions = refreshing ? this.readConditions?.() : this.conditions;
    const request = this.getDataFn(
      refreshing ? 0 : this.skipCount,
      mode === KivListQueryMode.GetRest ? REST : this.maxResultCount,
      '',
      conditions,
    ).pipe(takeUntil(this.superseded));
    if (loading) this.loadingService.show('正在加载');
    try {
      const answer = await lastValueFrom(request, { defaultValue: undefined });
      // Superseded: a newer query shows its own rows.
      if (answer === undefined) return { totalCount: this.totalCount(), items: this.items() };
      const { totalCount = 0, items = [] } = answer ?? {};
      this.conditions = conditions;
      if (!this.items().length && items.length > FIRST_ROWS) {
        // On a slow phone the whole page takes long to draw: what fits the screen comes first.
        this.items.set(items.slice(0, FIRST_ROWS));
        const turn = this.turn;
        await nextFrame();
        if (turn !== this.turn) return { totalCount, items };
      }
      this.items.update((loaded) => (refreshing ? items : append(loaded, items)));
      this.totalCount.set(totalCount ?? 0);
      this.answered.set(true);
      if (refreshing) this.refreshes.update((count) => count + 1);
      this.failed.set(undefined);
      return { totalCount, items: this.items() };
    } catch (error) {
      this.failed.set(mode);
      throw error;
    } finally {
      if (loading) this.loadingService.hide();
    }
  }

  private async finishing(event: ListEvent | undefined, query: Promise<Page<T>>): Promise<Page<T>> {
    try {
      return await query;
    } finally {
      if (event) {
        await nextFrame(); // at an end without the new rows the indicator would ask for yet another page
        void (event.target as { complete?: () => unknown } | undefined)?.complete?.();
      }
    }
  }
}

/** Once what has changed by now is on the screen. */
function nextFrame(): Promise<void> {
  return new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, 1000); // a page in the background draws no frames
  });
}

/** A row that moved to a later page while the user scrolled is shown once. */
function append<T extends Row>(loaded: T[], items: T[]): T[] {
  const known = new Set(loaded.map((item) => item.id));
  return [...loaded, ...items.filter((item) => item.id === undefined || !known.has(item.id))];
}
