import { Directive, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id, RecordMethods } from '@api/core/record';
import { SettlementListDto } from '@api/finance/settlement-records';
import { SettlementServiceProxy } from '@api/finance/settlement-service';
import type { Checkable, LadderChange } from '@kiv/ladder/ladder';
import { KivWarnings } from '@kiv/ladder/warnings';
import { KivListPageBase } from '@kiv/list/list-page-base';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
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
  override readonly ladder = settlementLadder<SettlementListDto>();
  private readonly money = new SettlementMoney((id) => this.readAgain(id));
  private readonly warnings = new KivWarnings<SettlementListDto>({
    type: 'settlementWarningType',
    right: (_settlement, action) => `Pages.Tenant.Settlements.${action}Warning`,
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
  abstract about(row: T, side: Side): [start: string, end?: string];
  /** The sides that a card shows. */
  sidesOf(settlement: SettlementListDto): readonly Side[] {
    return sides.filter(({ amount }) => settlement[amount]);
  }

  protected named(key: string, value?: string): string {
    return `${this.l(key)} : ${value ?? ''}`;
  }

  async settle(row: T, side: Side): Promise<void> {
    const inputs = { [side.inputs.type]: this.l('Settle'), relatedObject: this.relatedObject(row) };
    await this.money.settle(side, row.settlement!, inputs);
  }

  async showRecorded(row: T, side: Side): Promise<void> {
    await this.money.showRecorded(side, row.settlement!, { id: row.settlement![side.inputs.id] });
  }

  override async openRecord(row: T): Promise<void> {
    const recordId = row.settlement!.id!;
    const inputs = { recordId, objectName: this.objectName(row) };
    await this.money.visit(async () => {
      const load = () => import('./edit-settlement.page').then((m) => m.EditSettlementPage);
      const screen = this.ladder.settled(recordId).then(load);
      await this.modal.open(screen, inputs, (result?: KivSaved<SettlementListDto>) => {
        if (result?.saved) this.put(result.saved);
        else if (result) void this.money.refresh(recordId);
      });
    });
  }

  @preventRepeatedTaps()
  async confirmWarning(row: T): Promise<void> {
    const fields = await this.warnings.confirmOrDisconfirm(row.settlement!);
    if (fields) this.change(row, fields);
  }

  override stepTaken(row: T, { fields }: LadderChange<Checkable>): void {
    if (fields) this.change(row, fields as Partial<SettlementListDto>);
    else void this.money.refresh(row.settlement!.id!);
  }

  private async readAgain(id: Id): Promise<SettlementListDto | null> {
    const before = this.shown(id);
    const settlement = await firstValueFrom(this.settlementServiceProxy.getSettlementForList(id));
    // What was saved or checked meanwhile may be newer than this answer.
    if (this.shown(id) !== before) return this.readAgain(id);
    if (settlement) this.put(settlement);
    return settlement;
  }

  /** The amounts may have been read again since the row was tapped. */
  private change(row: T, fields: Partial<SettlementListDto>): void {
    const current = this.shown(row.settlement!.id!);
    if (current) this.put(new SettlementListDto({ ...current, ...fields }));
  }

  private shown(id: Id): SettlementListDto | undefined {
    return this.kivListManger.items().find(({ settlement }) => settlement?.id === id)?.settlement;
  }

  /** In place of the settlement with the same id, wherever it stands by now. */
  private put(settlement: SettlementListDto): void {
    const fields = { settlement } as Partial<T>;
    this.kivListManger.change(fields as T, fields);
  }
}
