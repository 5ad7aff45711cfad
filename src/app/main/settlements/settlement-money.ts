import { inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { ObjectTypeEnum } from '@api/finance/enums';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { AppLocalizationService } from '@core/localization';
import { KivLoadingService } from '@kiv/messages/loading';
import { KivToastService } from '@kiv/messages/toast';
import { KivModalService } from '@kiv/modal/modal.service';
import type { KivSaved } from '@kiv/page/saved';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { Side } from './settlement-sides';

/** What is known of a settlement where its money is recorded. */
export type Payable = Pick<SettlementListDto, 'id' | 'settlementType' | Side['open']>;

/**
 * Records money for settlements, and lists what was recorded. Created by the screen that shows them, which says how it
 * reads one again.
 */
export class SettlementMoney {
  private readonly modal = inject(KivModalService);
  private readonly loading = inject(KivLoadingService);
  private readonly toast = inject(KivToastService);
  private readonly localization = inject(AppLocalizationService);
  /** Money may have been recorded for these since they were read: an answer of the server can get lost. */
  private readonly doubtful = new Set<Id>();

  constructor(private readonly readAgain: (id: Id) => Promise<Payable | null>) {}

  /** Opens a new income or outgo over all that is still open. */
  async settle(side: Side, settlement: Payable, inputs: Record<string, unknown>): Promise<void> {
    const objectId = settlement.id!;
    await this.visit(objectId, async () => {
      const amount = (await this.current(settlement))?.[side.open] ?? 0;
      if (amount <= 0) return;
      const { settlementType } = settlement;
      const about = { objectType: ObjectTypeEnum.Settlement, objectId, amount, settlementType, ...inputs };
      await this.modal.open(side.form(), about, (result) => this.take(objectId, result));
    });
  }

  /** Opens what was recorded so far. Further results come while that list stays open. */
  async showRecorded(side: Side, { id }: Payable, conditions: Record<string, unknown> = {}): Promise<void> {
    const inputs = {
      [side.inputs.conditions]: { ...conditions, objectType: ObjectTypeEnum.Settlement, objectId: id },
      title: this.localization.l(side.titles.list),
    };
    await this.visit(id!, async () => this.modal.open(side.list(), inputs, (result) => this.take(id!, result)));
  }

  /** Opens a screen on which money may be recorded for a settlement. Quick taps on several parts of a card open one. */
  @preventRepeatedTaps()
  async visit(id: Id, open: () => Promise<void>): Promise<void> {
    await open();
    this.doubtful.add(id);
  }

  /** The settlement as the server holds it: read again if money may have been recorded since. */
  async current(settlement: Payable): Promise<Payable | null> {
    return this.doubtful.has(settlement.id!) ? this.refresh(settlement.id!) : settlement;
  }

  /** Reads a settlement for which money was recorded. Nothing can be tapped until its amounts are those of the server. */
  async refresh(id: Id): Promise<Payable | null> {
    this.doubtful.add(id);
    const settlement = await this.loading.during('正在加载', () => this.readAgain(id));
    if (settlement) this.doubtful.delete(id);
    return settlement;
  }

  private async take(id: Id, result?: KivSaved<unknown>): Promise<void> {
    if (result && (await this.refresh(id)) && !result.isUnsure)
      void this.toast.success(this.localization.l('SettledSuccessfully'));
  }
}
