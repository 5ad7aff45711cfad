/*
 * Defines the settlement fields in layers: notes and invoice details, then links and amounts, then
 * the full list row with its page. Paired amounts such as received and unreceived are separate
 * fields, and nothing here derives one from the other.
 */
import { actorNames, approvalFields, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { PaymentUnitEnum } from '@api/waybills/enums';
import type { SettlementTypeEnum, SettlementWarningTypeEnum } from './enums';
import { flagTexts } from './field-groups';

/**
 * Kept apart from the larger group because the save record spreads only this part. A field added
 * here thus appears in the list row, the edit record and the save record, while one added to the
 * group below reaches only the first two. It must be declared before that group, which spreads it
 * at load time.
 */
export const notesAndInvoice = {
  batchNumber: text,
  attachNote: text,
  remark: text,
  partner: text,
  contact: text,
  transportationName: text,
  costRemark: text,
  reimbursementRemark: text,
  isInvoiced: flag,
  lastInvoiceTime: dateTime,
  paymentDays: number,
  invoiceAmount: number,
  invoiceNumber: text,
  invoiceRemark: text,
};

/** What the listed and the edited settlement have in common beside approval and audit. */
export const settlementFields = {
  billId: id,
  outsourcingBillId: id,
  transportationId: id,
  accountingVoucherId: id,
  incomeId: id,
  outgoId: id,
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  paymentUnit: memberOf<typeof PaymentUnitEnum>(),
  amount: number,
  writtenOff: number,
  unwrittenOff: number,
  receivableAmount: number,
  received: number,
  unreceived: number,
  payableAmount: number,
  paid: number,
  unpaid: number,
  lastPaymentTime: dateTime,
  paymentDeadline: dateTime,
  ...notesAndInvoice,
};

/** One charge or cost of a bill, a transportation or an outsourcing bill. */
export class SettlementListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalFields,
  operationTime: dateTime,
  ...actorNames,
  rowNumber: number,
  isWarningConfirmed: flag,
  ...settlementFields,
  settlementTypeName: text,
  paymentUnitName: text,
  ...flagTexts,
  isInvoicedLString: text,
  settlementWarningType: memberOf<typeof SettlementWarningTypeEnum>(),
  warningTip: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfSettlementListDto extends paged(() => SettlementListDto) {}
