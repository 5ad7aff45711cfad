import { DestroyRef, inject, Injectable, linkedSignal, signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import type { RecordMethods } from '@api/core/record';
import type { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { addFields, isSection, type KivFormDefinition, type KivFormElement } from './definition';
import { changeAttribute, drawElements, type DrawnElement } from './drawn-element';
import { FieldWatch } from './field-watch';
import { addControls, copyRecord, isRecord, KivFormGroup } from './form-group';
import { KivDynamicFormUtility } from './layout/dynamic-form-utility';

/** Changes that follow from each other, such as a weight, its fees and their sum, need a few rounds. */
const MAX_ROUNDS = 20;

type FieldOf<T> = keyof T & string;
/** Null empties a field. */
type Values<T> = { [K in keyof T]?: T[K] | null };
type Callback = (element: DrawnElement) => void;

/** One form: its fields, its elements and what a screen does with them. Every screen provides its own. */
@Injectable()
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- for screens that name no record
export class KivDynamicForm<T extends object = any> {
  static readonly addFields = addFields;

  private readonly kivDynamicFormUtility = inject(KivDynamicFormUtility);
  private readonly message = inject(KivAlertService);
  private readonly appLocalizationService = inject(AppLocalizationService);
  private readonly outer = inject(KivDynamicForm, { optional: true, skipSelf: true });
  private readonly inner = new Set<KivDynamicForm>();
  private readonly watches: FieldWatch[] = [];
  private readonly waiting: (() => void)[] = [];
  private isDrawn = false;

  readonly form = new KivFormGroup();
  readonly readonly = signal(false);
  /** What the layout shows, for the screen to add to and to change between `init` and the first drawing. */
  readonly items = signal<KivFormElement[]>([]);
  /** The items as they are drawn. New items start without the attributes that were set before. */
  readonly elements = linkedSignal(() => drawElements(this.items()));
  formInited = false;
  initValue: RecordMethods | null = null;

  constructor() {
    this.outer?.inner.add(this);
    inject(DestroyRef).onDestroy(() => {
      this.outer?.inner.delete(this);
      for (const watch of this.watches) watch.stop();
    });
  }

  async init(
    defaults: KivFormDefinition,
    setting: CustomizedFormSettingEnum,
    record: T,
    readonly = false,
  ): Promise<void> {
    this.initForm(record);
    this.items.set(await this.kivDynamicFormUtility.resolve(defaults, setting));
    this.readonly.set(readonly);
  }

  /** Builds the fields from the first record; later ones only bring new values. */
  initForm(record: T): void {
    this.initValue = isRecord(record) ? copyRecord(record) : null;
    if (!isRecord(record)) return;
    if (this.formInited) return this.form.patchValue(record);
    this.formInited = true;
    addControls(this.form, record);
  }

  get valid(): boolean {
    return this.formInited && !this.form.invalid;
  }
  get invalid(): boolean {
    return !this.valid;
  }

  /** Every field that isn't disabled. Templates that read it are drawn again when it changes. */
  get value(): Partial<T> {
    return this.form.current() as Partial<T>;
  }
  set value(value: Values<T>) {
    this.patchValue(value);
  }

  setValue(value: unknown, field?: FieldOf<T>): void {
    this.control(field)?.setValue(value);
  }

  patchValue(value: Values<T>): void;
  patchValue<K extends FieldOf<T>>(value: T[K] | null, field: K): void;
  patchValue(value: unknown, field?: string): void {
    this.control(field)?.patchValue(value);
  }

  /** Back to the given value, or to the record that the form was opened with. */
  reset(value: Values<T> | null = this.initValue as T | null): void {
    this.form.reset(undefined, { emitEvent: false });
    if (value) this.form.patchValue(value);
    this.form.onReset.next();
  }

  /** Calls back once a field has rested for `delay` ms, with values that differ from the last one told. */
  valueChanges<K extends FieldOf<T>>(fields: K | K[], callback: (value: T[K]) => unknown, delay = 500): void {
    for (const field of [fields].flat() as K[]) {
      const control = this.control(field);
      if (control) this.watches.push(new FieldWatch(control, callback as (value: unknown) => unknown, delay));
    }
  }

  /**
   * Every save awaits this first. It tells the callbacks of `valueChanges` what still waits for its pause, here and in
   * the forms inside this one, until nothing more follows: what was typed in the last moment counts.
   */
  async settle(): Promise<void> {
    for (let round = 0; round < MAX_ROUNDS; round++) {
      const busy = this.busyWatches();
      if (!busy.length) return;
      for (const watch of busy) await watch.settle();
    }
  }

  /** Changes drawn elements. Calls keep their order; those before the first drawing wait for it. */
  setAttr(ids: string | string[], name: string, value: unknown, callback?: Callback): Promise<void> {
    return new Promise((resolve) => {
      this.waiting.push(() => {
        for (const id of [ids].flat()) this.change(id, name, value, callback);
        resolve();
      });
      if (this.isDrawn) queueMicrotask(() => this.$draw());
    });
  }
  setReadonly(ids: string | string[], flag = true): void {
    void this.setAttr(ids, 'readonly', flag);
  }
  setInvisible(ids: string | string[], flag = true): void {
    void this.setAttr(ids, 'show', !flag);
  }
  /** A disabled field is no part of the value. */
  setDisabled(ids: string | string[], flag = true): void {
    void this.setAttr(ids, 'disabled', flag, (element) => {
      const control = !isSection(element) && element.field && this.form.get(element.field);
      if (control) control[flag ? 'disable' : 'enable']({ emitEvent: false });
    });
  }

  /** Warns of the first required item without a value. Invisible items count, hidden ones of the layout don't. */
  isInvalid(value: object = this.form.value): boolean {
    const isEmpty = ({ field, type }: KivFormElement): boolean => {
      const entry = (value as Record<string, unknown>)[field!];
      return !entry || (type === 'select' && Number(entry) === 0);
    };
    const missing = this.items()
      .flatMap((element) => element.content ?? [element])
      .find((item) => item.required && item.field && isEmpty(item));
    if (missing) void this.message.warn(this.appLocalizationService.l(missing.title) + '是必填项！');
    return !!missing;
  }
  isValid(value?: object): boolean {
    return !this.isInvalid(value);
  }

  /** The table calls it before it draws: the changes that waited are part of the first picture. */
  $draw(): void {
    this.isDrawn = true;
    for (const change of this.waiting.splice(0)) change();
  }

  private control(field?: string): AbstractControl | null {
    return field === undefined ? this.form : this.form.get(field);
  }

  private busyWatches(): FieldWatch[] {
    return [...[...this.inner].flatMap((form) => form.busyWatches()), ...this.watches.filter((watch) => watch.isBusy)];
  }

  private change(id: string, name: string, value: unknown, callback?: Callback): void {
    const changed: DrawnElement[] = [];
    this.elements.update((elements) => changeAttribute(elements, id, name, value, (element) => changed.push(element)));
    if (callback) changed.forEach(callback);
  }
}
