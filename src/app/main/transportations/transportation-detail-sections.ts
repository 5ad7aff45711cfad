/*
 * Turns one trip record into four sections of labelled rows: basic data, route, cargo and costs.
 * What the record cannot supply, the translated texts and the units, comes in through DetailTexts.
 * Quantities are joined with their unit into one string before a row gets them, and times go
 * through formatTime. The number of cost rows depends on the trip's transportation type.
 */
import type { TransportationListDto } from '@api/transport/transportation-records';
import { PaymentUnitEnum } from '@api/waybills/enums';
import { acts, divider, row, type DetailSection } from '@kiv/detail/detail-section.component';
import { KivEnum } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { costField, paymentUnitField, shownCosts } from './costs';

/** What the sections need of their screen. */
interface DetailTexts {
  /**
   * It is destructured and then called without its object, so an implementation that uses `this`
   * has to be bound before it is handed over.
   */
  l(key: string): string;
  /** Localization key. */
  weightUnit: string;
  /**
   * Stands in the cost heading as it is, without a pass through `l`, so it must be ready to show,
   * unlike weightUnit.
   */
  monetaryUnit: string;
}

export function transportationSections(trip: TransportationListDto, texts: DetailTexts): DetailSection[] {
  const { l, weightUnit, monetaryUnit } = texts;
  // Only null and undefined become empty: a weight of 0 still shows as 0 before its unit, while a
  // missing one leaves just the space and the unit.
  const measured = (value: number | undefined, unit: string): string => `${value ?? ''} ${l(unit)}`;
  // The route repeats the same four entries for each point: 'sd' gives a divider 'SD' and then
  // reads sdArrivalTime, sdDepartureTime and sdSupervisorName. `as const` keeps the points
  // literal, so the compiler can check these composed names against the record. In the costs, each
  // number from shownCosts yields a pair of rows, the amount and its payment unit.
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
        row('Weight', measured(trip.weight, 'Ton')),
        row('RatedLoad', measured(trip.ratedLoad, 'Ton')),
        row('Capacity', measured(trip.capacity, 'M3')),
        row('Length', measured(trip.length, 'Meter')),
        row('TransportationNumber', trip.transportationNumber),
        row('ExternalNumber', trip.externalNumber),
        row('Partner', trip.partner),
        row('Contact', trip.contact),
        row('MobilePhone', trip.mobilePhone),
        row('Distance', measured(trip.distance, 'Km')),
        row('Term', measured(trip.term, 'Hour')),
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
        row('NetWeight', measured(trip.netWeight, weightUnit)),
        row('GrossWeight', measured(trip.grossWeight, weightUnit)),
        row('Volume', measured(trip.volume, 'M3')),
        row('ChargeAmount', trip.chargeAmount),
      ],
    },
    {
      heading: `${l('CostSection')}(${l('Total')} ${trip.costAmount ?? ''} ${monetaryUnit})`,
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
