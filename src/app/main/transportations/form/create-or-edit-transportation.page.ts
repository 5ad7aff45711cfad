/*
 * Puts a trip into a form, keeps its dependent fields in step and sends it to the server. A record
 * comes from read or create; prepare then ties costs, total, steps and stations to the form,
 * mayBeSent holds back an incomplete trip, and store hands it over. TripStations works on the same
 * form and converts the stations on the way in and on the way out. Whether the costs are fixed is
 * found once in prepare and then governs the marks, the copying of an order and the check before
 * sending.
 */
import { Component, inject, input, signal } from '@angular/core';
import { firstValueFrom, map } from 'rxjs';
import { YunManManServiceProxy } from '@api/app-services/yun-man-man-service';
import type { Id } from '@api/core/record';
import { SettlementTypeEnum } from '@api/finance/enums';
import type { SettlementListDto } from '@api/finance/settlement-records';
import { ConveyanceTypeEnum } from '@api/trade/enums';
import { CreateOrUpdateTransportationDto, EditTransportationDto } from '@api/transport/transportation-edit';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { TransportationServiceProxy } from '@api/transport/transportation-service';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { AppLocalizePipe } from '@core/localization';
import { AutoNumber } from '@freight/auto-number';
import { weightMarks } from '@freight/weight';
import { KivFormFrameComponent } from '@kiv/form/form-frame.component';
import { KivFormPageBase } from '@kiv/form/form-page-base';
import type { Marks } from '@kiv/form/marks';
import { KivNamedTemplateDirective } from '@kiv/form/named-template';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { now } from '@platform/date';
import { costField, costNumbers, costTotal, lackingAtCosts, noCosts, shownCosts } from '../costs';
import { isYmmOrderId, tripOf } from './freight-order';
import { TransportationEdit } from './transportation-edit.definition';
import { TripStations } from './trip-stations';

type Trip = EditTransportationDto;

/** A trip with its stations, its route and what it costs, to plan or to correct. */
@Component({
  selector: 'app-create-or-edit-transportation',
  imports: [AppLocalizePipe, KivFormFrameComponent, KivNamedTemplateDirective],
  template: `
    <kiv-form-frame heading="Transportation" [page]="this">
      <ng-template kivNamedTemplate name="costSection" let-item="item">
        {{ item.title | localize }}({{ 'Total' | localize }} {{ kivDynamicForm.values.costAmount }} {{ monetaryUnit }})
      </ng-template>
    </kiv-form-frame>
  `,
})
export class CreateOrEditTransportationPage extends KivFormPageBase<Trip, TransportationListDto> {
  private readonly transportationServiceProxy = inject(TransportationServiceProxy);
  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly yunManManServiceProxy = inject(YunManManServiceProxy);
  private readonly autoNumber = inject(AutoNumber);

  /** What a new trip is for. */
  readonly transportationType = input(this.tenantSettings.int('TransportationDefaultTransportationType'));
  /**
   * Becomes the bill of a new trip. A trip with a bill can't change its type of transport, see
   * marks.
   */
  readonly billId = input<Id>();

  protected readonly definition = TransportationEdit;
  protected readonly rights = 'Pages.Tenant.Transportations';
  protected override readonly sentAs = CreateOrUpdateTransportationDto;
  protected override readonly numberField = 'transportationNumber';
  protected readonly monetaryUnit = this.tenantSettings.text('MonetaryUnit');
  /**
   * NaN takes the place of a precision that the tenant hasn't set, as costTotal needs a number;
   * the total is then not cut to any decimals.
   */
  private readonly monetaryPrecision = this.tenantSettings.int('MonetaryPrecision') ?? NaN;
  /** The trip's bill is checked. */
  private readonly hasFixedCosts = signal(false);
  private readonly stations = new TripStations(this.kivDynamicForm);

  protected readonly read = (id: Id) =>
    this.transportationServiceProxy.getTransportationForEdit(id).pipe(map((trip) => this.stations.shown(trip)));

  /**
   * The spreads depend on their order: noCosts gives each of the 24 costs null and no payer, and
   * the stations come last, so they win over a field of the same name. If no number can be
   * fetched, the promise fails and there is no trip.
   */
  protected async create(): Promise<Trip> {
    return new EditTransportationDto({
      branchId: this.kivBranch.current?.id,
      billId: this.billId(),
      transportationType: this.transportationType(),
      transportationServiceType: this.tenantSettings.int('TransportationDefaultTransportationServiceType'),
      conveyanceType: ConveyanceTypeEnum.None,
      operationTime: now(),
      ...noCosts(),
      costAmount: 0,
      transportationNumber: await this.autoNumber.next('Transportation'),
      ...this.stations.first(),
    });
  }

  /** The trips of other branches can only be read. */
  protected override isLocked({ id, branchId }: Partial<Trip>): boolean {
    // The ids are compared as text, so 7 and "7" are the same branch. A trip without an id is new
    // and stays open. With no current branch, a stored trip that names one is locked.
    return id !== undefined && String(branchId) !== String(this.kivBranch.current?.id);
  }

