/*
 * Defines the inputs of three operations that act on many settlements at once: settling, invoicing
 * and writing off. Each adds its own details to a common branch, time and list of ids.
 */
import { dateTime, id, memberOf, number, plainList, record, text, type Id } from '@api/core/record';
import type {
  AccountingDirectionEnum,
  AccountingSubjectEnum,
  AccountingSubjectLevel2Enum,
  AccountingTypeEnum,
  PaymentTypeEnum,
  SettlementTypeEnum,
} from './enums';

/**
 * Must precede the classes, which spread it as the module loads. The list holds bare ids, not
 * records.
 */
const batch = { branchId: id, operationTime: dateTime, idList: plainList<Id>() };

export class SettleSettlementDto extends record({
  ...batch,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  relatedPerson: text,
  remark: text,
}) {}

export class InvoiceSettlementDto extends record({
  ...batch,
  paymentDays: number,
  invoiceNumber: text,
  invoiceRemark: text,
}) {}

/**
 * The first two subject levels are enum members, while the third is free text given as a code and
 * a name.
 */
export class WriteOffSettlementDto extends record({
  ...batch,
  accountingDirection: memberOf<typeof AccountingDirectionEnum>(),
  accountingType: memberOf<typeof AccountingTypeEnum>(),
  accountingSubjectLevel1: memberOf<typeof AccountingSubjectEnum>(),
  accountingSubjectLevel2: memberOf<typeof AccountingSubjectLevel2Enum>(),
  accountingSubjectLevel3Code: text,
  accountingSubjectLevel3Name: text,
  voucherNumber: text,
  manualVoucher: text,
  acquittanceNumber: text,
  invoiceNumber: text,
  checkNumber: text,
  summary: text,
}) {}
