import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { countTo } from '@kiv/format/count-to';
import { lowerFirst } from '@platform/first-letter';

/** Half as wide as the label, unless it says otherwise. */
const cell = (title: string, options?: Partial<KivFormElement>): KivFormElement => ({
  title,
  field: lowerFirst(title),
  width: 12,
  ...options,
});

/** What the label of a bill says, in a table of 24 columns. Tenants and users arrange it like any form. */
export const LCLBillPrint: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.LCLBillPrint,
  update: '2019-07-31T17:14:48+08:00',
  settings: [
    // Logo and code stand above the table, which only keeps their places.
    { title: 'Logo', width: 12, titleWidth: 0 },
    { title: 'QRCode', width: 12, titleWidth: 0 },
    cell('BillNumber'),
    cell('CargoName'),
    cell('StartingPlace'),
    cell('EndPlace'),
    cell('RoutingPlace'),
    cell('CargoNumber'),
    cell('SenderName'),
    cell('SenderMobilePhone'),
    cell('SenderTelephone'),
    cell('ReceiverName'),
    cell('ReceiverMobilePhone'),
    cell('ReceiverTelephone'),
    cell('SenderAddress', { width: 24, hide: true }),
    cell('ReceiverAddress', { width: 24 }),
    cell('CustomerCode', { hide: true }),
    cell('BankAccountName', { hide: true }),
    cell('BankAccount', { hide: true }),
    cell('DepositBank', { hide: true }),
    cell('RouteType', { field: 'routeTypeName', hide: true }),
    cell('TransportationTerm', { hide: true }),
    cell('TransportationAGName', { hide: true }),
    cell('TransportationAGContact', { hide: true }),
    cell('PaymentMode', { field: 'paymentModeName' }),
    ...countTo(11).map((n) => cell(`BillCharge${n}`, { field: `charge${n}`, hide: n > 5 })),
    cell('TransportationMode', { field: 'transportationModeName' }),
    cell('HasReceipts', { field: 'hasReceiptsLString', configurable: false }),
    cell('DeliveryMode', { field: 'deliveryModeName' }),
    cell('DeliveryInstruction', { field: 'deliveryInstructionLString', configurable: false }),
    cell('InvoiceTermType', { field: 'invoiceTermTypeName', hide: true }),
    cell('InvoiceTerm', { hide: true }),
    cell('BillFeeRemark', { field: 'feeRemark', titleWidth: 3, hide: true }),
    cell('AttachNote'),
    cell('Remark'),
    // Room for the receiver's signature.
    { title: 'ReceiverConfirmation', width: 24 },
  ],
};
