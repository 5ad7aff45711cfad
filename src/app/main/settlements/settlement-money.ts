import { inject, type Type } from '@angular/core';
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
 * Money may have been recorded for these, on whichever screen: an answer of the server can get lost, and what another
 * screen shows is older.
 */
const recorded = new Set<Id>();

/**
 * Records money for settlements, and lists what was recorded. Created by the screen that shows them, which says how it
 * reads one again.
 */
export class SettlementMoney {
  private readonly modal = inject(KivModalService);
  private readonly loading = inject(KivLoadingService);
  private readonly toast = inject(KivToastService);
  private readonly localization = inject(AppLocalizationService);
  /** Money may have been recorded since this screen last read its settlement. */
  isBehind = false;

  constructor(private readonly readAgain: (id: Id) => Promise<Payable | null>) {}

  /** Opens a new income or outgo over all that is still open. */
  async settle(side: Side, settlement: Payable, inputs: Record<string, unknown>): Promise<void> {
    const objectId = settlement.id!;
    await this.visit(async () => {
      const current = recorded.has(objectId) ? await this.refresh(objectId) : settlement;
      const amount = current?.[side.open] ?? 0;
      if (amount <= 0) return;
      const { settlementType } = settlement;
      const about = { objectType: ObjectTypeEnum.Settlement, objectId, amount, settlementType, ...inputs };
      await this.open(objectId, side.form(), about);
    });
  }

  /** Opens what was recorded so far. Further results come while that list stays open. */
  async showRecorded(side: Side, { id }: Payable, conditions: Record<string, unknown> = {}): Promise<void> {
    const inputs = {
      [side.inputs.conditions]: { ...conditions, objectType: ObjectTypeEnum.Settlement, objectId: id },
      title: this.localization.l(side.titles.list),
    };
    await this.visit(() => this.open(id!, side.list(), inputs));
  }

  /** Quick taps on several parts of a card open one screen. */
  @preventRepeatedTaps()
  async visit(open: () => Promise<void>): Promise<void> {
    await open();
  }

  /** Reads a settlement for which money was recorded. Nothing can be tapped until its amounts are those of the server. */
  async refresh(id: Id): Promise<Payable | null> {
    this.isBehind = true;
    const settlement = await this.loading.during('正在加载', () => this.readAgain(id));
    this.isBehind = !settlement;
    return settlement;
  }

  private async open(id: Id, screen: Promise<Type<unknown>>, inputs: Record<string, unknown>): Promise<void> {
    await this.modal.open(screen, inputs, (result) => this.take(id, result));
    recorded.add(id);
    this.isBehind = true;
  }

  private async take(id: Id, result?: KivSaved<unknown>): Promise<void> {
    if (result && (await this.refresh(id)) && !result.isUnsure)
      void this.toast.success(this.localization.l('SettledSuccessfully'));
  }
}
