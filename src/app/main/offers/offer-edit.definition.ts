/*
 * Declares the edit form of an offer as data, section by section in the order of the screen. Both
 * price sections are built from priceFields, the list that the totals add up as well, so rows and
 * sums cover the same fields. Where a title does not match the name of its field, the row names
 * the field itself, as OfferOperationTime does with operationTime.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { ConveyanceTypeEnum } from '@api/trade/enums';
import {
  CarrierTypeEnum,
  DeliveryModeEnum,
  PaymentModeEnum,
  RouteTypeEnum,
  StartingOrEndPointEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import { consignmentForm } from '@freight/consignment-form';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { choice, creation, flag, lastModification, longText, number, section, text, time } from '@kiv/form/rows';
import { priceFields, type PriceSide } from './offer-prices';

/** The tenant's layout may show more of the unit prices. */
const SHOWN_PRICES = 5;

/**
 * The name goes into the titles and the side into the fields, so both must mean the same side:
 * 'Fee' with 'fee' gives the row OfferFee1UnitPrice for the field fee1UnitPrice.
 */
function priceSection(name: 'Fee' | 'Cost', side: PriceSide): KivFormElement {
  // Index 5, the sixth price, is the first to be hidden. Hidden rows remain part of the
  // definition.
  const prices = priceFields(side).map((field, index) =>
    number(`Offer${name}${index + 1}UnitPrice`, { field, hide: index >= SHOWN_PRICES }),
  );
  const remark = longText(`Offer${name}UnitPriceRemark`, { field: side + 'UnitPriceRemark' });
  // Refers to the template named total in the edit page, which picks the amount by the title of
  // the section.
  return section(name + 'UnitPriceSection', [...prices, remark], { titleTpl: 'total' });
}

/** What an offer has only once its contract is signed. */
export const contractRows = [
  time('ContractTime'),
  time('ContractTermFrom'),
  time('ContractTermTo'),
  text('ContractNumber'),
  longText('ContractRemark'),
];

/**
 * The edit page addresses sections and rows by these titles, as in 'BascicSection-OfferNumber', so
 * a title changed here has to change there too. The flag IsContracted stays out of contractRows
 * because it must remain visible to bring those rows up.
 */
export const OfferEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.OfferEdit,
  update: '2019-07-24T13:18:48+08:00',
  settings: [
    section('CheckSection', 'checkSection'),
    section('ApprovalSection', 'approvalSection'),
    section('ContractSection', [flag('IsContracted'), ...contractRows]),
    ...consignmentForm('ChargeUnit'),
    section('BascicSection', [
      choice('StartingStation', [], { field: 'startingStationId' }),
      choice('EndStation', [], { field: 'endStationId' }),
      text('StartingPlace', { required: true }),
      text('EndPlace', { required: true }),
      choice('CarrierType', CarrierTypeEnum, { required: true }),
      choice('StartingPoint', StartingOrEndPointEnum, { hide: true }),
      choice('EndPoint', StartingOrEndPointEnum, { hide: true }),
      choice('RouteType', RouteTypeEnum),
      choice('TransportationMode', TransportationModeEnum),
      choice('ConveyanceType', ConveyanceTypeEnum),
      choice('DeliveryMode', DeliveryModeEnum),
      choice('PaymentMode', PaymentModeEnum),
      time('OfferOperationTime', { field: 'operationTime' }),
      text('OfferNumber'),
      longText('AttachNote'),
      longText('Remark'),
      creation,
      lastModification,
    ]),
    priceSection('Fee', 'fee'),
    priceSection('Cost', 'cost'),
    section(
      'FinancialAccountingSection',
      [1, 2, 3, 4, 5, 6].flatMap((n) => [
        longText(`OfferCostOverview${n}`, { field: `costOverview${n}` }),
        longText(`OfferCostAccounting${n}`, { field: `costAccounting${n}` }),
      ]),
      { titleTpl: 'total' },
    ),
  ],
};
