import { Directive, inject, type InputSignal, type OnInit, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import type { Id, RecordMethods } from '@api/core/record';
import type { BranchListDto } from '@api/identity/branch-records';
import { periodOf } from '@kiv/format/period';
import type { InputsOf } from '@kiv/modal/modal.service';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRecordNews, type RecordNews } from '@kiv/record/record-news';
import { KivListManger, type Page, type PageRequest } from './list-manager';

/** A screen that loads when it is first opened. */
export type Load<S = unknown> = () => Promise<Type<S>>;
/** A form or a detail. */
export interface RecordScreen {
  readonly recordId: InputSignal<Id | undefined>;
}

/**
 * A list screen: a page of the menu, or opened over another screen, with a way back in place of the menu and without
 * search and "new". It shows itself in a `kiv-list-frame`.
 */
@Directive()
export abstract class KivListPageBase<T extends object, Q extends RecordMethods = RecordMethods>
  extends KivModalPageBase
  implements OnInit
{
  readonly kivListManger = new KivListManger<T>();

  /** The conditions, as the drawer edits them. Each query gets a copy. */
  abstract readonly query: Q;
  /** The drawer that edits them. */
  readonly drawer?: Load<{ readonly query: InputSignal<Q> }>;
  /** What the drawer is told beside the conditions. */
  protected drawerInputs(): Record<string, unknown> {
    return {};
  }
  /** The screen on which a record is entered or opened: it takes a `recordId`. */
  readonly form?: Load<RecordScreen>;
  /** The rights' common beginning, such as "Pages.Tenant.Trucks". It names the kind of record as well. */
  readonly rights: string = '';
  /** The time by which the list looks back, such as "operationTime". While no period is picked it shows the last days. */
  protected readonly period?: string;
  /** Whether the records are those of the current branch. */
  protected readonly isOfBranch: boolean = true;
  /** Where the record stands in a row that is a pair of records. */
  protected readonly part?: keyof T;

  protected readonly news = inject(KivRecordNews);

  constructor() {
    super();
    this.news.all.pipe(takeUntilDestroyed()).subscribe((one) => {
      if (one.kind === this.rights && !this.isClosed) this.hear(one);
    });
  }

  abstract ask(input: Q): Observable<Page<T> | null>;

  /** Runs whenever the list is entered, and for another branch. */
  protected enter(): void {
    // Some lists take conditions from the branch.
  }

  /** What is computed anew for each new list, such as the last days. */
  protected conditions(): Partial<Q> {
    return this.period ? (periodOf(this.query, this.period, this.tenantSettings.querySpan) as Partial<Q>) : {};
  }

  /** Writes branch and page into a request; queries that are made of several records say where. */
  protected fill(input: Q, place: PageRequest & { branchId?: Id }): void {
    Object.assign(input, place);
  }

  /** Over another screen the list asks once and stays as it is; in the menu it follows the branch and each return. */
  protected get isLive(): boolean {
    return !this.isOverPage;
  }

  get canSearch(): boolean {
    return !!this.drawer && !this.isOverPage;
  }
  get canAdd(): boolean {
    return !!this.form && !this.isOverPage && this.isGranted(this.rights + '.Create');
  }

  ngOnInit(): void {
    this.kivListManger.getData(
      (page, query) => {
        const ask = (branchId?: Id): Observable<Page<T> | null> => {
          const input = copyOf(query);
          this.fill(input, { branchId, ...page });
          return this.ask(input);
        };
        return this.isOfBranch ? this.atBranch(ask) : ask();
      },
      () => Object.assign(copyOf(this.query), this.conditions()),
    );
    let branchId: Id | undefined;
    const begin = (): void => {
      // After a failure the rows of the last branch would pass for this one's.
      if (branchId !== this.kivBranch.current?.id) this.kivListManger.clear();
      branchId = this.kivBranch.current?.id;
      this.enter();
      void this.refresh();
    };
    if (this.isLive) this.keepQueried(begin);
    else begin();
  }

  override branchChange(callback: (branch: BranchListDto) => void): void {
    if (this.isOfBranch) super.branchChange(callback);
  }

  /** Loads what the clerk is likely to open next. A failure shows when it is opened. */
  async prepare(): Promise<void> {
    const steps = [() => this.modal.prepare(), () => import('@kiv/query/open-query'), this.drawer, this.form];
    for (const load of steps) await load?.().catch(() => undefined);
  }

  /**
   * The rows anew from the first one, without a cover where another screen may lie above. A failure has been told, and
   * the list shows that it failed.
   */
  async refresh(covered = true): Promise<void> {
    await this.kivListManger.refresh(undefined, covered).catch(() => undefined);
  }

  @preventRepeatedTaps()
  async search(): Promise<void> {
    const load = () => Promise.all([import('@kiv/query/open-query'), this.drawer!()]);
    const loaded = await this.loading.reading(load);
    if (!loaded) return;
    const [{ openQuery }, drawer] = loaded.result;
    await openQuery(this.modal, drawer, { query: this.query, ...this.drawerInputs() }, () => void this.refresh());
  }

  async add(): Promise<void> {
    await this.openScreen(this.form!, {});
  }

  async openRecord(record: T): Promise<void> {
    await this.openScreen(this.form!, { recordId: this.kivListManger.key(record) });
  }

  /** Guarded here: quick taps on two rows would open two screens. */
  @preventRepeatedTaps()
  protected async openScreen<S>(screen: Load<S>, inputs: NoInfer<InputsOf<S>>): Promise<void> {
    await this.modal.open(screen(), inputs);
  }

  /** A changed record takes its row's place; for a new one the list starts anew. */
  protected hear({ id, listed }: RecordNews): void {
    if (id === undefined) return void this.refresh(false);
    const row = this.rowOf(id);
    if (!row) return;
    if (listed) this.kivListManger.replace(this.part ? { ...row, [this.part]: listed } : (listed as T));
    else this.kivListManger.renew(row).catch(() => undefined); // has been told, and the row stays
  }

  protected rowOf(id: Id | undefined): T | undefined {
    const recordOf = (row: T) => (this.part ? row[this.part] : row) as { id?: Id } | undefined;
    return this.kivListManger.items().find((row) => String(recordOf(row)?.id) === String(id));
  }
}

/** With the records inside: what is edited later reaches no query that has begun. */
function copyOf<Q extends RecordMethods>(query: Q): Q {
  const copy = new (query.constructor as new () => Q)();
  copy.init(query.toJSON());
  return copy;
}
