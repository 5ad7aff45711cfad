import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom, Subject, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import type { Dayjs } from '@platform/date';
import { PermissionCheckerService, SettingService } from '@platform/framework/services';

/** The check (level 0) and the three approvals. */
export type Level = 0 | 1 | 2 | 3;

export interface Checkable {
  id?: Id;
  row?: unknown;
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
export interface LadderKind<T extends Checkable, A extends Checkable> {
  /** Head of the keys of the questions, such as "Bill". */
  entity: string;
  number: (record: T) => string | undefined;
  /** Prefix of the permissions, such as "Pages.Tenant.Bills". */
  permissions: string;
  /** Boolean tenant setting: the first approval needs the check. */
  mustBeChecked: string;
  mayCheck?: (record: T) => boolean;
  service: {
    check(id: Id): Observable<A | null>;
    uncheck(id: Id): Observable<A | null>;
    approve(id: Id, level: number, approve: boolean): Observable<A | null>;
  };
}

/** One step as the screens show it: absent flags count as pending on cards, and hide the row on details. */
export interface LadderStep {
  level: Level;
  flag: boolean | undefined;
  person?: string;
  time?: Dayjs;
  granted: boolean;
  /** The state of the record allows the action, whoever asks. */
  possible: boolean;
}

/** Nothing is known when the server answers without a word: the record has to be read again. */
export interface LadderChange<A> {
  /** The fields to set on the record that is shown; the next save is refused with an old `row`. */
  fields?: Partial<Checkable>;
  /** The record as the server has it now. */
  answer: A | null;
}

/** The steps that are taken on any screen and answered with the record. */
const steps = new Subject<{ by: unknown; entity: string; id?: Id; change: LadderChange<never> }>();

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

/** The steps by which a record is checked and approved, and withdrawn again. Created by the screen that shows them. */
export class KivLadder<T extends Checkable, A extends Checkable = T> {
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly localization = inject(AppLocalizationService);
  private readonly permission = inject(PermissionCheckerService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly mustBeChecked: boolean;
  /** The last step that was taken on each record. */
  private readonly taken = new Map<string, Promise<unknown>>();

  constructor(private readonly kind: LadderKind<T, A>) {
    this.mustBeChecked = inject(SettingService).getBoolean(kind.mustBeChecked);
  }

  steps(record: T): LadderStep[] {
    return ([0, 1, 2, 3] as const).map((level) => {
      const [flag, person, time] = fieldsOf(level);
      const right =
        level === 0 ? (record[flag] ? 'Uncheck' : 'Check') : (record[flag] ? 'Disapprove' : 'Approve') + level;
      return {
        level,
        flag: record[flag],
        person: record[person],
        time: record[time],
        granted: this.permission.isGranted(`${this.kind.permissions}.${right}`),
        possible: this.isPossible(record, level),
      };
    });
  }

  /** Ends once the screen has followed every step on a record: what is read or saved before that is outdated. */
  async settled(id: Id | undefined): Promise<void> {
    await this.taken.get(String(id));
  }

  /**
   * Follows the steps that other screens take on the same kind of record: a notification opens a record over its own list
   * or form, whose next save would be refused as outdated.
   */
  followOthers(follow: (id: Id | undefined, change: LadderChange<A>) => unknown): void {
    steps.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(({ by, entity, id, change }) => {
      if (by !== this && entity === this.kind.entity) follow(id, change);
    });
  }

  /** Takes the step, or takes it back when it is done. Nobody has to follow when the user declines. */
  take(record: T, level: Level, follow: (change: LadderChange<A>) => unknown): Promise<unknown> {
    const step = this.step(record, level).then((change) => {
      if (change?.fields)
        steps.next({ by: this, entity: this.kind.entity, id: record.id, change: change as LadderChange<never> });
      return change && follow(change);
    });
    this.taken.set(String(record.id), Promise.allSettled([this.settled(record.id), step]));
    return step;
  }

  private async step(record: T, level: Level): Promise<LadderChange<A> | undefined> {
    const [flag, ...about] = fieldsOf(level);
    const done = !record[flag];
    const action = level === 0 ? (done ? 'Check' : 'Uncheck') : done ? 'Approve' : 'Disapprove';
    const question = this.localization.l(`${this.kind.entity}${action}WarningMessage`, this.kind.number(record) ?? '');
    if (!(await this.alert.confirm(question))) return undefined;

    const answer = await firstValueFrom(this.send(record.id!, level, done));
    if (!answer) return { answer };
    void this.toast.success(this.localization.l(success[action]));
    const fields = {
      row: answer.row,
      [flag]: done,
      ...Object.fromEntries(about.map((field) => [field, done ? answer[field] : undefined])),
    };
    return { fields, answer };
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

  private send(id: Id, level: Level, done: boolean): Observable<A | null> {
    const { service } = this.kind;
    if (level > 0) return service.approve(id, level, done);
    return done ? service.check(id) : service.uncheck(id);
  }
}
