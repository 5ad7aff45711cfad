/*
 * Enters or corrects an offer, with contract fields that show only for a contracted offer and
 * totals that follow the unit prices. Prices flow in two stages: the unit prices of a side make up
 * its amount, and the two amounts make up the gross profit and its margin. The stations object
 * accompanies a record all the way: it adapts what was read, adds first values to a new offer, is
 * asked before sending whether the route is a circle, and converts the entry for the service.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import type { Id } from '@api/core/record';
import { ConveyanceTypeEnum } from '@api/trade/enums';
import { CreateOrUpdateOfferDto, EditOfferDto } from '@api/trade/offer-edit';
import type { OfferListDto } from '@api/trade/offer-records';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { ChargeUnitEnum, DeliveryUnitEnum, StartingOrEndPointEnum } from '@api/waybills/enums';
import { AppLocalizePipe } from '@core/localization';
import { AutoNumber } from '@freight/auto-number';
import { Stations } from '@freight/stations';
import { weightMarks } from '@freight/weight';
import { KivEnum } from '@kiv/enum/enum';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { KivMoneyPipe, KivPercentPrecisionPipe } from '@kiv/format/precision.pipes';
import { now } from '@platform/date';
import { contractRows, OfferEdit } from './offer-edit.definition';
import { offerLadder } from './offer-ladder';
import { priceFields, priceTotal, profitOf } from './offer-prices';

/** An offer, to enter or to correct. */
@Component({
  selector: 'app-create-or-edit-offer',
  imports: [AppLocalizePipe, KivFormFrameComponent, KivNamedTemplateDirective],
  template: `
    <kiv-form-frame heading="Offer" [page]="this">
      <ng-template kivNamedTemplate name="total" let-item="item">
        {{ item.title | localize }}
        @if (total(item.title); as total) {
          ({{ total }})
        }
      </ng-template>
    </kiv-form-frame>
  `,
})
export class CreateOrEditOfferPage extends KivFormPageBase<EditOfferDto, OfferListDto> {
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  private readonly autoNumber = inject(AutoNumber);
  private readonly money = inject(KivMoneyPipe);
  private readonly percent = inject(KivPercentPrecisionPipe);

  protected readonly definition = OfferEdit;
  protected readonly rights = 'Pages.Tenant.Offers';
  protected override readonly sentAs = CreateOrUpdateOfferDto;
  protected override readonly numberField = 'offerNumber';
  override readonly ladder = offerLadder<EditOfferDto>();

  /**
   * Needs the form of the base class, which exists by the time this field is initialized. The
   * methods below share this one object.
   */
  private readonly stations = new Stations(this.kivDynamicForm, ['starting', 'end'], 'BascicSection');

  protected readonly read = (id: Id) =>
    this.offerServiceProxy.getOfferForEdit(id).pipe(map((offer) => this.stations.shown(offer)));

  /**
   * Asynchronous because the next offer number has to be awaited. The values of the stations are
   * spread last, so they win over a field of the same name above them.
   */
  protected async create(): Promise<EditOfferDto> {
    // The name is completed to that of a tenant setting: 'RouteType' reads
    // 'OfferDefaultRouteType'. A setting without a value leaves its field undefined.
    const byDefault = (name: string): number | undefined => this.tenantSettings.int('OfferDefault' + name);
    return new EditOfferDto({
      branchId: this.kivBranch.current?.id,
      isContracted: false,
      carrierType: byDefault('CarrierType'),
      startingPoint: StartingOrEndPointEnum.None,
      endPoint: StartingOrEndPointEnum.None,
      transportationMode: byDefault('TransportationMode'),
      routeType: byDefault('RouteType'),
      conveyanceType: ConveyanceTypeEnum.None,
      deliveryMode: byDefault('DeliveryMode'),
      paymentMode: byDefault('PaymentMode'),
      operationTime: now(),
      deliveryUnit: DeliveryUnitEnum.None,
      chargeUnit: byDefault('ChargeUnit'),
      offerNumber: await this.autoNumber.next('Offer'),
      feeAmountUnitPrice: 0,
      costAmountUnitPrice: 0,
      grossProfitUnitPrice: 0,
      grossProfitMargin: 0,
      ...this.stations.first(),
    });
  }

