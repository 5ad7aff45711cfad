/*
 * Defines the form for a plain bill as data: hidden check and approval sections, the shared
 * consignment sections, then basics, receipt and offer. Most rows name an input, while those made
 * with `drawn` name a template that the form page supplies. The page also refers to sections and
 * rows by title, so both files have to agree on these names.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import {
  CarrierTypeEnum,
  DeliveryModeEnum,
  InvoiceTermTypeEnum,
  RouteTypeEnum,
  StartingOrEndPointEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import { consignmentForm } from '@freight/consignment-form';
import type { KivFormDefinition } from '@kiv/form/definition';
import {
  choice,
  creation,
  drawn,
  flag,
  lastModification,
  longText,
  number,
  section,
  tags,
  text,
  time,
} from '@kiv/form/rows';
import { receipts } from '../receipt-field.component';
import { receiptSteps } from '../receipt-steps';

/**
 * `calculation` is one template used twice, told apart by `params`, which is 'fee' or 'cost'.
 * Section titles act as keys: the form page marks `OfferSection` and `BascicSection-BillNumber`,
 * so the spelling `BascicSection` can't be changed in one place alone. Each receipt step brings
 * its own pair of values, true under `values` and false under `otherwise`, for a field such as
 * `receipt` plus the step's name, so one step's tag doesn't touch another's field.
 */
export const BillEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.BillEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('CheckSection', 'checkSection', { hide: true }),
    section('ApprovalSection', 'approvalSection', { hide: true }),
    ...consignmentForm('SenderName', 'ChargeAmount'),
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
      receipts('Receipt'),
      text('ReceiptNumber'),
      tags(
        'ReceiptState',
        receiptSteps.map((step) => ({
          text: 'Receipt' + step,
          values: { ['receipt' + step]: true },
          otherwise: { ['receipt' + step]: false },
        })),
      ),
    ]),
    section('OfferSection', [
      drawn('OfferOperationTime', 'offerOperationTime', { configurable: false }),
      drawn('OfferNumber', 'offerNumber', { configurable: false }),
      drawn('FeeCalculation', 'calculation', { configurable: false, params: 'fee' }),
      drawn('CostCalculation', 'calculation', { configurable: false, params: 'cost' }),
    ]),
  ],
};
