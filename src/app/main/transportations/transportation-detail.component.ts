/*
 * Shows a trip that the opener hands over whole, without asking the server for it again. The
 * record arrives as an input, `read` passes it on as an observable, and `describe` turns it into
 * sections of rows, with units taken from the tenant's settings. The heading is made from the same
 * input, so it does not wait for `read`.
 */
import { Component, input } from '@angular/core';
import { of } from 'rxjs';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { PaymentUnitEnum } from '@api/waybills/enums';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { acts, divider, row, type DetailSection } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { costField, paymentUnitField, shownCosts } from './costs';
import { tripTitle } from './trip';

/** One trip to read, as its list holds it. */
@Component({
  selector: 'transportation-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame [heading]="title(transportation())" [page]="this" />`,
})
export class TransportationDetailComponent extends KivDetailPageBase<TransportationListDto> {
  protected readonly rights = 'Pages.Tenant.Transportations';
  /**
   * Angular throws when a required input is read before it is set, so neither `read` nor the
   * template's heading may be evaluated earlier than that. The list page supplies it by this very
   * name when it opens the screen.
   */
  readonly transportation = input.required<TransportationListDto>();
  /**
   * A template reaches only members of its class, so the imported function is held here to be
   * callable in the heading.
   */
  protected readonly title = tripTitle;

  /**
   * `of` emits the record at once and completes. What the screen shows is therefore as old as the
   * list's copy, and a change stored since then appears only when a newer record is passed in.
   */
  protected read() {
    return of(this.transportation());
  }

  /**
   * Value and unit go to `row` as separate arguments here, so a missing quantity reaches it as
   * undefined and not as a finished text.
   */
  protected describe(trip: TransportationListDto): DetailSection[] {
    // This unit is for the net and gross weight of the cargo only. The trip's own weight and rated
    // load are given in 'Ton' whatever the tenant has set.
    const { weightUnit } = this.tenantSettings;
    const monetaryUnit = this.tenantSettings.text('MonetaryUnit');
    // Points and costs are expanded with flatMap, because each gives several rows that must lie
    // flat in their section: 'es' becomes a divider 'ES', two times and a supervisor. The cost
    // heading is composed here from the total and the monetary unit, and a missing total leaves
    // its place blank while 0 is shown.
    return [
      {
        heading: 'BascicSection',
        rows: [
          row('StartingPlace', trip.startingPlace),
          row('EndPlace', trip.endPlace),
          row('TransportationType', trip.transportationTypeName),
          row('TransportationServiceType', trip.transportationServiceTypeName),
          row('ConveyanceType', trip.conveyanceTypeName),
          row('TransportationOperationTime', formatTime(trip.operationTime)),
          row('TransportationName', trip.transportationName),
          row('Weight', trip.weight, 'Ton'),
          row('RatedLoad', trip.ratedLoad, 'Ton'),
          row('Capacity', trip.capacity, 'M3'),
          row('Length', trip.length, 'Meter'),
          row('TransportationNumber', trip.transportationNumber),
          row('ExternalNumber', trip.externalNumber),
          row('Partner', trip.partner),
          row('Contact', trip.contact),
          row('MobilePhone', trip.mobilePhone),
          row('Distance', trip.distance, 'Km'),
          row('Term', trip.term, 'Hour'),
          row('SenderRemark', trip.senderRemark),
          row('ReceiverRemark', trip.receiverRemark),
          ...acts(trip),
        ],
      },
      {
        heading: 'RouteSection',
        rows: (['sd', 'ss', 'es', 'ed'] as const).flatMap((point) => [
          divider(point.toUpperCase()),
          row('ArrivalTime', formatTime(trip[`${point}ArrivalTime`])),
          row('DepartureTime', formatTime(trip[`${point}DepartureTime`])),
          row('SupervisorName', trip[`${point}SupervisorName`]),
        ]),
      },
      {
        heading: 'CargoSection',
        rows: [
          row('LineNumber', trip.lineNumber),
          row('NumberOfPackage', trip.numberOfPackage),
          row('NetWeight', trip.netWeight, weightUnit),
          row('GrossWeight', trip.grossWeight, weightUnit),
          row('Volume', trip.volume, 'M3'),
          row('ChargeAmount', trip.chargeAmount),
        ],
      },
      {
        heading: `${this.l('CostSection')}(${this.l('Total')} ${trip.costAmount ?? ''} ${monetaryUnit})`,
        rows: [
          ...shownCosts(trip.transportationType).flatMap((n) => [
            row(`TransportationCost${n}`, trip[costField(n)]),
            row(`TransportationPaymentUnit${n}`, KivEnum.getDisplayName(PaymentUnitEnum, trip[paymentUnitField(n)])),
          ]),
          row('TransportationCostRemark', trip.costRemark),
        ],
      },
    ];
  }
}
