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
import { addFields, type KivFormDefinition, type KivFormElement } from '@kiv/form/definition';
import { KivDateTimeFieldComponent } from '@kiv/form/fields/date-time/date-time-field.component';
import { regionItem } from '../shared/region-item';

const choice = (title: string, options: object): KivFormElement => ({ title, type: 'select', options });
const number = (title: string): KivFormElement => ({ title, type: 'number' });
const phone = (title: string): KivFormElement => ({ title, inputMode: 'tel' });
const longText = (title: string): KivFormElement => ({ title, type: 'textarea' });
const drawn = (title: string, fieldTpl: string): KivFormElement => ({ title, fieldTpl });
const fixed = (title: string, fieldTpl: string): KivFormElement => ({ title, fieldTpl, configurable: false });

export const BillEdit: KivFormDefinition = {
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    { title: 'CheckSection', contentTpl: 'checkSection', hide: true },
    { title: 'ApprovalSection', contentTpl: 'approvalSection', hide: true },
    {
      title: 'SenderSection',
      content: [
        { title: 'SenderName', required: true },
        { title: 'SenderContact' },
        phone('SenderMobilePhone'),
        phone('SenderTelephone'),
        regionItem('SenderAdministrativeDivision', 'sender'),
        longText('SenderAddress'),
        { title: 'CustomerCode' },
        { title: 'BusinessCode', hide: true },
        { title: 'Salesman' },
      ],
    },
    {
      title: 'ReceiverSection',
      content: [
        { title: 'ReceiverName' },
        { title: 'ReceiverContact' },
        phone('ReceiverMobilePhone'),
        phone('ReceiverTelephone'),
        regionItem('ReceiverAdministrativeDivision', 'receiver'),
        longText('ReceiverAddress'),
      ],
    },
    {
      title: 'CargoSection',
      content: [
        { title: 'CargoName', required: true },
        { title: 'Packing', required: true },
        { title: 'Size', required: true },
        number('NumberOfPackage'),
        number('NetWeight'),
        number('GrossWeight'),
        { ...number('Volume'), fieldAppend: 'M3' },
        number('InsuranceValue'),
        { ...number('DeliveryAmount'), hide: true },
        { ...choice('DeliveryUnit', DeliveryUnitEnum), hide: true },
        { ...number('ChargeAmount'), required: true },
        choice('ChargeUnit', ChargeUnitEnum),
      ],
    },
    {
      title: 'BascicSection',
      content: [
        { ...choice('CarrierType', CarrierTypeEnum), configurable: false },
        { ...choice('StartingPoint', StartingOrEndPointEnum), hide: true },
        { ...choice('EndPoint', StartingOrEndPointEnum), hide: true },
        choice('RouteType', RouteTypeEnum),
        { ...choice('TransportationMode', TransportationModeEnum), required: true },
        choice('DeliveryMode', DeliveryModeEnum),
        { title: 'BillOperationTime', field: 'operationTime', fieldComponent: KivDateTimeFieldComponent },
        { title: 'InternalNumber', hide: true },
        { title: 'ExternalNumber', hide: true },
        { title: 'BillNumber' },
        { title: 'StartingPlace', required: true },
        { title: 'EndPlace', required: true },
        { title: 'IsCompleted', type: 'checkbox' },
        choice('InvoiceTermType', InvoiceTermTypeEnum),
        number('InvoiceTerm'),
        longText('AttachNote'),
        longText('Remark'),
        fixed('Creation', 'creation'),
        fixed('LastModification', 'lastModification'),
      ],
    },
    {
      title: 'ReceiptSection',
      content: [
        { ...drawn('Receipt', 'hasReceipts'), field: 'hasReceipts' },
        { title: 'ReceiptNumber' },
        drawn('ReceiptState', 'receiptState'),
      ],
    },
    {
      title: 'OfferSection',
      content: [
        fixed('OfferOperationTime', 'offerOperationTime'),
        fixed('OfferNumber', 'offerNumber'),
        fixed('FeeCalculation', 'feeCalculation'),
        fixed('CostCalculation', 'costCalculation'),
      ],
    },
  ],
};
addFields(BillEdit.settings);
