import { inject, signal } from '@angular/core';
import type { Observable } from 'rxjs';
import type { approvalFields } from '@api/common/field-groups';
import type { Id, Values } from '@api/core/record';
import { AppLocalizationService } from '@core/localization';
import { TenantSettings } from '@core/tenant-settings';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRecordNews } from '@kiv/record/record-news';
import { PermissionCheckerService } from '@platform/framework/services';

/** The check (level 0) and the three approvals. */
export type Level = 0 | 1 | 2 | 3;
export type Checkable = Values<typeof approvalFields> & { id?: Id };

/** What differs from one kind of record to another. */
interface LadderKind<T extends Checkable> {
  /** Such as "Bill": the questions, the rights and the setting that wants the check before an approval are named so. */
  entity: string;
  number: (record: T) => string | undefined;
  /** The amounts by which the user decides. Lists, details and forms have the same ones. */
  amounts: (record: T) => readonly (number | null | undefined)[];
  /** Reads again what a form shows: somebody else may have changed what the question is about. */
  readAgain?: () => Promise<Partial<T>>;
  mayCheck?: (record: T) => boolean;
  /** The answers are the whole record as its lists show it. */
  service: {
    check(id: Id): Observable<object | null>;
    uncheck(id: Id): Observable<object | null>;
    approve(id: Id, level: number, approve: boolean): Observable<object | null>;
  };
}

const success = {
  Check: 'SuccessfullyChecked',
  Uncheck: 'SuccessfullyUnchecked',
  Approve: 'SuccessfullyApproved',
  Disapprove: 'SuccessfullyDisapproved',
};

const fieldsOf = (level: Level) =>
  level === 0
    ? (['isChecked', 'checker', 'checkTime', 'checkerUserId'] as const)
    : ([`isApproved${level}`, `approver${level}`, `approveTime${level}`, `approverUserId${level}`] as const);

const levels = [0, 1, 2, 3] as const;
const names = ['检查', '一审', '二审', '三审'];

const stepsOf = (record: Checkable): object =>
  Object.fromEntries(levels.flatMap(fieldsOf).map((field) => [field, record[field]]));

/** What a tap does with a step. */
function actionOf(level: Level, isDone?: boolean): keyof typeof success {
  if (level === 0) return isDone ? 'Uncheck' : 'Check';
  return isDone ? 'Disapprove' : 'Approve';
}

/**
 * The steps by which a record is checked and approved, and withdrawn again. Created by the screen that shows them, which
 * hears of each one as every other screen does.
 */
export class KivLadder<T extends Checkable> {
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly localization = inject(AppLocalizationService);
  private readonly permission = inject(PermissionCheckerService);
  private readonly news = inject(KivRecordNews);
  private readonly rights: string;
  private readonly mustBeChecked: boolean;
  /** Steps that wait for their answer. */
  private readonly underway = signal<readonly { id?: Id; level: Level }[]>([]);
  /** What the last step has made of a record, until that is read again. */
  private readonly taken = signal<{ record: Checkable; steps: object } | undefined>(undefined);

  constructor(private readonly kind: LadderKind<T>) {
    this.rights = `Pages.Tenant.${kind.entity}s`;
    this.mustBeChecked = inject(TenantSettings).isOn(kind.entity + 'MustBeCheckedBeforeApproved');
  }

  /** The steps as the screens show them. */
  steps(read: T) {
    const record = this.current(read);
    const underway = this.underway().filter(({ id }) => id === record.id);
    return levels.map((level) => {
      const [flag, person, time] = fieldsOf(level);
      const right = actionOf(level, record[flag]) + (level || '');
      return {
        level,
        name: names[level],
        // Where it is absent, cards show the step as pending and details don't show it.
        flag: record[flag],
        person: record[person],
        // Only details write it out: that takes a slow phone too long for a whole list of cards.
        time: record[time],
        granted: this.permission.isGranted(`${this.rights}.${right}`),
        // The record's state allows it, whoever asks. Nothing is withdrawn beneath a step that is on its way.
        possible:
          this.isPossible(record, level) &&
          !underway.some((step) => step.level === level || record[fieldsOf(level)[0]]),
      };
    });
  }

  /** Takes the step, or takes it back when it is done, after those that the record still waits for. */
  async take(read: T, level: Level): Promise<void> {
    const meant = await this.ask(read, level);
    if (!meant) return;
    const { record, action } = meant;
    const step = { id: record.id, level };
    this.underway.update((all) => [...all, step]);
    try {
      const request = this.send(record.id!, level, action) as Observable<T | null>;
      const answer = await this.news.change({ kind: this.rights, id: record.id }, request);
      if (answer?.id) this.taken.set({ record, steps: stepsOf(answer) });
      this.tellDone(action, record, answer);
    } finally {
      this.underway.update((all) => all.filter((one) => one !== step));
    }
  }

  /** What the user wants, and of which record. One question at a time: a second tap must not ask again. */
  @preventRepeatedTaps()
  private async ask(read: T, level: Level): Promise<{ record: T; action: keyof typeof success } | undefined> {
    const action = this.actionOn(read, level);
    const { readAgain } = this.kind;
    const record = readAgain ? ((await this.alert.reading(readAgain))?.result as T | undefined) : read;
    if (!record) return undefined;
    if (this.actionOn(record, level) !== action || !this.isPossible(this.current(record), level)) {
      void this.alert.info('其他人刚更新了检查或审批，请核对后再操作。');
      return undefined;
    }
    const question = `${this.kind.entity}${action}WarningMessage`;
    const isMeant = await this.alert.confirm(this.localization.l(question, this.kind.number(record) ?? ''));
    return isMeant ? { record, action } : undefined;
  }

  /** Between the question and the answer somebody else may have stored an amount that nobody here has seen. */
  private tellDone(action: keyof typeof success, asked: T, answer: T | null): void {
    const done = this.localization.l(success[action]);
    const amountsOf = (record: T): number[] => this.kind.amounts(record).map((amount) => amount ?? 0);
    const [before, now] = [asked, answer?.id ? answer : asked].map(amountsOf);
    const changed = now.findIndex((amount, index) => amount !== before[index]);
    if (changed < 0) void this.toast.success(done);
    else void this.alert.warn(`${done}，但金额已从${before[changed]}改变为${now[changed]}，请核对。`);
  }

  private actionOn(read: T, level: Level): keyof typeof success {
    return actionOf(level, this.current(read)[fieldsOf(level)[0]]);
  }

  private current<R extends Checkable>(record: R): R {
    const taken = this.taken();
    return taken?.record === record ? { ...record, ...taken.steps } : record;
  }

  private isPossible(record: T, level: Level): boolean {
    switch (level) {
      case 0:
        if (record.isChecked) return !(this.mustBeChecked && record.isApproved1);
        return this.kind.mayCheck?.(record) ?? true;
      case 1:
        return record.isApproved1 ? !record.isApproved2 : !this.mustBeChecked || !!record.isChecked;
      case 2:
        return record.isApproved2 ? !record.isApproved3 : !!record.isApproved1;
      case 3:
        return !!record.isApproved3 || !!record.isApproved2;
    }
  }

  private send(id: Id, level: Level, action: keyof typeof success): Observable<object | null> {
    const { service } = this.kind;
    if (level > 0) return service.approve(id, level, action === 'Approve');
    return action === 'Check' ? service.check(id) : service.uncheck(id);
  }
}
