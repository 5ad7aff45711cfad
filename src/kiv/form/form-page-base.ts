import { computed, Directive, ElementRef, inject, input, signal, type OnInit, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom, type Observable } from 'rxjs';
import { ApiException } from '@api/core/api-exception';
import type { Id } from '@api/core/record';
import { HeldRefusal } from '@core/held-refusal';
import type { Checkable, KivLadder } from '@kiv/ladder/ladder';
import { KivNetworkService } from '@kiv/messages/network';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivReading } from '@kiv/record/reading';
import { isSameRecord, KivRecordNews, type RecordNews, type RecordRef } from '@kiv/record/record-news';
import { upperFirst } from '@platform/first-letter';
import type { KivConflict } from './conflicts';
import type { KivFormDefinition, KivFormElement } from './definition';
import { KivDynamicForm } from './dynamic-form';
import type { KivRenewal } from './form-group';
import { fieldOf, showField, unreadableNumber } from './show-field';

/**
 * A screen on which one record is entered and stored. It shows itself in a `kiv-form-frame`. `Saved` is the record as its
 * list shows it: the server's answer to a stored one.
 */
@Directive()
export abstract class KivFormPageBase<T extends object, Saved extends object = object>
  extends KivModalPageBase
  implements OnInit
{
  /** Absent for a new record. */
  readonly recordId = input<Id>();
  readonly kivDynamicForm = new KivDynamicForm<T>();
  /** The record is there and can be worked on. */
  readonly isOpen = signal(false);
  readonly readonly = computed(() => !this.mayEdit() || this.isLocked(this.kivDynamicForm.stored));
  /**
   * The check and the approvals, drawn where the definition has "checkSection" and "approvalSection"; the latter may be a
   * row for some of the levels, which are its `params`.
   */
  readonly ladder?: KivLadder<T & Checkable>;

  protected abstract readonly definition: KivFormDefinition;
  /** The rights' common beginning, such as "Pages.Tenant.Trucks". It names the kind of record as well. */
  protected abstract readonly rights: string;

  /** The record that the server takes, where it is another one: in development the form tells a row that it would lose. */
  protected readonly sentAs?: Type<object>;
  /** The server refuses a save when somebody else has stored the record since it was read. */
  protected readonly isVersioned: boolean = true;
  /** The record's number where the server may change it, such as "billNumber". */
  protected readonly numberField?: string;

  protected readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly news = inject(KivRecordNews);
  private readonly network = inject(KivNetworkService);
  private readonly untilGone = takeUntilDestroyed<T | null>();
  private readonly reading = new KivReading(() => (this.isOpen() ? this.renew() : this.start()));
  private hasSaved = false;
  /**
   * A save or a reading has failed, and the lists may show an older record: it was stored without an answer, or somebody
   * else was quicker. A new one that is sent again could be there twice.
   */
  private mayBeStored = false;
  /** Since the user wants to save, something that was entered has gone from the screen or has come back. */
  private mustLook = false;

  /** The stored record. */
  protected abstract read(id: Id): Observable<T | null>;
  /** What a new record starts with. */
  protected abstract create(): T | Promise<T>;
  /** Sends what was entered. */
  protected abstract store(entered: Partial<T>): Observable<Saved | null>;

  /** Whether there is something to work on; if not, the user has been told why. */
  protected async mayOpen(): Promise<boolean> {
    if (this.recordId() !== undefined || this.kivBranch.current) return true;
    await this.kivBranch.load(); // the start could not read them
    if (this.kivBranch.current) return true;
    void this.alert.warn('请先选择网点，再新建。');
    return false;
  }
  /** Adds marks, watches and rows of the screen's own before the form is seen. */
  protected prepare(_record: T): void | Promise<void> {
    // Most forms are only their definition.
  }
  /** A record that nobody can change in its present state. Single rows are marked as read-only. */
  protected isLocked(_stored: Readonly<Partial<T>>): boolean {
    return false;
  }
  protected mayEdit(): boolean {
    return this.recordId() === undefined || this.isGranted(this.rights + '.Edit');
  }
  /** The user has tapped "save", and nothing was read since: what stands on the screen is what he has seen. */
  protected beginSave(): void {
    // Few screens compare it with what is stored in the end.
  }
  /** Checks and questions before anything is sent, in their order. */
  protected mayBeSent(): boolean | Promise<boolean> {
    return !this.lacksValue();
  }
  /** What is told of a save, a line each. The server may have given the record another number. */
  protected saidOf(saved: Saved | null): string[] {
    const said = [this.l('SavedSuccessfully')];
    const field = this.numberField ?? '';
    const [sent, given] = [this.kivDynamicForm.form.get(field), saved?.[field as keyof Saved]];
    if (given && given !== sent) said.push(this.l(upperFirst(field) + 'Updated', sent ?? '', given));
    return said;
  }
  /** A second line needs time to be read. */
  protected tellSaved(saved: Saved | null): void {
    const lines = this.saidOf(saved);
    void this.toast.success(lines.join('\n'), lines.length > 1 ? 5000 : undefined);
  }

  constructor() {
    super();
    this.news.all.pipe(takeUntilDestroyed()).subscribe((news) => this.hear(news));
  }

  private get record(): RecordRef {
    return { kind: this.rights, id: this.recordId() };
  }

  /** Tells the other screens what has become of the record. */
  protected announce(listed: Saved | null = null): void {
    this.news.tell({ ...this.record, listed: listed ?? undefined });
  }

  protected override hasChanges(): boolean {
    return !this.hasSaved && !!this.mayEdit() && this.kivDynamicForm.form.hasChanges;
  }

  /** Whoever gives up after a save that failed must find in the list what is stored. */
  override async close(): Promise<void> {
    const isNews = this.mayBeStored && !this.hasSaved && !this.isClosed;
    const closed = super.close(); // from here on the form doesn't read for itself
    if (isNews) this.announce();
    await closed;
  }

  async ngOnInit(): Promise<void> {
    await this.opening(() => this.reading.catchUp());
  }

  private async start(): Promise<void> {
    const left = this.loading.beginning;
    if (!(await this.mayOpen())) return this.close();
    const record = await this.kivDynamicForm.init(this.definition, this.load(), this.sentAs);
    if (this.isClosed) return;
    const isNew = this.recordId() === undefined;
    if (isNew) this.kivDynamicForm.items.update((all) => all.filter(({ title }) => !ofStored.includes(title)));
    await this.prepare(record);
    if (!left?.aborted) this.isOpen.set(true);
  }

  private async load(): Promise<T> {
    const id = this.recordId();
    if (id === undefined) return this.create();
    try {
      const record = await firstValueFrom(this.read(id).pipe(this.untilGone));
      // Saved without its id, a stored record would become a second one.
      if (!(record as Checkable | null)?.id) throw new Error('The server sent no record.');
      return record!;
    } catch (error) {
      // Somebody may have deleted it, and the list still shows it.
      this.mayBeStored ||= ApiException.isRefusal(error) || !ApiException.isApiException(error);
      throw error;
    }
  }

  /** Somebody else, or a step in this form, has changed the record. */
  private hear(news: RecordNews): void {
    if (this.hasSaved || this.isClosed || this.recordId() === undefined || !isSameRecord(news, this.record)) return;
    this.readAgain().catch(() => undefined); // has been told; the next save reads first
  }

  /** Gives the record as it is stored by now. */
  protected async readAgain(): Promise<Readonly<Partial<T>>> {
    await this.reading.again();
    return this.kivDynamicForm.stored;
  }

  private async renew(): Promise<void> {
    if (this.recordId() === undefined) return;
    const record = await this.load();
    // What was typed last counts with all that follows from it. When that fails, it is tried again before the save.
    await this.kivDynamicForm.settle().catch(() => undefined);
    if (!this.isClosed) this.takeOver(record);
  }

  /** The record as it is stored by now goes beneath what was entered. */
  protected takeOver(record: T, renewal?: KivRenewal): void {
    const { lost, back } = this.kivDynamicForm.renew(record, this.isLocked(record), renewal);
    this.tellRows('已被锁定，修改没有保存', lost);
    this.tellRows('已可以修改，请核对后保存', back);
  }

  /** Before the next save the user has to look at these rows. */
  private tellRows(what: string, rows: readonly KivFormElement[]): void {
    if (!rows.length) return;
    this.mustLook = true;
    void this.alert.warn(`${what}：${rows.map(({ title }) => this.l(title)).join('、')}`);
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    if (this.hasSaved || this.readonly()) return;
    const unreadable = unreadableNumber(this.element);
    if (unreadable) {
      this.refuse(unreadable.title, `${this.l(unreadable.title)}：请输入正确的数字！`, unreadable.field);
      return;
    }
    const isNew = this.recordId() === undefined;
    const again = '刚才没有收到回应，可能已经保存成功。仍要再保存一次吗？';
    if (isNew && this.mayBeStored && !(await this.alert.confirm(again))) return;
    this.mustLook = false;
    // What is typed on would look stored, and go with the screen.
    (document.activeElement as HTMLElement | null)?.blur();
    this.beginSave();
    const answer = await this.loading
      .during('正在保存', () => this.sendInTurn())
      .catch((error: unknown) => this.alert.failure(error, '保存失败，请稍后重试。'));
    if (!answer) return;
    const { saved } = answer;
    this.hasSaved = true;
    // Stored without a word about the record, or a new one: the lists ask again.
    this.announce(isNew ? null : saved);
    try {
      await this.finish(saved);
    } catch (error) {
      this.hasSaved = false;
      await this.readAgain();
      throw error;
    }
  }

  /** What follows a save. When that fails the form stays, with the record as it is stored now. */
  protected async finish(saved: Saved | null): Promise<void> {
    await this.close();
    this.tellSaved(saved);
  }

  /** Whoever gives up behind another change of the record has sent nothing, and nothing is sent later. */
  private async sendInTurn(): Promise<{ saved: Saved | null } | undefined> {
    if (!(await this.loading.reading(() => this.news.unchanging(this.record), '正在保存'))) return undefined;
    return this.news.inTurn(this.record, () => this.send());
  }

  /** Nothing is sent before the form holds the newest record, and the user has agreed to what differs from it. */
  private async send(): Promise<{ saved: Saved | null } | undefined> {
    if (!this.isVersioned) this.reading.outdate();
    const prepare = async (): Promise<void> => {
      await this.reading.catchUp();
      await this.kivDynamicForm.settle();
    };
    for (let tries = 1; ; tries++) {
      // Until something is sent the user can give up.
      if (!(await this.loading.reading(prepare, '正在保存'))) return undefined;
      if (this.readonly() && !this.mustLook) void this.alert.warn('审批已锁定此记录，修改没有保存。');
      if (this.readonly() || !(await this.mayOverwrite()) || this.mustLook || !(await this.mayBeSent()))
        return undefined;
      if (this.conflicts().length) continue; // somebody has stored the record while a question was open
      const refusal = new HeldRefusal();
      try {
        return { saved: await refusal.during(() => this.sendEntered()) };
      } catch (error) {
        if (ApiException.isRefusal(error) && tries < MAX_TRIES && (await this.isOutdated())) continue;
        refusal.tell();
        throw error;
      }
    }
  }

  private async sendEntered(): Promise<Saved | null> {
    const { isOnline } = this.network;
    const entered = this.kivDynamicForm.value;
    this.markSent(true);
    try {
      return await firstValueFrom(this.store(entered), { defaultValue: null });
    } catch (error) {
      this.reading.outdate();
      const isRefused = ApiException.isRefusal(error);
      if (isRefused) this.markSent(false);
      this.mayBeStored ||= this.recordId() !== undefined || (isOnline && !isRefused);
      throw error;
    }
  }

  protected markSent(isSent: boolean): void {
    this.kivDynamicForm.form.markSent(isSent);
  }

  /** By this the server tells whether a save is for the record as it is stored. */
  protected versionOf(record: Readonly<Partial<T>>): unknown {
    return (record as { row?: unknown }).row;
  }

  /**
   * After a refusal: whether somebody else was quicker. Then both people's work is put together and sent again. Whoever
   * gives up the reading is told the refusal.
   */
  private async isOutdated(): Promise<boolean> {
    const sent = this.versionOf(this.kivDynamicForm.stored);
    const read = () => new HeldRefusal().during(() => this.readAgain());
    const answer = await this.loading.reading(() => read().catch(() => undefined), '正在保存');
    return !!answer?.result && JSON.stringify(this.versionOf(answer.result)) !== JSON.stringify(sent);
  }

  protected conflicts(): KivConflict[] {
    return this.kivDynamicForm.conflicts();
  }
  /** Keeps what was entered beside the form's values, or takes what is stored. */
  protected decideMore(_isMine: boolean): void {
    // Most records have nothing else.
  }

  private async mayOverwrite(): Promise<boolean> {
    for (let conflicts = this.conflicts(); conflicts.length; conflicts = this.conflicts()) {
      const rows = conflicts.map(({ titles, stored, entered }) => {
        const title = titles.map((one) => this.l(one)).join(' ');
        return `【${title}】\n已存的：${stored || '空'}\n我填写的：${entered || '空'}`;
      });
      const answers = { mine: '保存我填写的', theirs: '采用已存的' };
      const decision = await this.alert.decide('其他人刚修改了此记录', rows.join('\n'), answers);
      if (!decision) return false;
      // Meanwhile somebody may have stored the record once more.
      if (JSON.stringify(this.conflicts()) !== JSON.stringify(conflicts)) continue;
      const isMine = decision === 'mine';
      const lost = this.kivDynamicForm.decide(isMine, () => this.decideMore(isMine));
      this.tellRows('已采用已存的，修改没有保存', lost);
      await this.kivDynamicForm.settle();
    }
    return true;
  }

  /** Tells the first required row without a value and leads there. */
  protected lacksValue(): boolean {
    const row = this.kivDynamicForm.missing();
    if (row) this.refuse(row.title, this.l(row.title) + '是必填项！');
    return !!row;
  }

  /** Nothing is sent: tells what is wrong with a row, and leads there. */
  protected refuse(title: string, warning: string, field = fieldOf(this.element, title)): false {
    void this.alert.warn(warning).then(() => showField(field));
    return false;
  }
}

/** So often a save is put together with what others store at the same time. */
const MAX_TRIES = 5;

/** What only a stored record has. */
const ofStored = ['CheckSection', 'ApprovalSection'];
