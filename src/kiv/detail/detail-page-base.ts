import { computed, Directive, input, signal, type OnInit } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import type { Checkable, KivLadder, LadderChange } from '@kiv/ladder/ladder';
import type { Load } from '@kiv/list/list-page-base';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { DetailSection } from './detail-section.component';

/**
 * A screen on which one record is read. It shows itself in a `kiv-detail-frame`. `Listed` is the record as its list shows
 * it: the server's answer to a step of the ladder.
 */
@Directive()
export abstract class KivDetailPageBase<T extends object, Listed = unknown>
  extends KivModalPageBase<KivSaved<Listed>>
  implements OnInit
{
  readonly recordId = input.required<Id>();
  readonly record = signal<T | undefined>(undefined);
  /** The check and the approvals, shown first. */
  readonly ladder?: KivLadder<T & Checkable, Listed & Checkable>;
  /** The form in which the record can be changed, and whether this one can be. */
  protected readonly form?: Load;
  protected mayEdit(_record: T): boolean {
    return !!this.form;
  }

  protected abstract read(id: Id): Observable<T | null>;
  protected abstract describe(record: T): DetailSection[];

  readonly sections = computed(() => {
    const record = this.record();
    return record ? this.describe(record) : [];
  });
  readonly canEdit = computed(() => {
    const record = this.record();
    return !!record && this.mayEdit(record);
  });

  async ngOnInit(): Promise<void> {
    this.ladder?.followOthers((id, change) => {
      if (id === (this.record() as Checkable | undefined)?.id) void this.stepTaken(change);
    });
    await this.opening(() => this.load());
  }

  @preventRepeatedTaps()
  async edit(): Promise<void> {
    await this.modal.open(this.form!(), { recordId: this.recordId() }, (result?: KivSaved<Listed>) => {
      if (!result) return;
      this.onClose(result);
      void this.load();
    });
  }

  async stepTaken({ fields, answer }: LadderChange<Listed & Checkable>): Promise<void> {
    if (fields) this.record.update((record) => record && { ...record, ...fields });
    else await this.load();
    this.onClose(answer ? { refresh: true, saved: answer } : { refresh: true });
  }

  private async load(): Promise<void> {
    const record = await firstValueFrom(this.read(this.recordId()));
    if (!record) throw new Error('The server sent no record.');
    this.record.set(record);
  }
}
