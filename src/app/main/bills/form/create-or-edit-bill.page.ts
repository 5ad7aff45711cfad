import { Component, computed, inject, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { CreateOrUpdateBillDto, EditBillDto } from '@api/waybills/bill-edit-records';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizePipe } from '@core/localization';
import { pageControls } from '@kiv/controls/page';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivDynamicFormTableComponent } from '@kiv/form/table.component';
import { KivTextRowComponent } from '@kiv/form/text-row.component';
import { DateFormatPipe, MomentFormatPipe } from '@kiv/format/date.pipes';
import type { Level } from '@kiv/ladder/ladder';
import { KivLadderRowsComponent } from '@kiv/ladder/ladder-rows.component';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { calculate } from '../bill-calculation';
import { billLadder } from '../bill-ladder';
import { BillFormPageBase } from '../shared/bill-form.page-base';
import { ReceiptRowComponent } from '../shared/receipt-row.component';
import { BillEdit } from './bill-edit.definition';
import { ReceiptStateRowComponent } from './receipt-state-row.component';

/** A plain bill, without cargo lines, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-bill',
  imports: [
    pageControls,
    AppLocalizePipe,
    KivDynamicFormTableComponent,
    KivLadderRowsComponent,
    KivModalHeaderComponent,
    KivNamedTemplateDirective,
    KivTextRowComponent,
    MomentFormatPipe,
    ReceiptRowComponent,
    ReceiptStateRowComponent,
  ],
  providers: [KivDynamicForm],
  template: `
    <kiv-modal-header [heading]="'Bill' | localize" />
    <ion-content>
      <kiv-dynamic-form-table [readonly]="readonly()" (onSubmit)="save()">
        <ng-template kivNamedTemplate name="checkSection">
          <kiv-ladder-rows [levels]="[0]" [record]="bill()" [ladder]="ladder" (take)="take($event)" />
        </ng-template>
        <ng-template kivNamedTemplate name="approvalSection">
          <kiv-ladder-rows [levels]="[1, 2, 3]" [record]="bill()" [ladder]="ladder" (take)="take($event)" />
        </ng-template>
        <ng-template
          kivNamedTemplate
          name="hasReceipts"
          let-form
          let-title="title"
          let-required="required"
          let-readonly="readonly"
        >
          <app-receipt-row [form]="form" [heading]="title" [required]="required" [readonly]="readonly" />
        </ng-template>
        <ng-template kivNamedTemplate name="receiptState" let-form let-title="title" let-readonly="readonly">
          <app-receipt-state-row [form]="form" [heading]="title" [readonly]="readonly" />
        </ng-template>
        <ng-template kivNamedTemplate name="creation" let-title="title">
          <kiv-text-row [heading]="title" [text]="act(bill().creator, bill().creationTime)" />
        </ng-template>
        <ng-template kivNamedTemplate name="lastModification" let-title="title">
          <kiv-text-row [heading]="title" [text]="act(bill().lastModifier, bill().lastModificationTime)" />
        </ng-template>
        <ng-template kivNamedTemplate name="offerOperationTime" let-title="title">
          <kiv-text-row [heading]="title" [text]="offer()?.operationTime | momentFormat" />
        </ng-template>
        <ng-template kivNamedTemplate name="offerNumber" let-title="title">
          <kiv-text-row [heading]="title" [text]="offer()?.offerNumber" />
        </ng-template>
        <ng-template kivNamedTemplate name="feeCalculation" let-title="title">
          <kiv-text-row [heading]="title" [text]="calculation('fee')" />
        </ng-template>
        <ng-template kivNamedTemplate name="costCalculation" let-title="title">
          <kiv-text-row [heading]="title" [text]="calculation('cost')" />
        </ng-template>
      </kiv-dynamic-form-table>
    </ion-content>
    @if (isOpen() && !readonly()) {
      <ion-footer>
        <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
      </ion-footer>
    }
  `,
})
export class CreateOrEditBillPage extends BillFormPageBase<EditBillDto> implements OnInit {
  private readonly billService = inject(BillServiceProxy);
  private readonly offerService = inject(OfferServiceProxy);
  private readonly dateFormat = inject(DateFormatPipe);

  readonly ladder = billLadder<EditBillDto>({ onlyCompleted: false });
  readonly offer = signal<EditOfferDto | undefined>(undefined);

  /** The bill as it stands in the form. */
  protected readonly bill = computed(() => this.kivDynamicForm.value as EditBillDto);

  async ngOnInit(): Promise<void> {
    const bill = await this.opening(() => this.load());
    if (bill?.offerId) await this.showOffer(bill.offerId);
  }

  @preventRepeatedTaps()
  async take(level: Level): Promise<void> {
    const change = await this.ladder.take(this.bill(), level);
    if (!change) return;
    this.onClose({ refresh: true, billSavedResult: change.answer });
    this.kivDynamicForm.patchValue(change.fields);
  }

  /** Fields without a row go back as they came. */
  protected async send(): Promise<BillListDto | undefined> {
    if (this.kivDynamicForm.isInvalid()) return undefined;
    return firstValueFrom(this.billService.createOrUpdateBill(new CreateOrUpdateBillDto(this.kivDynamicForm.value)));
  }

  private async load(): Promise<EditBillDto> {
    const billId = this.billId();
    const bill = billId ? await firstValueFrom(this.billService.getBillForEdit(billId)) : new EditBillDto();
    if (billId && !bill?.id) throw new Error('The server sent no bill.');

    const isClosed = this.setting.getBoolean('TenantSettingNames.ApprovedBillIsReadOnly') && !!bill.isApproved1;
    this.readonly.set(isClosed || (!!billId && !this.isGranted('Pages.Tenant.Bills.Edit')));
    await this.initForm(BillEdit, CustomizedFormSettingEnum.BillEdit, bill);

    this.kivDynamicForm.setInvisible('OfferSection');
    if (!billId) this.kivDynamicForm.setInvisible(['CheckSection', 'ApprovalSection', 'BascicSection-Creation']);
    if (!bill.lastModifier) this.kivDynamicForm.setInvisible('BascicSection-LastModification');
    if (this.setting.getBoolean('TenantSettingNames.BillNumberIsReadOnly'))
      this.kivDynamicForm.setReadonly('BascicSection-BillNumber');
    this.isOpen.set(true);
    return bill;
  }

  /** The bill can be worked on while its offer comes, and without it. */
  private async showOffer(offerId: Id): Promise<void> {
    this.offer.set(await firstValueFrom(this.offerService.getOfferForEdit(offerId)));
    this.kivDynamicForm.setInvisible('OfferSection', false);
  }

  /** How the offer's unit prices make the fees or the costs of what is entered now. */
  protected calculation(kind: 'fee' | 'cost'): string {
    const offer = this.offer();
    return offer ? calculate(kind, offer, this.bill(), (key) => this.l(key)).lines.join('\n') : '';
  }

  protected act(person: string | undefined, time: EditBillDto['creationTime']): string {
    return `${person ?? ''} / ${this.dateFormat.transform(time, 'YYYY-MM-DD HH:mm:ss')}`;
  }
}
