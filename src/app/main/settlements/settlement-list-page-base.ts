import { Directive, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id, RecordMethods } from '@api/core/record';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import { HeldRefusal } from '@core/held-refusal';
import { KivWarnings } from '@kiv/ladder/warnings';
import { KivListPageBase } from '@kiv/list/list-page-base';
import type { RecordNews } from '@kiv/record/record-news';
import { settlementLadder } from './settlement-ladder';
import { SettlementMoney } from './settlement-money';
import { sides, type Side } from './settlement-sides';

/** A settlement, with the record for which it was made. */
export interface SettlementRow {
  settlement?: SettlementListDto;
}

/** What the cards of every list of settlements can do. A list says what they are for. */
@Directive()
export abstract class SettlementListPageBase<
  T extends SettlementRow = SettlementRow,
  Q extends RecordMethods = RecordMethods,
> extends KivListPageBase<T, Q> {
  protected readonly settlementServiceProxy = inject(SettlementServiceProxy);
  override readonly rights = 'Pages.Tenant.Settlements';
  protected override readonly part = 'settlement';
  readonly ladder = settlementLadder<SettlementListDto>();
  private readonly money = new SettlementMoney((id) => this.readRow(id));
  readonly warnings = new KivWarnings<SettlementListDto>({
    rights: this.rights,
    right: (_settlement, action) => `${this.rights}.${action}Warning`,
    subject: ({ settlementTypeName }) => settlementTypeName,
    service: this.settlementServiceProxy,
  });

  constructor() {
    super();
    this.kivListManger.key = ({ settlement }) => settlement?.id;
  }

  /** The name or number of what is settled. */
  protected abstract objectName(row: T): string | undefined;
  /** What an income or outgo is told of it. */
  protected relatedObject(row: T): string | undefined {
    return this.objectName(row);
  }
  /** The two texts below the head of a side. */
  abstract about(row: T, side: Side): (string | undefined)[];
  /** The sides that a card shows. */
  sidesOf(settlement: SettlementListDto): readonly Side[] {
    return sides.filter(({ amount }) => settlement[amount]);
  }

  protected named(key: string, value?: string): string {
    return `${this.l(key)} : ${value ?? ''}`;
  }

  async settle(row: T, side: Side): Promise<void> {
    const inputs = { type: this.l('Settle'), relatedObject: this.relatedObject(row) };
    await this.money.settle(side, row.settlement!.id!, inputs);
  }

  async showRecorded(row: T, side: Side): Promise<void> {
    const { id, [side.payment]: payment } = row.settlement!;
    await this.money.showRecorded(side, id!, payment);
  }

  override async openRecord(row: T): Promise<void> {
    const inputs = { recordId: row.settlement!.id, objectName: this.objectName(row) };
    const form = () => import('./edit-settlement.page').then((m) => m.EditSettlementPage);
    await this.money.visit(() => this.openScreen(form, inputs));
  }

  /** Money that was recorded for a settlement changes nothing but its row. */
  protected override hear(news: RecordNews): void {
    if (news.listed || news.id === undefined) super.hear(news);
    else if (this.rowOf(news.id)) this.readRow(news.id).catch(() => undefined); // has been told
  }

  private async readRow(id: Id): Promise<SettlementListDto> {
    const before = this.rowOf(id);
    let settlement: SettlementListDto | null;
    try {
      settlement = await firstValueFrom(this.settlementServiceProxy.getSettlementForList(id));
      if (!settlement?.id) throw new Error('The server sent no settlement.');
    } catch (error) {
      new HeldRefusal().during(() => super.hear({ kind: this.rights, id })); // the list knows whether it is gone
      throw error;
    }
    // What was saved or checked meanwhile may be newer than this answer.
    if (this.rowOf(id) !== before) return this.readRow(id);
    super.hear({ kind: this.rights, id, listed: settlement });
    return settlement;
  }
}