  protected override async prepare(trip: Trip): Promise<void> {
    const form = this.kivDynamicForm;
    // The bill is asked for only if the tenant makes checked bills read-only. Otherwise the costs
    // stay open, whatever the state of the bill.
    if (trip.billId && this.tenantSettings.isOn('CheckedBillIsReadOnly')) {
      const bill = await firstValueFrom(this.billServiceProxy.getBillForEdit(trip.billId));
      this.hasFixedCosts.set(!!bill?.isChecked);
    }
    this.stations.init();
    form.mark(() => this.marks());
    // Costs of the former type would be hidden by the new one and yet count in the total, as
    // costTotal adds up all 24. So they are emptied when the type changes.
    form.restart('transportationType', noCosts);
    for (const point of ['sd', 'ss', 'es', 'ed'] as const) {
      // The route rows enter just the flag, such as sdArrived. Its time is given here: the present
      // when it is set, null when it is taken back.
      form.restart(`${point}Arrived`, (isDone) => ({ [`${point}ArrivalTime`]: isDone ? now() : null }));
      form.restart(`${point}Departed`, (isDone) => ({ [`${point}DepartureTime`]: isDone ? now() : null }));
    }
    // The total hangs on all 24 fields and not on the shown ones, in line with costTotal.
    const total = (trip: Partial<Trip>) => ({ costAmount: costTotal(trip, this.monetaryPrecision) });
    form.total(costNumbers.map(costField), total);
  }

  /**
   * Works out from the present values which rows are read-only or hidden and which have a button.
   * The keys join the titles of section and row exactly as the definition spells them; a title
   * changed in one place alone loses its mark.
   */
  private marks(): Marks {
    const { billId, transportationType, externalNumber } = this.kivDynamicForm.values;
    const copy = { icon: 'copy-outline', label: '复制订单', run: () => this.copyYmmOrder() };
    const shown = shownCosts(transportationType);
    // Cost and payer are hidden as a pair. For a railway shownCosts gives just 7, so the other 23
    // pairs become invisible.
    const costs = costNumbers.flatMap((n) => {
      const invisible = !shown.includes(n);
      // Undefined where the cost has no settlement, and then its row has no button.
      const settlement = this.settlementOf(n) && {
        icon: 'wallet-outline',
        label: this.l('Settlement'),
        run: () => this.editCostSettlement(n),
      };
      return [
        [`CostSection-TransportationCost${n}`, { invisible, action: settlement }],
        [`CostSection-TransportationPaymentUnit${n}`, { invisible }],
      ];
    });
    return {
      'BascicSection-TransportationType': { readonly: !!billId },
      'BascicSection-TransportationNumber': { readonly: this.tenantSettings.isOn('TransportationNumberIsReadOnly') },
      'BascicSection-ExternalNumber': {
        action: !this.readonly() && isYmmOrderId(externalNumber) ? copy : undefined,
      },
      ...weightMarks(this.tenantSettings),
      CostSection: { readonly: this.hasFixedCosts() },
      ...Object.fromEntries(costs),
    };
  }

  @preventRepeatedTaps()
  async copyYmmOrder(): Promise<void> {
    // Both values are taken before the request, so typing while it runs changes neither the order
    // asked for nor the type by which its amounts are placed.
    const { externalNumber, transportationType } = this.kivDynamicForm.values;
    const order = await this.loading.reading(() =>
      firstValueFrom(this.yunManManServiceProxy.getOrderDetailByOrderId(externalNumber)),
    );
    // No answer at all ends the copying without a message here; an answer without a result means
    // an unknown order, and the user is told.
    if (!order) return;
    if (!order.result) return this.alert.warn('没有找到此订单。');
    // Fixed costs are kept by leaving the order's amounts out of what is entered. Times that the
    // order doesn't tell are left out by tripOf, too.
    this.kivDynamicForm.form.enter(tripOf(order.result, transportationType, !this.hasFixedCosts()));
  }

  /**
   * Relies on the settlement types of the costs being consecutive numbers: cost 1 is
   * TransportationCost1 itself, cost 7 is six above it. It looks at the stored trip, not at the
   * values being edited.
   */
  private settlementOf(cost: number): SettlementListDto | undefined {
    const type = SettlementTypeEnum.TransportationCost1 + cost - 1;
    return this.kivDynamicForm.stored.settlements?.find(({ settlementType }) => settlementType === type);
  }

  @preventRepeatedTaps()
  async editCostSettlement(cost: number): Promise<void> {
    // The assertion holds because marks offers this action just for costs that have a settlement.
    const { id } = this.settlementOf(cost)!;
    const screen = import('../../settlements/edit-settlement.page').then((m) => m.EditSettlementPage);
    await this.modal.open(screen, { recordId: id });
  }

  /**
   * The costs come first, then values missing elsewhere, then the stations; the first obstacle
   * ends the check. Fixed costs are skipped, since the user couldn't fill in the row that the
   * warning points at.
   */
  protected override mayBeSent(): boolean {
    const trip = this.kivDynamicForm.values;
    const unitIsRequired = this.tenantSettings.isOn('PaymentUnitIsRequiredWhenCostGreatThanZero');
    const isShown = (row: string): boolean => this.kivDynamicForm.isShown(row);
    const lacking = !this.hasFixedCosts() && lackingAtCosts(trip, unitIsRequired, isShown);
    if (lacking) {
      // The labels are joined without spaces into one sentence: the cost, its payer, and that the
      // field is required.
      const warning = [...lacking.names, 'ThisFieldIsRequired'].map((name) => this.l(name)).join('');
      return this.refuse(lacking.row, warning);
    }
    if (this.lacksValue()) return false;
    return !this.stations.isCircle || this.refuse('EndStation', this.l('StartingStationAndEndStationCanNotBeSame'));
  }

  /**
   * The form's -1 for "None" must not reach the server. A trip from station 1 to -1 is sent with
   * startingStationId 1 and passThroughSS true, and without an end station.
   */
  protected store(trip: Partial<Trip>) {
    return this.transportationServiceProxy.createOrUpdateTransportation(this.stations.sent(trip));
  }
}
