import { inject, signal } from '@angular/core';
import { tap, type Observable } from 'rxjs';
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
    const record = this.current(read);
    const action = actionOf(level, record[fieldsOf(level)[0]]);
    if (!(await this.isMeant(record, action))) return;
    const step = { id: record.id, level };
    this.underway.update((all) => [...all, step]);
    try {
      const listed = this.send(record.id!, level, action).pipe(
        tap((answer) => answer && this.taken.set({ record: read, steps: stepsOf(answer) })),
      );
      await this.news.change({ kind: this.rights, id: record.id }, listed);
      void this.toast.success(this.localization.l(success[action]));
    } finally {
      this.underway.update((all) => all.filter((one) => one !== step));
    }
  }

  /** One question at a time: a second tap must not ask again. */
  @preventRepeatedTaps()
  private async isMeant(record: T, action: keyof typeof success): Promise<boolean> {
    const question = `${this.kind.entity}${action}WarningMessage`;
    return this.alert.confirm(this.localization.l(question, this.kind.number(record) ?? ''));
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
