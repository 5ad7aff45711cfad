import { formatPercent } from '@angular/common';
import { Component, computed, inject, input, LOCALE_ID, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { EditBillDto } from '@api/waybills/bill-edit-records';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { pageControls } from '@kiv/controls/page';
import { KivDetailSectionComponent } from '@kiv/detail/detail-section.component';
import type { Level } from '@kiv/ladder/ladder';
import { KivLadderRowsComponent } from '@kiv/ladder/ladder-rows.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { KivEnum } from '@kiv/enum/enum';
import { calculate } from './bill-calculation';
import { billSections, type BillDetail } from './bill-detail-sections';
import { billLadder } from './bill-ladder';
import type { SavedBill } from './shared/bill-form.page-base';

/** One bill to read, with its check and approvals. */
@Component({
  selector: 'app-bill-detail',
  imports: [pageControls, KivDetailSectionComponent, KivLadderRowsComponent, KivModalHeaderComponent],
  template: `
    <kiv-modal-header [heading]="'承运 ' + (detail()?.bill?.billNumber ?? '')">
      @if (mayEdit()) {
        <ion-button slot="end" (click)="edit()">编辑</ion-button>
      }
    </kiv-modal-header>
    <ion-content>
      @if (detail(); as detail) {
        <kiv-detail-section heading="检查&审批">
          <kiv-ladder-rows [record]="detail.bill" [ladder]="ladder" (take)="take($event)" />
        </kiv-detail-section>
      }
      @for (section of sections(); track $index) {
        <kiv-detail-section [heading]="section.heading" [rows]="section.rows" />
      }
    </ion-content>
  `,
})
export class BillDetailPage extends KivModalPageBase<BillListDto> implements OnInit {
  readonly billId = input<Id>();
  private readonly billService = inject(BillServiceProxy);
  private readonly offerService = inject(OfferServiceProxy);
  private readonly kivEnum = inject(KivEnum);
  private readonly locale = inject(LOCALE_ID);

  readonly ladder = billLadder<EditBillDto>();
  readonly detail = signal<BillDetail | undefined>(undefined);
  readonly sections = computed(() => {
    const detail = this.detail();
    return detail ? billSections(detail, this.texts) : [];
  });

  /** Bills with cargo lines have a form of their own. */
  readonly mayEdit = computed(() => {
    const bill = this.detail()?.bill;
    return !!bill && !bill.lineNumber && this.isGranted('Pages.Tenant.Bills.Edit');
  });

  private readonly texts = {
    l: (key: string) => this.l(key),
    enumName: (type: object, value: unknown) => this.kivEnum.getDisplayName(type, value),
    percent: (value?: number) => (typeof value === 'number' ? formatPercent(value, this.locale, '1.0-2') : ''),
    weightUnit: this.setting.getBoolean('TenantSettingNames.WeightUnitIsTon') ? '吨' : '千克',
    monetaryUnit: this.s('TenantSettingNames.MonetaryUnit') ?? '',
  };

  async ngOnInit(): Promise<void> {
    this.detail.set(await this.opening(() => this.load()));
  }

  @preventRepeatedTaps()
  async edit(): Promise<void> {
    const { CreateOrEditBillPage } = await import('./form/create-or-edit-bill.page');
    await this.modal.open(CreateOrEditBillPage, { billId: this.billId() }, (result?: SavedBill) => {
      if (!result?.billSavedResult) return;
      this.onClose(result.billSavedResult);
      void this.load().then((detail) => this.detail.set(detail));
    });
  }

  @preventRepeatedTaps()
  async take(level: Level): Promise<void> {
    const { bill } = this.detail()!;
    const change = await this.ladder.take(bill, level);
    if (!change) return;
    this.onClose(change.answer);
    this.detail.update(
      (detail) => detail && { ...detail, bill: new EditBillDto({ ...detail.bill, ...change.fields }) },
    );
  }

  private async load(): Promise<BillDetail> {
    const id = this.billId();
    if (!id) throw new Error('No bill to show.');
    const bill = await firstValueFrom(this.billService.getBillForEdit(id));
    if (!bill) throw new Error('The server sent no bill.');
    if (!bill.offerId) return { bill };
    const offer = (await firstValueFrom(this.offerService.getOfferForEdit(bill.offerId))) as EditOfferDto | null;
    if (!offer) return { bill };
    return {
      bill,
      offer,
      fee: calculate('fee', offer, bill, this.texts.l),
      cost: calculate('cost', offer, bill, this.texts.l),
    };
  }
}
