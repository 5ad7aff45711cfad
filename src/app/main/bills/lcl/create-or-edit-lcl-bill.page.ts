import { Component, computed, inject, Injector } from '@angular/core';
import { map } from 'rxjs';
import { CustomizedColumnSettingEnum } from '@api/app-services/enums';
import type { Id } from '@api/core/record';
import { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { InvoiceTermTypeEnum } from '@api/waybills/enums';
import { CreateOrUpdateLCLBillDto } from '@api/waybills/lcl-bill-records';
import { AppLocalizePipe } from '@core/localization';
import { AutoNumber } from '@freight/auto-number';
import { Stations } from '@freight/stations';
import { pageControls } from '@kiv/controls/page';
import { conflictsOf, type KivConflict } from '@kiv/form/conflicts';
import { KivFollowing } from '@kiv/form/following';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { KivAgGridService } from '@kiv/form/layout/column-layout';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { number } from '@kiv/form/rows';
import { fieldOf } from '@kiv/form/show-field';
import type { KivTotal } from '@kiv/form/totals';
import { MomentFormatPipe } from '@kiv/format/date.pipes';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { now } from '@platform/date';
import { chargeTotal } from '../bill-calculation';
import { billLadder } from '../bill-ladder';
import { CargoCharges, feeTotal } from './cargo-charges';
import { cargoRows, RelatedCargoes } from './cargo-columns';
import { CargoList, getTitle } from './cargo-list';
import { LclBillCargoesComponent } from './lcl-bill-cargoes.component';
import { LCLBillEdit, withFixedItems } from './lcl-bill.definition';
import { followFees, type ChargedBill } from './payment';

type Bill = ChargedBill & { cargoList?: CreateOrUpdateCargoDto[] };

/** A less-than-carload bill with its cargo lines, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-lcl-bill',
  imports: [AppLocalizePipe, pageControls, KivFormFrameComponent, KivNamedTemplateDirective, LclBillCargoesComponent],
  template: `
    <kiv-form-frame heading="LCLBill" [page]="this">
      @if (isOpen() && recordId(); as id) {
        <ng-container slot="end">
          @if (isGranted('Pages.Tenant.Settlements')) {
            <ion-button [attr.aria-label]="'RelatedSettlements' | localize" (click)="showSettlements(id)">
              <ion-icon slot="icon-only" name="wallet-outline" aria-hidden="true" />
            </ion-button>
          }
          <ion-button aria-label="货物位置" (click)="showPositions(id)">
            <ion-icon slot="icon-only" name="location-outline" aria-hidden="true" />
          </ion-button>
          <ion-button aria-label="打印标签" (click)="printLabel()">
            <ion-icon slot="icon-only" name="print-outline" aria-hidden="true" />
          </ion-button>
        </ng-container>
      }
      <ng-template kivNamedTemplate name="cargoesTable" let-readonly="readonly">
        <lcl-bill-cargoes [cargoes]="cargoes" [formItems]="formItems()" [readonly]="readonly" />
      </ng-template>
      <div slot="footer" class="sums kiv-grid ug-wrap ug-content-between">
        @for (sum of sums; track sum.field) {
          <span
            >{{ sum.title | localize }} <b>{{ cargoes.sums()[sum.field] }}</b></span
          >
        }
      </div>
    </kiv-form-frame>
  `,
  styles: `
    .sums {
      gap: 0 12px;
      padding: 4px 12px;
      border-top: 1px solid var(--kiv-line);
      background: var(--kiv-surface);
      color: var(--kiv-muted);
      font-size: 0.8125rem;
    }
    .sums b {
      color: var(--ion-text-color);
    }
  `,
})
export class CreateOrEditLCLBillPage extends KivFormPageBase<Bill, BillListDto> {
  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly autoNumber = inject(AutoNumber);
  private readonly injector = inject(Injector);
  private readonly kivAgGrid = new KivAgGridService();
  private columns?: Promise<void>;
  private readonly momentFormat = inject(MomentFormatPipe);

  protected readonly definition = LCLBillEdit;
  protected readonly rights = 'Pages.Tenant.Bills';
  protected override readonly numberField = 'billNumber';
  override readonly ladder = billLadder<Bill>();

  readonly cargoes = new CargoList(
    new CargoCharges({
      weightUnitIsTon: this.tenantSettings.weightUnit === 'Ton',
      numberPrecision: this.tenantSettings.int('NumberPrecision') ?? NaN,
      monetaryPrecision: this.tenantSettings.int('MonetaryPrecision') ?? NaN,
      unitPricePrecision: this.tenantSettings.int('UnitPricePrecision') ?? NaN,
    }),
    () =>
      new CreateOrUpdateCargoDto({
        cargoType: this.tenantSettings.int('BillDefaultCargoType'),
        chargeUnit: this.tenantSettings.int('BillDefaultChargeUnit'),
      }),
    () => this.followCargo(),
  );
  /** Type 2 stands for numbers that begin with a time. */
  private readonly cargoNumberType = this.tenantSettings.int('CargoNumberType');
  private readonly cargoNumberParts: (keyof Bill & string)[] =
    this.cargoNumberType === 2 ? ['operationTime', 'billNumber', 'numberOfPackage'] : ['billNumber', 'numberOfPackage'];
  private readonly cargoNumber: KivTotal = {
    parts: this.cargoNumberParts,
    make: (bill) => this.cargoNumberOf(bill),
  };
  private cargoNumbering?: KivFollowing;
  /** What the bill charged when the user tapped "save". */
  private seenCharge = 0;
  private readonly stations = new Stations(this.kivDynamicForm, ['starting', 'end', 'routing']);

  protected readonly formItems = computed(() => cargoRows(this.kivAgGrid.columns(), this.tenantSettings.weightUnit));
  protected readonly sums = [
    { title: 'NumberOfPackage', field: 'numberOfPackage' },
    { title: 'GrossWeight', field: 'grossWeight' },
    { title: 'Volume', field: 'volume' },
    { title: 'BillFeeAmount', field: 'feeAmount' },
  ];

  /** What the bill brings in and costs. */
  @preventRepeatedTaps()
  async showSettlements(billId: Id): Promise<void> {
    const screen = import('../../settlements/settlement-list.page').then((m) => m.SettlementListPage);
    await this.modal.open(screen, {
      getSettlementsInput: { billId },
      title: this.l('RelatedSettlements'),
      billNumber: this.kivDynamicForm.values.billNumber,
    });
  }

  /** Where the bill's cargo has been. */
  @preventRepeatedTaps()
  async showPositions(billId: Id): Promise<void> {
    const screen = import('../../stocks/object-position.component').then((m) => m.ObjectPositionComponent);
    await this.modal.open(screen, { billId });
  }

  /** Prints the bill as it is stored by now. */
  @preventRepeatedTaps()
  async printLabel(): Promise<void> {
    if (this.hasChanges()) return this.alert.warn('有未保存的修改，请先保存再打印。');
    const read = await this.alert.reading(() => this.readAgain());
    if (!read) return;
    const { KivPrintLCLBillService } = await import('../label/print-lcl-bill.service');
    await this.injector.get(KivPrintLCLBillService).print(read.result);
  }

  /** The columns are asked for beside the bill, and given up with it. */
  protected override mayOpen(): Promise<boolean> {
    this.columns = this.kivAgGrid.setColumnDefs(RelatedCargoes, CustomizedColumnSettingEnum.RelatedCargoes);
    return super.mayOpen();
  }

  /** Names that only the server writes come along for their rows; they are not sent back. */
  protected read(id: Id) {
    return this.billServiceProxy.getLCLBillForEdit(id).pipe(
      map((stored) => {
        if (!stored?.bill?.id) return null;
        const { operationTime = now(), ...bill } = this.stations.shown(stored.bill);
        const cargoList = stored.cargoList?.map((cargo) => {
          // Other clients may store fees without their total.
          const feeAmount = cargo.feeAmount ?? (feeTotal({ ...cargo }) || undefined);
          return new CreateOrUpdateCargoDto({ ...cargo, feeAmount });
        });
        const receivableAmount = chargeTotal(bill);
        const figures = { operationTime, receivableAmount, cargoList, ...this.sumsOfCargo(cargoList) };
        return Object.assign(new CreateOrUpdateBillDto(bill), figures);
      }),
    );
  }

  protected async create(): Promise<Bill> {
    const bill: Bill = new CreateOrUpdateBillDto({
      branchId: this.kivBranch.current?.id,
      billNumber: await this.autoNumber.next('Bill'),
      operationTime: now(),
      invoiceTermType: InvoiceTermTypeEnum.None,
      routeType: this.tenantSettings.int('BillDefaultRouteType'),
      transportationMode: this.tenantSettings.int('BillDefaultTransportationMode'),
      deliveryMode: this.tenantSettings.int('BillDefaultDeliveryMode'),
      paymentMode: this.tenantSettings.int('AutoCompleteChargeXFromFeeAmount') ?? 0,
      ...this.stations.first(),
      ...this.sumsOfCargo([]),
    });
    return Object.assign(bill, this.cargoNumberOf(bill));
  }

  /** The bill's own figures are those of its cargo lines. */
  private sumsOfCargo(lines?: CreateOrUpdateCargoDto[]) {
    const { feeAmount, numberOfPackage } = lines ? this.cargoes.sumsOf(lines) : this.cargoes.sums();
    return { feeAmount, numberOfPackage };
  }

  protected override async prepare(bill: Bill): Promise<void> {
    const form = this.kivDynamicForm;
    await this.columns;
    const isStored = this.recordId() !== undefined;
    this.cargoes.load(bill.cargoList);
    form.items.update((shown) => withFixedItems(shown, isStored));
    this.stations.init();
    followFees(form, this.l('MultiPaymentMode'));
    form.form.totals.add(this.cargoNumber);
    const numbering = (this.cargoNumbering = new KivFollowing(form.form, this.cargoNumber));
    form.valueChanges('cargoNumber', () => numbering.rest(), 0);
    form.restart('hasReceipts', () => ({ receiptAmount: null, receiptCopy: null }));
  }

  protected override takeOver(bill: Bill): void {
    this.cargoes.takeEntries();
    const likeSent = this.cargoes.renew(bill.cargoList, this.kivDynamicForm.form.likeSent(bill));
    super.takeOver(bill, { joined: this.sumsOfCargo(), likeSent });
  }

  protected override versionOf({ row, cargoList = [] }: Partial<Bill>): unknown {
    return [row, ...cargoList.map((cargo) => cargo.row as unknown)];
  }
  protected override markSent(isSent: boolean): void {
    super.markSent(isSent);
    this.cargoes.markSent(isSent);
  }

  /** Where one charge takes the total, that is what both have decided. */
  protected override conflicts(): KivConflict[] {
    const { form, values } = this.kivDynamicForm;
    return [
      ...super.conflicts(),
      ...this.cargoes.conflicts(this.formItems().flat()),
      ...(Number(values.paymentMode) ? conflictsOf(form, [number('ReceivableAmount')]) : []),
    ];
  }
  protected override decideMore(isMine: boolean): void {
    this.cargoes.decide(isMine);
  }

  /** As it is sent: without what is locked. */
  private get charge(): number {
    return chargeTotal(this.kivDynamicForm.value);
  }
  protected override beginSave(): void {
    this.cargoes.settle(); // a choice that was made just now still waits for its pause
    this.seenCharge = this.charge;
  }
  /** Two people's entries can come to an amount that neither has seen. */
  protected override saidOf(saved: BillListDto | null): string[] {
    const said = super.saidOf(saved);
    const { seenCharge, charge } = this;
    if (charge !== seenCharge) said.push(`${this.l('ReceivableAmount')} ${seenCharge} 已更新为 ${charge}`);
    return said;
  }

  protected override async mayBeSent(): Promise<boolean> {
    this.cargoes.settle();
    if (this.lacksValue()) return false;
    if (this.stations.isCircle) return this.refuse('EndStation', this.l('StartingStationAndEndStationCanNotBeSame'));
    const nameless = this.cargoes.lines().findIndex((line) => line.lacksName);
    if (nameless < 0) return true;
    const panel = this.element.querySelectorAll<HTMLElement>('lcl-bill-cargoes > details')[nameless];
    const warning = `${getTitle(nameless)}：${this.l('CargoName')}是必填项！`;
    return this.refuse('CargoName', warning, fieldOf(panel, 'CargoName'));
  }

  protected store(entered: Partial<Bill>) {
    const bill = new CreateOrUpdateBillDto(this.stations.sent(entered));
    const input = new CreateOrUpdateLCLBillDto({ bill, cargoList: this.cargoes.toRecords() });
    return this.billServiceProxy.createOrUpdateLCLBill(input);
  }

  protected override hasChanges(): boolean {
    return super.hasChanges() || this.cargoes.hasChanges;
  }

  /** A cargo number that was corrected stays until what it is made of changes. */
  private followCargo(): void {
    const form = this.kivDynamicForm;
    form.patchValue(this.sumsOfCargo());
    this.cargoNumbering?.follow();
  }

  /** Some tenants give cargo numbers by hand. Without the bill's number there is nothing to make one of. */
  private cargoNumberOf({ billNumber, operationTime, numberOfPackage }: Partial<Bill>): { cargoNumber?: string } {
    const type = this.cargoNumberType;
    if (!billNumber || (type !== 1 && type !== 2)) return {};
    const format = this.tenantSettings.text('CargoNumberMomentFormat') || undefined;
    const time = type === 2 ? this.momentFormat.transform(operationTime, format) + '-' : '';
    return { cargoNumber: `${time}${billNumber}-${numberOfPackage}` };
  }
}
