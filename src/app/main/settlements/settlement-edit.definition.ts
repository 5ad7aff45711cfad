/*
 * Declares the sections and rows of the settlement form as plain data for EditSettlementPage. Rows
 * spread with the fixed options can be read but not changed; the notes and the invoice rows stay
 * open for entry. The page refers to rows by section and row name to hide them or give them
 * buttons, so renaming one here means changing the marks there.
 */
import { CustomizedFormSettingEnum } from '@api/app-services/enums';
import { SettlementTypeEnum } from '@api/finance/enums';
import { PaymentUnitEnum } from '@api/waybills/enums';
import type { KivFormDefinition } from '@kiv/form/definition';
import { choice, creation, drawn, flag, lastModification, longText, number, section, text, time } from '@kiv/form/rows';

/** What others enter. */
const fixed = { readonly: true, configurable: false };

/**
 * Two names here must match templates of the edit page: lastPaymentTime draws its own row, and
 * invoiceSection draws the section heading with the receipt information. TransportationCostRemark
 * names its field, costRemark, explicitly because the two differ.
 */
export const SettlementEdit: KivFormDefinition = {
  setting: CustomizedFormSettingEnum.SettlementEdit,
  update: '2019-07-27T16:24:14+08:00',
  settings: [
    section('CheckSection', 'checkSection'),
    section('ApprovalSection', 'approvalSection'),
    section('BascicSection', [
      choice('SettlementType', SettlementTypeEnum, fixed),
      choice('PaymentUnit', PaymentUnitEnum, fixed),
      text('WrittenOff', fixed),
      text('UnwrittenOff', fixed),
      text('ReceivableAmount', fixed),
      text('Received', fixed),
      text('Unreceived', fixed),
      text('PayableAmount', fixed),
      text('Paid', fixed),
      text('Unpaid', fixed),
      drawn('LastPaymentTime', 'lastPaymentTime', fixed),
      text('BatchNumber', fixed),
      longText('AttachNote'),
      longText('Remark'),
      creation,
      lastModification,
    ]),
    section('ReimbursementSection', [
      text('Partner', fixed),
      text('Contact', fixed),
      text('TransportationName', fixed),
      longText('TransportationCostRemark', { field: 'costRemark', ...fixed }),
      longText('ReimbursementRemark', fixed),
    ]),
    section(
      'InvoiceSection',
      [
        flag('IsInvoiced'),
        time('LastInvoiceTime'),
        number('InvoiceAmount'),
        number('PaymentDays', { placeholder: '应在指定天数内结清已开票金额', fieldAppend: 'Day' }),
        text('InvoiceNumber'),
        longText('InvoiceRemark'),
      ],
      { titleTpl: 'invoiceSection' },
    ),
  ],
};
