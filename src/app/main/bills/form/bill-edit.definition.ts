import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import {
  CarrierTypeEnum,
  ChargeUnitEnum,
  DeliveryModeEnum,
  DeliveryUnitEnum,
  InvoiceTermTypeEnum,
  RouteTypeEnum,
  StartingOrEndPointEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import type { KivFormDefinition } from '@kiv/form/definition';
import {
  choice,
  creation,
  drawn,
  flag,
  lastModification,
  longText,
  number,
  phone,
  region,
  section,
  tags,
  text,
  time,
} from '@kiv/form/rows';
import { ReceiptRowComponent } from '../shared/receipt-row.component';

/** How far the receipts have come on their way back to the sender. */
const receiptSteps = ['IsTakenBackFromReceiver', 'IsSentOff', 'IsTakenOver', 'IsDeliveredToSender'].map((step) => ({
  text: 'Receipt' + step,
  values: { ['receipt' + step]: true },
  otherwise: { ['receipt' + step]: false },
}));

export const BillEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.BillEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('CheckSection', 'checkSection', { hide: true }),
    section('ApprovalSection', 'approvalSection', { hide: true }),
    section('SenderSection', [
      text('SenderName', { required: true }),
      text('SenderContact'),
      phone('SenderMobilePhone'),
      phone('SenderTelephone'),
      region('SenderAdministrativeDivision', { prefix: 'sender' }),
      longText('SenderAddress'),
      text('CustomerCode'),
      text('BusinessCode', { hide: true }),
      text('Salesman'),
    ]),
    section('ReceiverSection', [
      text('ReceiverName'),
      text('ReceiverContact'),
      phone('ReceiverMobilePhone'),
      phone('ReceiverTelephone'),
      region('ReceiverAdministrativeDivision', { prefix: 'receiver' }),
      longText('ReceiverAddress'),
    ]),
    section('CargoSection', [
      text('CargoName', { required: true }),
      text('Packing', { required: true }),
      text('Size', { required: true }),
      number('NumberOfPackage'),
      number('NetWeight'),
      number('GrossWeight'),
      number('Volume', { fieldAppend: 'M3' }),
      number('InsuranceValue'),
      number('DeliveryAmount', { hide: true }),
      choice('DeliveryUnit', DeliveryUnitEnum, { hide: true }),
      number('ChargeAmount', { required: true }),
      choice('ChargeUnit', ChargeUnitEnum),
    ]),
    section('BascicSection', [
      choice('CarrierType', CarrierTypeEnum, { configurable: false }),
      choice('StartingPoint', StartingOrEndPointEnum, { hide: true }),
      choice('EndPoint', StartingOrEndPointEnum, { hide: true }),
      choice('RouteType', RouteTypeEnum),
      choice('TransportationMode', TransportationModeEnum, { required: true }),
      choice('DeliveryMode', DeliveryModeEnum),
      time('BillOperationTime', { field: 'operationTime' }),
      text('InternalNumber', { hide: true }),
      text('ExternalNumber', { hide: true }),
      text('BillNumber'),
      text('StartingPlace', { required: true }),
      text('EndPlace', { required: true }),
      flag('IsCompleted'),
      choice('InvoiceTermType', InvoiceTermTypeEnum),
      number('InvoiceTerm'),
      longText('AttachNote'),
      longText('Remark'),
      creation,
      lastModification,
    ]),
    section('ReceiptSection', [
      text('Receipt', { field: 'hasReceipts', component: ReceiptRowComponent }),
      text('ReceiptNumber'),
      tags('ReceiptState', receiptSteps),
    ]),
    section('OfferSection', [
      drawn('OfferOperationTime', 'offerOperationTime', { configurable: false }),
      drawn('OfferNumber', 'offerNumber', { configurable: false }),
      drawn('FeeCalculation', 'feeCalculation', { configurable: false }),
      drawn('CostCalculation', 'costCalculation', { configurable: false }),
    ]),
  ],
};
