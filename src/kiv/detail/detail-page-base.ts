import { computed, Directive, inject, input, signal, type OnInit } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom, type Observable } from 'rxjs';
import type { Id } from '@api/core/record';
import type { Checkable, KivLadder } from '@kiv/ladder/ladder';
import type { Load, RecordScreen } from '@kiv/list/list-page-base';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivReading } from '@kiv/record/reading';
import { isSameRecord, KivRecordNews, type RecordRef } from '@kiv/record/record-news';
import type { DetailSection } from './detail-section.component';

/** A screen on which one record is read. It shows itself in a `kiv-detail-frame`. */
@Directive()
export abstract class KivDetailPageBase<T extends object> extends KivModalPageBase implements OnInit {
  readonly recordId = input<Id>();
  readonly record = signal<T | undefined>(undefined);
  /** The check and the approvals, shown first. */
  readonly ladder?: KivLadder<T & Checkable>;
  /** The kind of record, as its rights begin: "Pages.Tenant.Bills". */
  protected abstract readonly rights: string;
  /** The form in which the record can be changed, and whether this one can be. */
  protected readonly form?: Load<RecordScreen>;
  mayEdit(_record: T): boolean {
    return !!this.form;
  }

  protected abstract read(id: Id): Observable<T | null>;
  protected abstract describe(record: T): DetailSection[];

  private readonly news = inject(KivRecordNews);
  private readonly reading = new KivReading(() => this.load());
  readonly sections = computed(() => {
    const record = this.record();
    return record ? this.describe(record) : [];
  });

  constructor() {
    super();
    this.news.all.pipe(takeUntilDestroyed()).subscribe((one) => {
      if (this.isClosed || !isSameRecord(one, this.ref)) return;
      this.reading.again().catch(() => undefined); // has been told, and the earlier state stays
    });
  }

  async ngOnInit(): Promise<void> {
    await this.opening(() => this.reading.catchUp());
    // Somebody may have deleted it, and the lists still show it.
    if (!this.record()) this.news.tellFailed(this.ref);
  }

  private get ref(): RecordRef {
    return { kind: this.rights, id: this.recordId() };
  }

  @preventRepeatedTaps()
  async edit(): Promise<void> {
    await this.modal.open(this.form!(), { recordId: this.recordId() });
  }

  private async load(): Promise<void> {
    const record = await firstValueFrom(this.read(this.recordId()!));
    if (!record) throw new Error('The server sent no record.');
    this.record.set(record);
  }
}
