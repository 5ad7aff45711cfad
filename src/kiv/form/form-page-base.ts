import { computed, Directive, ElementRef, inject, input, signal, type OnInit } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import { ApiException } from '@api/core/api-exception';
import type { Id } from '@api/core/record';
import type { Checkable, KivLadder, LadderChange } from '@kiv/ladder/ladder';
import { KivNetworkService } from '@kiv/messages/network';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { KivFormDefinition } from './definition';
import { KivDynamicForm } from './dynamic-form';
import { fieldOf, showField, unreadableNumber } from './show-field';

type Fields = Record<string, unknown>;

const upperFirst = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);

/**
 * A screen on which one record is entered and stored. It provides its own `KivDynamicForm` and shows it in a
 * `kiv-form-frame`. `Saved` is the record as its list shows it: the server's answer to a stored one.
 */
@Directive()
export abstract class KivFormPageBase<T extends object, Saved = unknown>
  extends KivModalPageBase<KivSaved<Saved>>
  implements OnInit
{
  /** Absent for a new record. */
  readonly recordId = input<Id>();
  readonly kivDynamicForm = inject<KivDynamicForm<T>>(KivDynamicForm);
  /** The record is there and can be worked on. */
  readonly isOpen = signal(false);
  readonly readonly = computed(() => !this.mayEdit() || this.isLocked(this.kivDynamicForm.entries));
  /**
   * The check and the approvals, drawn where the definition has "checkSection" and "approvalSection"; the latter may be a
   * row for some of the levels, which are its `params`.
   */
  readonly ladder?: KivLadder<T & Checkable, Saved & Checkable>;

  protected abstract readonly definition: KivFormDefinition;
  /** The rights' common beginning, such as "Pages.Tenant.Trucks". */
  protected abstract readonly rights: string;

  /** The record's number where the server may change it, such as "billNumber". */
  protected readonly numberField?: string;

  protected readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly network = inject(KivNetworkService);
  private isStored = false;
  /** The record was sent and the server didn't answer: a new one that is sent again could be there twice. */
  private mayBeStored = false;

  /** The stored record. */
  protected abstract read(id: Id): Observable<T | null>;
  /** What a new record starts with. */
  protected abstract create(): T | Promise<T>;
  /** Sends what was entered. */
  protected abstract store(entered: Partial<T>): Observable<Saved | null>;

  /** Adds marks, watches and rows of the screen's own before the form is seen. */
  protected prepare(_record: T): void | Promise<void> {
    // Most forms are only their definition.
  }
  /** A record that nobody can change in its present state. */
  protected isLocked(_record: Readonly<Partial<T>>): boolean {
    return false;
  }
  /** Checks and questions before anything is sent, in their order. */
  protected mayBeSent(): boolean | Promise<boolean> {
    return !this.lacksValue();
  }
  /** The server may have given the record another number: that notice needs time to be read. */
  private tellSaved(saved: Saved | null): void {
    const field = this.numberField ?? '';
    const [sent, given] = [this.kivDynamicForm.entries, saved].map((record) => (record as Fields | null)?.[field]);
    if (!given || given === sent) void this.toast.success(this.l('SavedSuccessfully'));
    else void this.toast.success(this.l(upperFirst(field) + 'Updated', sent ?? '', given), 5000);
  }

  /** Also of a form that an approval has just locked. */
  protected override hasChanges(): boolean {
    return !this.isStored && this.kivDynamicForm.form.hasChanges;
  }

  /** Whoever gives up after a save without an answer must find in the list what was stored. */
  override close(result?: KivSaved<Saved>): Promise<void> {
    return super.close(result ?? (this.mayBeStored ? { refresh: true, isUnsure: true } : undefined));
  }

  async ngOnInit(): Promise<void> {
    this.ladder?.followOthers((id, change) => {
      if (id === (this.kivDynamicForm.stored as Checkable).id) void this.stepTaken(change);
    });
    await this.opening(async () => {
      const record = await this.kivDynamicForm.init(this.definition, this.load());
      if (this.recordId() === undefined) this.kivDynamicForm.mark(() => unstored);
      await this.prepare(record);
      this.isOpen.set(true);
    });
  }

  private async load(): Promise<T> {
    const id = this.recordId();
    if (id === undefined) return this.create();
    const record = await firstValueFrom(this.read(id));
    // Saved without its id, a stored record would become a second one.
    if (!(record as Checkable | null)?.id) throw new Error('The server sent no record.');
    return record!;
  }

  @preventRepeatedTaps()
  async save(): Promise<void> {
    if (this.isStored || this.readonly()) return;
    const unreadable = unreadableNumber(this.element);
    if (unreadable)
      return this.point(unreadable.title, `${this.l(unreadable.title)}：请输入正确的数字！`, unreadable.field);
    const isNew = this.recordId() === undefined;
    const again = '刚才没有收到回应，可能已经保存成功。仍要再保存一次吗？';
    if (isNew && this.mayBeStored && !(await this.alert.confirm(again))) return;
    const answer = await this.loading.during('正在保存', async () => {
      await this.ladder?.settled(this.recordId());
      await this.kivDynamicForm.settle();
      if (this.readonly()) void this.alert.warn('审批已锁定此记录，修改没有保存。');
      if (this.readonly() || !(await this.mayBeSent())) return undefined;
      const saved = await this.send();
      this.isStored = true;
      return { saved };
    });
    if (!answer) return;
    // Stored without a word about the record: the list asks again.
    const { saved } = answer;
    await this.close(!isNew && saved ? { refresh: true, saved } : { refresh: true });
    this.tellSaved(saved);
  }

  private async send(): Promise<Saved | null> {
    const { isOnline } = this.network;
    try {
      return await firstValueFrom(this.store(this.kivDynamicForm.value), { defaultValue: null });
    } catch (error) {
      this.mayBeStored ||= isOnline && isUnanswered(error);
      throw error;
    }
  }

  /** The form and its opener follow a step of the ladder at once. */
  async stepTaken({ fields, answer }: LadderChange<Saved & Checkable>): Promise<void> {
    if (fields) this.kivDynamicForm.form.accept(fields);
    else await this.readAgain();
    this.onClose(answer ? { refresh: true, saved: answer } : { refresh: true });
  }

  /** Takes over what the server holds by now; what was entered and isn't saved stays. */
  protected async readAgain(): Promise<T | null> {
    const record = await firstValueFrom(this.read(this.recordId()!));
    if (record) this.kivDynamicForm.form.accept(record);
    return record;
  }

  /** Tells the first required row without a value and leads there. */
  protected lacksValue(value?: object): boolean {
    const row = this.kivDynamicForm.missing(value);
    if (row) void this.point(row.title, this.l(row.title) + '是必填项！');
    return !!row;
  }

  /** Tells what is wrong with a row, and leads there. */
  protected async point(title: string, warning: string, field = fieldOf(this.element, title)): Promise<void> {
    await this.alert.warn(warning);
    showField(field);
  }

  private mayEdit(): boolean {
    return this.recordId() === undefined || this.isGranted(this.rights + '.Edit');
  }
}

/** Nothing came, or the page of a proxy that gave up: only the server's own answer tells that nothing was stored. */
function isUnanswered(error: unknown): boolean {
  return ApiException.isApiException(error) && !error.headers['content-type']?.includes('json');
}

/** What only a stored record has. */
const unstored = { CheckSection: { invisible: true }, ApprovalSection: { invisible: true } };
