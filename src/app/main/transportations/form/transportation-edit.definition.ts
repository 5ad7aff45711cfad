/*
 * Describes the trip's form as data: four sections of rows from which the form is built, for the
 * basics, the route, the cargo and the costs. The cost rows are generated from the same numbers
 * and field names that the cost helpers use, so the two can't drift apart.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { ConveyanceTypeEnum } from '@api/trade/enums';
import { TransportationServiceTypeEnum, TransportationTypeEnum } from '@api/transport/enums';
import { PaymentUnitEnum } from '@api/waybills/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { choice, creation, lastModification, longText, number, phone, section, text, time } from '@kiv/form/rows';
import { costField, costNumbers, paymentUnitField } from '../costs';
import { RoutePointFieldComponent, type RoutePoint } from './route-point-field.component';

/**
 * One row stands for five fields of a route point. SD becomes sdArrived, sdArrivalTime,
 * sdDeparted, sdDepartureTime and sdSupervisorName; the component builds the same names from
 * params, so the lower-case prefix and the five titles must agree with it.
 */
const routePoint = (params: RoutePoint): KivFormElement =>
  text(`PassThrough${params.name}`, {
    field: `passThrough${params.name}`,
    component: RoutePointFieldComponent,
    parts: ['Arrived', 'ArrivalTime', 'Departed', 'DepartureTime', 'SupervisorName'].map((title) => ({
      title,
      field: params.name.toLowerCase() + title,
    })),
    configurable: false,
    params,
  });

/**
 * The titles are also keys: the page's marks address rows as "CostSection-TransportationCost7",
 * and the check of the costs names TransportationPaymentUnit rows, so a title can't be changed
 * here alone. The station choices start without options and get them from TripStations. A step
 * named as fixed is shown as text, without a box to tick. All 24 costs are listed with their
 * payers, 48 rows, and the page hides those that the type of transport doesn't have. The template
 * costSection is the page's, which adds the total to the heading.
 */
export const TransportationEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.TransportationEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('BascicSection', [
      choice('StartingStation', [], { field: 'startingStationId' }),
      choice('EndStation', [], { field: 'endStationId' }),
      text('StartingPlace'),
      text('EndPlace'),
      choice('TransportationType', TransportationTypeEnum),
      choice('TransportationServiceType', TransportationServiceTypeEnum),
      choice('ConveyanceType', ConveyanceTypeEnum),
      time('TransportationOperationTime', { field: 'operationTime' }),
      text('TransportationName', { required: true, placeholder: '车牌号码/车皮号/航班号/其他' }),
      number('Weight', { fieldAppend: 'Ton' }),
      number('RatedLoad', { fieldAppend: 'Ton' }),
      number('Capacity', { fieldAppend: 'M3' }),
      number('Length', { fieldAppend: 'Meter' }),
      text('TransportationNumber'),
      text('ExternalNumber', { placeholder: '运满满订单号' }),
      text('Partner'),
      text('Contact', { placeholder: '驾驶员/押车员/车主/其他' }),
      phone('MobilePhone'),
      number('Distance', { fieldAppend: 'Km' }),
      number('Term', { fieldAppend: 'Hour' }),
      longText('SenderRemark'),
      longText('ReceiverRemark'),
      creation,
      lastModification,
    ]),
    section('RouteSection', [
      routePoint({ name: 'SD' }),
      routePoint({ name: 'SS', fixed: 'Departed' }),
      routePoint({ name: 'ES', fixed: 'Arrived' }),
      routePoint({ name: 'ED' }),
    ]),
    section('CargoSection', [
      number('LineNumber'),
      number('NumberOfPackage'),
      number('NetWeight'),
      number('GrossWeight'),
      number('Volume', { fieldAppend: 'M3' }),
      number('DeliveryAmount', { hide: true }),
      number('ChargeAmount'),
    ]),
    section(
      'CostSection',
      [
        ...costNumbers.flatMap((n) => [
          number(`TransportationCost${n}`, { field: costField(n) }),
          choice(`TransportationPaymentUnit${n}`, PaymentUnitEnum, { field: paymentUnitField(n) }),
        ]),
        longText('TransportationCostRemark', { field: 'costRemark', configurable: false }),
      ],
      { titleTpl: 'costSection' },
    ),
  ],
};
