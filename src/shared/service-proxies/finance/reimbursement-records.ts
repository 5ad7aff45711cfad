/*
 * Defines the fields common to reimbursement records, the row shown in lists and the page of such
 * rows.
 */
import { actorNames, approvalFields, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { ObjectTypeEnum, SettlementTypeEnum } from './enums';
import { flagTexts, lastPrint } from './field-groups';

/**
 * Spread into the list row and into both edit records, so a change here alters all three. It must
 * stand above the row class, because the spread reads it while the module loads.
 */
export const reimbursementFields = {
  billId: id,
  outsourcingBillId: id,
  transportationId: id,
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  amount: number,
  reimbursementType: text,
  accountType: text,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
};

export class ReimbursementListDto extends record({
  tenantId: id,
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  ...approvalFields,
  operationTime: dateTime,
  ...lastPrint,
  ...reimbursementFields,
  settlementTypeName: text,
  ...flagTexts,
  ...auditTrail,
}) {}
/**
 * Passes a function rather than the class, so the row class is looked up when that function is
 * called.
 */
export class PagedResultDtoOfReimbursementListDto extends paged(() => ReimbursementListDto) {}
