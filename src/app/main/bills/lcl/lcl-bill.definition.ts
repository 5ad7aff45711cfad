import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { DeliveryModeEnum, InvoiceTermTypeEnum, RouteTypeEnum, TransportationModeEnum } from '@api/waybills/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { countTo } from '@kiv/format/count-to';
import { choice, drawn, flag, longText, number, phone, region, text, time } from '@kiv/form/rows';
import { receipts } from '../receipt-field.component';

export const LCLBillEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.LCLBillEdit,
  update: '2019-07-31T17:14:48+08:00',
  settings: [
    text('StartingPlace'),
    text('EndPlace'),
    text('RoutingPlace'),
    text('CargoNumber'),
    text('SenderName'),
    phone('SenderMobilePhone'),
    phone('SenderTelephone'),
    text('ReceiverName'),
    phone('ReceiverMobilePhone'),
    phone('ReceiverTelephone'),
    region('SenderAdministrativeDivision', 'sender', { hide: true }),
    text('SenderAddress', { hide: true }),
    region('ReceiverAdministrativeDivision', 'receiver'),
    text('ReceiverAddress'),
    text('CustomerCode'),
    text('BankAccountName'),
    text('BankAccount', { inputMode: 'numeric' }),
    text('DepositBank'),
    choice('RouteType', RouteTypeEnum),
    text('TransportationTerm'),
    text('TransportationAGName'),
    text('TransportationAGContact'),
    drawn('Cargoes', 'cargoesTable', { configurable: false }),
    choice('PaymentMode', []),
    ...countTo(11).map((n) => number(`BillCharge${n}`, { field: `charge${n}`, hide: n > 5 })),
    choice('TransportationMode', TransportationModeEnum),
    receipts('HasReceipts', { configurable: false }),
    choice('DeliveryMode', DeliveryModeEnum),
    flag('DeliveryInstruction', { configurable: false }),
    choice('InvoiceTermType', InvoiceTermTypeEnum, { hide: true }),
    number('InvoiceTerm', { hide: true }),
    text('BillFeeRemark', { field: 'feeRemark', hide: true }),
    longText('AttachNote'),
    longText('Remark'),
  ],
};

const places = ['StartingPlace', 'EndPlace', 'RoutingPlace'];

/** What stands around the customizable part, whatever a layout says, with a choice of stations before each place. */
export function withFixedItems(items: KivFormElement[], isStored: boolean): KivFormElement[] {
  const stationOf = ({ title, field }: KivFormElement): KivFormElement =>
    choice(title.replace('Place', 'Station'), [], { field: field!.replace('Place', 'StationId') });
  return [
    text('BillNumber'),
    time('BillOperationTime', { field: 'operationTime' }),
    ...items.flatMap((item) => (places.includes(item.title) ? [stationOf(item), item] : [item])),
    text('Salesman'),
    ...(isStored ? [text('Creator', { readonly: true })] : []),
  ];
}
