import { inject } from '@angular/core';
import type { Id } from '@api/core/record';
import { ObjectTypeEnum } from '@api/finance/enums';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { AppLocalizationService } from '@core/localization';
import { KivAlertService } from '@kiv/messages/alert';
import { KivToastService } from '@kiv/messages/toast';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import type { CreateOrEditIncomePage, CreateOrEditOutgoPage } from '../payments/payment-form.pages';
import type { IncomeListPage, OutgoListPage } from '../payments/payment-list.pages';
import type { Side } from './settlement-sides';

type PaymentForm = CreateOrEditIncomePage | CreateOrEditOutgoPage;
type PaymentList = IncomeListPage | OutgoListPage;

/** What is known of a settlement where its money is recorded. */
type Payable = Pick<SettlementListDto, 'settlementType' | Side['open']>;

/**
 * Records money for settlements, and lists what was recorded. Created by the screen that shows them, which says how it
 * reads one again.
 */
export class SettlementMoney {
  private readonly modal = inject(KivModalService);
  private readonly alert = inject(KivAlertService);
  private readonly toast = inject(KivToastService);
  private readonly localization = inject(AppLocalizationService);

  constructor(private readonly readAgain: (id: Id) => Promise<Payable | null>) {}

  /** Opens a new income or outgo over what is open by now: since the screen was read, others may have recorded some. */
  async settle(side: Side, objectId: Id, inputs: { type?: string; relatedObject?: string }): Promise<void> {
    await this.visit(async () => {
      const settlement = (await this.alert.reading(() => this.readAgain(objectId)))?.result;
      if (!settlement) return;
      const amount = settlement[side.open] ?? 0;
      if (amount <= 0) return this.toast.info(side.settled);
      const about = { objectType: ObjectTypeEnum.Settlement, objectId, settlementType: settlement.settlementType };
      await this.modal.open<PaymentForm>(side.form(), { ...about, amount, ...inputs });
    });
  }

  /** Opens what was recorded so far. */
  async showRecorded(side: Side, objectId: Id, id?: Id): Promise<void> {
    const payments = { id, objectType: ObjectTypeEnum.Settlement, objectId };
    const title = this.localization.l(side.titles.list);
    await this.visit(() => this.modal.open<PaymentList>(side.list(), { payments, title }));
  }

  /** Quick taps on several parts of a card open one screen. */
  @preventRepeatedTaps()
  async visit(open: () => Promise<void>): Promise<void> {
    await open();
  }
}
