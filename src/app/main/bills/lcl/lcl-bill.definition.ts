import { DeliveryModeEnum, InvoiceTermTypeEnum, RouteTypeEnum, TransportationModeEnum } from '@api/waybills/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { KivDateTimeFieldComponent } from '@kiv/form/fields/date-time/date-time-field.component';
import { regionItem } from '../shared/region-item';

const text = (title: string, field: string): KivFormElement => ({ title, field });
const phone = (title: string, field: string): KivFormElement => ({ title, field, inputMode: 'tel' });
const number = (title: string, field: string): KivFormElement => ({ title, field, type: 'number' });
const longText = (title: string, field: string): KivFormElement => ({ title, field, type: 'textarea' });
const choice = (title: string, field: string, options: object): KivFormElement => ({
  title,
  field,
  type: 'select',
  options,
});
const hidden = (item: KivFormElement): KivFormElement => ({ ...item, hide: true });
const charges = (...numbers: number[]): KivFormElement[] => numbers.map((n) => number(`BillCharge${n}`, `charge${n}`));

export const LCLBillEdit: KivFormDefinition = {
  update: '2019-07-31T17:14:48+08:00',
  settings: [
    text('StartingPlace', 'startingPlace'),
    text('EndPlace', 'endPlace'),
    text('RoutingPlace', 'routingPlace'),
    text('CargoNumber', 'cargoNumber'),
    text('SenderName', 'senderName'),
    phone('SenderMobilePhone', 'senderMobilePhone'),
    phone('SenderTelephone', 'senderTelephone'),
    text('ReceiverName', 'receiverName'),
    phone('ReceiverMobilePhone', 'receiverMobilePhone'),
    phone('ReceiverTelephone', 'receiverTelephone'),
    hidden(regionItem('SenderAdministrativeDivision', 'sender')),
    hidden(text('SenderAddress', 'senderAddress')),
    regionItem('ReceiverAdministrativeDivision', 'receiver'),
    text('ReceiverAddress', 'receiverAddress'),
    text('CustomerCode', 'customerCode'),
    text('BankAccountName', 'bankAccountName'),
    { ...text('BankAccount', 'bankAccount'), inputMode: 'numeric' },
    text('DepositBank', 'depositBank'),
    choice('RouteType', 'routeType', RouteTypeEnum),
    text('TransportationTerm', 'transportationTerm'),
    text('TransportationAGName', 'transportationAGName'),
    text('TransportationAGContact', 'transportationAGContact'),
    { title: 'Cargoes', fieldTpl: 'cargoesTable', configurable: false },
    choice('PaymentMode', 'paymentMode', []),
    ...charges(1, 2, 3, 4, 5),
    ...charges(6, 7, 8, 9, 10, 11).map(hidden),
    choice('TransportationMode', 'transportationMode', TransportationModeEnum),
    { title: 'HasReceipts', field: 'hasReceipts', fieldTpl: 'hasReceipts', configurable: false },
    choice('DeliveryMode', 'deliveryMode', DeliveryModeEnum),
    { title: 'DeliveryInstruction', field: 'deliveryInstruction', type: 'checkbox', configurable: false },
    hidden(choice('InvoiceTermType', 'invoiceTermType', InvoiceTermTypeEnum)),
    hidden(number('InvoiceTerm', 'invoiceTerm')),
    hidden(text('BillFeeRemark', 'feeRemark')),
    longText('AttachNote', 'attachNote'),
    longText('Remark', 'remark'),
  ],
};

/** What stands around the customizable part, whatever a layout says. */
export function withFixedItems(items: KivFormElement[], isStored: boolean): KivFormElement[] {
  return [
    text('BillNumber', 'billNumber'),
    { title: 'BillOperationTime', field: 'operationTime', fieldComponent: KivDateTimeFieldComponent },
    ...items,
    text('Salesman', 'salesman'),
    ...(isStored ? [{ ...text('Creator', 'creator'), readonly: true }] : []),
  ];
}
