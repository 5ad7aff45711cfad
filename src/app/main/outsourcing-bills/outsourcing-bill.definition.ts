/*
 * Describes the layout of the outsourcing form: what is shown of the bill, the partner and
 * transport, the fees the partner asks, and the costs by which they are paid. The entries name
 * fields and templates that the form page fills in. A separate section with bill number and
 * operation time is added by the page, outside the customizable settings.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { OutsourcingTypeEnum } from '@api/finance/enums';
import { ChargeUnitEnum, TransportationModeEnum } from '@api/waybills/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { choice, drawn, longText, number, phone, region, section, text, time } from '@kiv/form/rows';
import { countTo } from '@kiv/format/count-to';
import { lowerFirst } from '@platform/first-letter';

/**
 * Numbers both the fee and the cost rows. It has to agree with feeFields in the rules, as a row
 * beyond those would be shown but left out of the totals.
 */
const numbers = countTo(8);

/** Something of the bill that is handed on. It is no value of the form: a layout that requires it can't stop a save. */
const billValue = (title: string): KivFormElement => drawn(title, 'billValue', { params: lowerFirst(title) });

/**
 * The names in drawn rows and titleTpl must match the templates of the form page. The FeeAmount
 * row shows the field charge, the receivable that the page writes, and not the sum of the
 * partner's fees. The rows for cost6 to cost8 are marked as hidden, yet costTotal counts their
 * values too.
 */
export const OutsourcingBillEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.OutsourcingBillEdit,
  update: '2018-12-14T15:12:40+08:00',
  settings: [
    section('BillSection', [
      billValue('StartingPlace'),
      billValue('EndPlace'),
      billValue('RoutingPlace'),
      billValue('ReceiverName'),
      billValue('HasReceipts'),
      billValue('ReceiverMobilePhone'),
      billValue('ReceiverTelephone'),
      number('FeeAmount', { field: 'charge', readonly: true }),
      billValue('ReceiverAddress'),
      billValue('DeliveryMode'),
      drawn('ObjectPositions', 'objectPositions'),
      billValue('AttachNote'),
      billValue('Remark'),
    ]),
    section('OutsourcingBillSection', [
      text('PartnerName'),
      text('EndStation'),
      text('PartnerContact'),
      phone('PartnerMobilePhone'),
      phone('PartnerTelephone'),
      region('AdministrativeDivision', '', { hide: true }),
      text('PartnerAddress', { hide: true }),
      choice('OutsourcingType', OutsourcingTypeEnum, { readonly: true }),
      choice('TransportationMode', TransportationModeEnum),
      number('TransportationTerm'),
      text('OutsourcingBillNumber', { required: true }),
      choice('ChargeUnit', ChargeUnitEnum),
      number('UnitPrice'),
      longText('Remark'),
    ]),
    section(
      'OutsourcingBillFeeSection',
      numbers.map((n) => number(`OutsourcingBillFee${n}`, { field: `fee${n}` })),
      { titleTpl: 'feeSection' },
    ),
    section(
      'OutsourcingBillCostSection',
      [
        choice('OutsourcingPaymentMode', []),
        ...numbers.map((n) => number(`OutsourcingBillCost${n}`, { field: `cost${n}`, hide: n > 5 })),
      ],
      { titleTpl: 'costSection' },
    ),
  ],
};

/** What stands above the customizable part, whatever a layout says. */
export const fixedSection = section('', [
  billValue('BillNumber'),
  time('OutsourcingBillOperationTime', { field: 'operationTime' }),
]);
