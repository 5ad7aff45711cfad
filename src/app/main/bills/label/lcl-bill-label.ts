import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { BillListDto } from '@api/waybills/bill-records';
import type { KivFormDefinition, KivFormElement } from '@kiv/form/definition';
import { lowerFirst } from '@platform/first-letter';

type BillField = keyof BillListDto;

const half = (title: string, field?: BillField): KivFormElement => ({
  title,
  field: field ?? lowerFirst(title),
  width: 12,
});
const whole = (title: string): KivFormElement => ({ ...half(title), width: 24 });
const hidden = (item: KivFormElement): KivFormElement => ({ ...item, hide: true });
const fixed = (item: KivFormElement): KivFormElement => ({ ...item, configurable: false });
const charges = (...numbers: number[]): KivFormElement[] =>
  numbers.map((number) => half(`BillCharge${number}`, `charge${number}` as BillField));

/** What the label of a bill says, in a table of 24 columns. Tenants and users arrange it like any form. */
export const LCLBillPrint: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.LCLBillPrint,
  update: '2019-07-31T17:14:48+08:00',
  settings: [
    // Logo and code stand above the table, which only keeps their places.
    { title: 'Logo', width: 12, titleWidth: 0 },
    { title: 'QRCode', width: 12, titleWidth: 0 },
    half('BillNumber'),
    half('CargoName'),
    half('StartingPlace'),
    half('EndPlace'),
    half('RoutingPlace'),
    half('CargoNumber'),
    half('SenderName'),
    half('SenderMobilePhone'),
    half('SenderTelephone'),
    half('ReceiverName'),
    half('ReceiverMobilePhone'),
    half('ReceiverTelephone'),
    hidden(whole('SenderAddress')),
    whole('ReceiverAddress'),
    hidden(half('CustomerCode')),
    hidden(half('BankAccountName')),
    hidden(half('BankAccount')),
    hidden(half('DepositBank')),
    hidden(half('RouteType', 'routeTypeName')),
    hidden(half('TransportationTerm')),
    hidden(half('TransportationAGName')),
    hidden(half('TransportationAGContact')),
    half('PaymentMode', 'paymentModeName'),
    ...charges(1, 2, 3, 4, 5),
    ...charges(6, 7, 8, 9, 10, 11).map(hidden),
    half('TransportationMode', 'transportationModeName'),
    fixed(half('HasReceipts', 'hasReceiptsLString')),
    half('DeliveryMode', 'deliveryModeName'),
    fixed(half('DeliveryInstruction', 'deliveryInstructionLString')),
    hidden(half('InvoiceTermType', 'invoiceTermTypeName')),
    hidden(half('InvoiceTerm')),
    hidden({ ...half('BillFeeRemark', 'feeRemark'), titleWidth: 3 }),
    half('AttachNote'),
    half('Remark'),
    // Room for the receiver's signature.
    { title: 'ReceiverConfirmation', width: 24 },
  ],
};
