import { Directive, inject, type OnInit, type Type } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Id, RecordMethods } from '@api/core/record';
import type { Checkable, KivLadder, LadderChange } from '@kiv/ladder/ladder';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivListManger, type Page, type PageRequest } from './list-manager';

/** A screen that loads when it is first opened. */
export type Load = () => Promise<Type<unknown>>;

interface Conditions<Q> {
  query: Q;
  branchId?: Id;
}

/**
 * A list screen: a page of the menu, or opened over another screen, with a way back in place of the menu and without
 * search and "new". It provides its own `KivListManger` and shows it in a `kiv-list-frame`.
 */
@Directive()
export abstract class KivListPageBase<T extends object, Q extends RecordMethods = RecordMethods>
  extends KivModalPageBase<KivSaved<T>>
  implements OnInit
{
  readonly kivListManger = inject<KivListManger<T>>(KivListManger);

  /** The conditions, as the drawer edits them. Each query gets a copy. */
  abstract readonly query: Q;
  /** The drawer that edits them. */
  readonly drawer?: Load;
  /** What the drawer is told beside the conditions. */
  protected drawerInputs(): Record<string, unknown> {
    return {};
  }
  /** The screen on which a record is entered or opened: it takes a `recordId`. */
  readonly form?: Load;
  /** The rights' common beginning, such as "Pages.Tenant.Trucks". A list without them has no "new". */
  readonly rights: string = '';

  /** The check and the approvals on the cards. */
  readonly ladder?: Pick<KivLadder<Checkable>, 'followOthers' | 'settled'>;

  abstract ask(input: Q): Observable<Page<T> | null>;

  /** Runs whenever the list is entered, and for another branch. */
  protected enter(): void {
    // Some lists take conditions from the branch.
  }

  /** What is computed anew for each new list, such as the period of the day. */
  protected conditions(): Partial<Q> {
    return {};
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
      (page, { query, branchId }: Conditions<Q>) => {
        const input = copyOf(query);
        this.fill(input, { branchId, ...page });
        return this.ask(input);
      },
      () => ({
        query: Object.assign(copyOf(this.query), this.conditions()),
        branchId: this.kivBranch.current?.id,
      }),
    );
    this.ladder?.followOthers((id, change) => {
      const row = this.kivListManger.items().find((item) => this.kivListManger.key(item) === id);
      if (row) this.stepTaken(row, change);
    });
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

  /** Loads what the clerk is likely to open next. A failure shows when it is opened. */
  async prepare(): Promise<void> {
    const steps = [() => this.modal.prepare(), () => import('@kiv/query/open-query'), this.drawer, this.form];
    for (const load of steps) await load?.().catch(() => undefined);
  }

  /** The rows anew from the first one. A failure has been told, and the list shows that it failed. */
  async refresh(): Promise<void> {
    await this.kivListManger.refresh(undefined, true).catch(() => undefined);
  }

  @preventRepeatedTaps()
  async search(): Promise<void> {
    const load = () => Promise.all([import('@kiv/query/open-query'), this.drawer!()]);
    const [{ openQuery }, drawer] = await this.loading.during('正在加载', load);
    await openQuery(this.modal, drawer, { query: this.query, ...this.drawerInputs() }, () => void this.refresh());
  }

  async add(): Promise<void> {
    await this.openForm();
  }

  async openRecord(record: T): Promise<void> {
    await this.openForm({ recordId: this.kivListManger.key(record) });
  }

  /** Guarded here: quick taps on two rows would open two screens. */
  @preventRepeatedTaps()
  protected async openForm(inputs: Record<string, unknown> = {}, form = this.form): Promise<void> {
    // Read during a step, the record would be outdated, and its save refused.
    const steps = this.ladder?.settled(inputs['recordId'] as Id);
    const screen = Promise.all([form!(), steps]).then(([loaded]) => loaded);
    await this.modal.open(screen, inputs, (result?: KivSaved<T>) => this.take(result));
  }

  /** A changed record takes its row's place; for a new one the list starts anew. */
  protected take(result?: KivSaved<T>): void {
    if (!result) return;
    if (result.saved) this.kivListManger.replace(result.saved);
    else void this.refresh();
    if (this.isOverPage) this.onClose({ refresh: true });
  }

  stepTaken(row: T, { fields }: LadderChange<Checkable>): void {
    if (fields) this.kivListManger.change(row, fields as Partial<T>);
    else void this.refresh();
  }
}

/** With the records inside: what is edited later reaches no query that has begun. */
function copyOf<Q extends RecordMethods>(query: Q): Q {
  const copy = new (query.constructor as new () => Q)();
  copy.init(query.toJSON());
  return copy;
}
