import { Component, computed, inject, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AutoNumberServiceProxy } from '@api/app-services/auto-number-service';
import { AutoNumberTypeEnum, CustomizedColumnSettingEnum, CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { InvoiceTermTypeEnum } from '@api/waybills/enums';
import { CreateOrUpdateLCLBillDto } from '@api/waybills/lcl-bill-records';
import { AppLocalizePipe } from '@core/localization';
import { pageControls } from '@kiv/controls/page';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { KivAgGridService } from '@kiv/form/layout/column-layout';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivDynamicFormTableComponent } from '@kiv/form/table.component';
import { MomentFormatPipe } from '@kiv/format/date.pipes';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { now } from '@platform/date';
import { BillFormPageBase } from '../shared/bill-form.page-base';
import { ReceiptRowComponent } from '../shared/receipt-row.component';
import { CargoCharges } from './cargo-charges';
import { cargoRows, RelatedCargoes } from './cargo-columns';
import { CargoList } from './cargo-list';
import { getTitle, LclBillCargoesComponent } from './lcl-bill-cargoes.component';
import { LCLBillEdit, withFixedItems } from './lcl-bill.definition';
import { Payment } from './payment';
import { firstStations, initStations, isNoStation, noneStationId, stationKinds } from './stations';

/** A less-than-carload bill with its cargo lines, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-lcl-bill',
  imports: [
    pageControls,
    AppLocalizePipe,
    KivDynamicFormTableComponent,
    KivModalHeaderComponent,
    KivNamedTemplateDirective,
    LclBillCargoesComponent,
    ReceiptRowComponent,
  ],
  providers: [KivAgGridService, KivDynamicForm],
  template: `
    <kiv-modal-header [heading]="'LCLBill' | localize" />
    <ion-content>
      <kiv-dynamic-form-table [readonly]="readonly()" (onSubmit)="save()">
        <ng-template kivNamedTemplate name="cargoesTable" let-readonly="readonly">
          <lcl-bill-cargoes [cargoes]="cargoes" [formItems]="formItems()" [readonly]="readonly" />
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
      </kiv-dynamic-form-table>
    </ion-content>
    @if (isOpen()) {
      <ion-footer>
        <div class="sums kiv-grid">
          @for (sum of sums; track sum.field) {
            <span
              >{{ sum.title | localize }} <b>{{ cargoes.sums()[sum.field] }}</b></span
            >
          }
        </div>
        @if (!readonly()) {
          <ion-toolbar><ion-button expand="block" (click)="save()">保存</ion-button></ion-toolbar>
        }
      </ion-footer>
    }
  `,
  styles: `
    .sums {
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 0 12px;
      padding: 6px 12px 0;
      border-top: 1px solid var(--kiv-line);
      background: var(--kiv-surface);
      color: var(--kiv-muted);
      font-size: 13px;
    }
    .sums b {
      color: var(--ion-text-color);
    }
    ion-footer ion-toolbar {
      --border-width: 0;
    }
  `,
})
export class CreateOrEditLCLBillPage extends BillFormPageBase<CreateOrUpdateBillDto> implements OnInit {
  private readonly billService = inject(BillServiceProxy);
  private readonly autoNumberService = inject(AutoNumberServiceProxy);
  private readonly kivAgGrid = inject(KivAgGridService);
  private readonly momentFormat = inject(MomentFormatPipe);
  private readonly weightUnitIsTon = this.isOn('WeightUnitIsTon');
  private readonly cargoNumberType = this.int('CargoNumberType');
  private readonly monetaryPrecision = this.setting.getInt('TenantSettingNames.MonetaryPrecision');

  readonly cargoes = new CargoList(
    new CargoCharges({
      weightUnitIsTon: this.weightUnitIsTon,
      numberPrecision: this.setting.getInt('TenantSettingNames.NumberPrecision'),
      monetaryPrecision: this.monetaryPrecision,
      unitPricePrecision: this.setting.getInt('TenantSettingNames.UnitPricePrecision'),
    }),
    () =>
      new CreateOrUpdateCargoDto({
        cargoType: this.int('BillDefaultCargoType'),
        chargeUnit: this.int('BillDefaultChargeUnit'),
      }),
    (before) => this.onSumChange(before),
  );
  private readonly payment = new Payment(
    this.kivDynamicForm,
    () => this.cargoes.sums()['feeAmount'],
    this.monetaryPrecision,
  );

  protected readonly formItems = computed(() =>
    cargoRows(this.kivAgGrid.columns(), this.weightUnitIsTon ? 'Ton' : 'Kg'),
  );
  protected readonly sums = [
    { title: 'NumberOfPackage', field: 'numberOfPackage' },
    { title: 'GrossWeight', field: 'grossWeight' },
    { title: 'Volume', field: 'volume' },
    { title: 'BillFeeAmount', field: 'feeAmount' },
  ];

  async ngOnInit(): Promise<void> {
    await this.opening(() => this.load());
  }

  protected async send(): Promise<BillListDto | undefined> {
    this.cargoes.settle();
    const bill = new CreateOrUpdateBillDto(this.kivDynamicForm.value);
    if (this.kivDynamicForm.isInvalid(bill)) return undefined;

    for (const { field } of stationKinds) if (isNoStation(bill[field])) bill[field] = undefined;
    if (bill.startingStationId && String(bill.startingStationId) === String(bill.endStationId)) {
      void this.alert.warn(this.l('StartingStationAndEndStationCanNotBeSame'));
      return undefined;
    }
    const nameless = this.cargoes.lines().findIndex((line) => line.lacksName);
    if (nameless >= 0) {
      void this.alert.warn(this.l('CargoName') + '是必填项！', undefined, getTitle(nameless));
      return undefined;
    }
    const input = new CreateOrUpdateLCLBillDto({ bill, cargoList: this.cargoes.toRecords() });
    return firstValueFrom(this.billService.createOrUpdateLCLBill(input));
  }

  private async load(): Promise<void> {
    const billId = this.billId();
    this.readonly.set(!!billId && !this.isGranted('Pages.Tenant.Bills.Edit'));
    const [bill] = await Promise.all([
      billId ? this.storedBill(billId) : this.newBill(),
      this.kivAgGrid.setColumnDefs(RelatedCargoes, CustomizedColumnSettingEnum.RelatedCargoes),
    ]);
    await this.initForm(LCLBillEdit, CustomizedFormSettingEnum.LCLBillEdit, bill);
    this.kivDynamicForm.items.update((items) => withFixedItems(items, !!billId));
    initStations(this.kivDynamicForm, this.kivBranch, this.l('None'));
    this.payment.initPaymentMode(this.l('MultiPaymentMode'));
    this.kivDynamicForm.valueChanges('hasReceipts', (hasReceipts) => {
      if (!hasReceipts) this.kivDynamicForm.patchValue({ receiptAmount: undefined, receiptCopy: undefined });
    });
    this.isOpen.set(true);
  }

  /** Names that only the server writes come along for their rows; they are not sent back. */
  private async storedBill(id: Id): Promise<CreateOrUpdateBillDto> {
    const stored = await firstValueFrom(this.billService.getLCLBillForEdit(id));
    if (!stored?.bill?.id) throw new Error('The server sent no bill.');
    this.cargoes.load(stored.cargoList?.map((cargo) => new CreateOrUpdateCargoDto(cargo)));
    const bill = new CreateOrUpdateBillDto(stored.bill);
    bill.operationTime ??= now();
    for (const { field } of stationKinds) bill[field] ??= noneStationId;
    return bill;
  }

  private async newBill(): Promise<CreateOrUpdateBillDto> {
    this.cargoes.load();
    const branch = this.kivBranch.current;
    const number = this.isOn('BillAutoNumber')
      ? this.autoNumberService.getAutoNumber(branch?.id, branch?.shortName ?? undefined, AutoNumberTypeEnum.BillNumber)
      : undefined;
    const bill = new CreateOrUpdateBillDto({
      branchId: branch?.id,
      billNumber: (number && (await firstValueFrom(number))) ?? undefined,
      operationTime: now(),
      invoiceTermType: InvoiceTermTypeEnum.None,
      routeType: this.int('BillDefaultRouteType'),
      transportationMode: this.int('BillDefaultTransportationMode'),
      deliveryMode: this.int('BillDefaultDeliveryMode'),
      paymentMode: this.int('AutoCompleteChargeXFromFeeAmount') ?? 0,
      ...firstStations(this.kivBranch),
    });
    bill.cargoNumber = this.getCargoNumber(bill);
    return bill;
  }

  /** A charge that was corrected by hand stays until the fees themselves change. */
  private onSumChange(before: Readonly<Record<string, number>>): void {
    if (this.cargoes.sums()['feeAmount'] !== before['feeAmount']) this.payment.autoFillCharge();
    const cargoNumber = this.getCargoNumber(this.kivDynamicForm.value);
    if (cargoNumber !== undefined) this.kivDynamicForm.patchValue(cargoNumber, 'cargoNumber');
  }

  /** Undefined where cargo numbers are given by hand. */
  private getCargoNumber({ billNumber, operationTime }: Partial<CreateOrUpdateBillDto>): string | undefined {
    if (this.cargoNumberType !== 1 && this.cargoNumberType !== 2) return undefined;
    if (!billNumber) return '';
    const number = `${billNumber}-${this.cargoes.sums()['numberOfPackage']}`;
    if (this.cargoNumberType === 1) return number;
    return (
      this.momentFormat.transform(operationTime, this.s('TenantSettingNames.CargoNumberMomentFormat')) + '-' + number
    );
  }

  private isOn(name: string): boolean {
    return this.setting.getBoolean('TenantSettingNames.' + name);
  }

  private int(name: string): number | undefined {
    const value = this.setting.getInt('TenantSettingNames.' + name);
    return isNaN(value) ? undefined : value;
  }
}