  protected override isLocked({ isApproved1 }: Partial<EditOfferDto>): boolean {
    // Both must hold, the tenant's setting and the first approval; a missing approval counts as
    // not given.
    return this.tenantSettings.isOn('ApprovedOfferIsReadOnly') && !!isApproved1;
  }

  protected override prepare(): void {
    const form = this.kivDynamicForm;
    const number = { readonly: this.tenantSettings.isOn('OfferNumberIsReadOnly') };
    // Passed as a function because the marks depend on the current isContracted: the contract rows
    // are invisible while it is false or missing. A key joins the titles of section and row, such
    // as 'ContractSection-ContractTime'.
    form.mark(() => {
      const contract = { invisible: !form.values.isContracted };
      return {
        ...Object.fromEntries(contractRows.map(({ title }) => ['ContractSection-' + title, contract])),
        ...weightMarks(this.tenantSettings),
        'BascicSection-OfferNumber': number,
      };
    });
    // A contract begins now, until the user says otherwise.
    form.restart('isContracted', (isContracted) => {
      // Taking the contract back sets the three times to null. Number and remark are emptied in
      // both directions, so nothing of a former contract stays behind.
      const time = isContracted ? now() : null;
      const times = { contractTime: time, contractTermFrom: time, contractTermTo: time };
      return { ...times, contractNumber: null, contractRemark: null };
    });

    this.stations.init();

    // NaN stands for a precision that is not set, and the price functions hand it on to round.
    const decimals = this.tenantSettings.int('UnitPricePrecision') ?? NaN;
    for (const side of ['fee', 'cost'] as const)
      form.total(priceFields(side), (offer) => priceTotal(side, offer, decimals));
    // Its sources are the very amounts that the two totals above produce. Fees of 12.5 and costs
    // of 8 give a profit of 4.5 and a margin of 4.5 / 12.5 = 0.36.
    form.total(['feeAmountUnitPrice', 'costAmountUnitPrice'], (offer) => profitOf(offer, decimals));
  }

  protected override mayBeSent(): boolean {
    // Missing values end the check at once, so the stations are compared only after lacksValue has
    // found nothing.
    if (this.lacksValue()) return false;
    return !this.stations.isCircle || this.refuse('EndStation', this.l('StartingStationAndEndStationCanNotBeSame'));
  }

  protected readonly store = (entered: Partial<EditOfferDto>) =>
    this.offerServiceProxy.createOrUpdateOffer(new CreateOrUpdateOfferDto(this.stations.sent(entered)));

  /** What the prices of a section come to, such as "合计 12.5 元/吨"; nothing while they come to nothing. */
  protected total(section: string): string {
    const offer = this.kivDynamicForm.values;
    const unit = offer.chargeUnit ? '/' + KivEnum.getDisplayName(ChargeUnitEnum, offer.chargeUnit) : '';
    // Zero and undefined both give the empty text, on which the template leaves out the brackets.
    const price = (key: string, amount?: number): string =>
      amount ? `${this.l(key)} ${this.money.transform(amount)}${unit}` : '';
    if (section === 'FeeUnitPriceSection') return price('Total', offer.feeAmountUnitPrice);
    if (section === 'CostUnitPriceSection') return price('Total', offer.costAmountUnitPrice);
    // The third section with this title template is the financial one, so it needs no test of its
    // own. A loss is not zero and is shown as well; without a profit the && returns the empty
    // text, and the margin is left out too.
    const profit = price('GrossProfit', offer.grossProfitUnitPrice);
    return profit && `${profit}, ${this.l('GrossProfitMargin')} ${this.percent.transform(offer.grossProfitMargin)}`;
  }
}
