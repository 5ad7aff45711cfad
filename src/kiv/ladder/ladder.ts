import { inject, signal } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { AppLocalizationService } from '@core/localization';
import { TenantSettings } from '@core/tenant-settings';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivRecordNews } from '@kiv/record/record-news';
import type { Dayjs } from '@platform/date';
import { PermissionCheckerService } from '@platform/framework/services';

/** The check (level 0) and the three approvals. */
export type Level = 0 | 1 | 2 | 3;

export interface Checkable {
  id?: Id;
  isChecked?: boolean;
  checker?: string;
  checkerUserId?: Id;
  checkTime?: Dayjs;
  isApproved1?: boolean;
  approver1?: string;
  approverUserId1?: Id;
  approveTime1?: Dayjs;
  isApproved2?: boolean;
  approver2?: string;
  approverUserId2?: Id;
  approveTime2?: Dayjs;
  isApproved3?: boolean;
  approver3?: string;
  approverUserId3?: Id;
  approveTime3?: Dayjs;
}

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

/** One step as the screens show it: absent flags count as pending on cards, and hide the row on details. */
interface LadderStep {
  level: Level;
  flag: boolean | undefined;
  person?: string;
  time?: Dayjs;
  granted: boolean;
  /** The state of the record allows the action, whoever asks. */
  possible: boolean;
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
const stepsOf = (record: Checkable): object =>
  Object.fromEntries(levels.flatMap(fieldsOf).map((field) => [field, record[field]]));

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

  steps(read: T): LadderStep[] {
    const record = this.current(read);
    const underway = this.underway().filter(({ id }) => id === record.id);
    return levels.map((level) => {
      const [flag, person, time] = fieldsOf(level);
      const right =
        level === 0 ? (record[flag] ? 'Uncheck' : 'Check') : (record[flag] ? 'Disapprove' : 'Approve') + level;
      return {
        level,
        flag: record[flag],
        person: record[person],
        time: record[time],
        granted: this.permission.isGranted(`${this.rights}.${right}`),
        // Nothing is withdrawn beneath a step that is on its way.
        possible:
          this.isPossible(record, level) &&
          !underway.some((step) => step.level === level || record[fieldsOf(level)[0]]),
      };
    });
  }

  /** Takes the step, or takes it back when it is done, after those that the record still waits for. */
  async take(read: T, level: Level): Promise<void> {
    const record = this.current(read);
    const done = !record[fieldsOf(level)[0]];
    const action = level === 0 ? (done ? 'Check' : 'Uncheck') : done ? 'Approve' : 'Disapprove';
    if (!(await this.isMeant(record, action))) return;
    const step = { id: record.id, level };
    const about = { kind: this.rights, id: record.id };
    this.underway.update((all) => [...all, step]);
    try {
      await this.news.change(about, async () => {
        const listed = await firstValueFrom(this.send(record.id!, level, done));
        if (listed) this.taken.set({ record: read, steps: stepsOf(listed) });
        return listed;
      });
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

  private send(id: Id, level: Level, done: boolean): Observable<object | null> {
    const { service } = this.kind;
    if (level > 0) return service.approve(id, level, done);
    return done ? service.check(id) : service.uncheck(id);
  }
}
