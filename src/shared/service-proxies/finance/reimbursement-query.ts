/*
 * Defines the filter for listing, totalling and exporting reimbursements, made of shared filter
 * groups and fields of its own.
 */
import { approvalFilters, exportFields, pagingFields } from '@api/common/field-groups';
import { EnumItem } from '@api/common/results';
import { dateTime, flag, id, listOf, memberOf, number, record, text } from '@api/core/record';
import type { ObjectTypeEnum, ReimbursementStatusEnum, SettlementTypeEnum } from './enums';
import { branchAndAuditFilters } from './field-groups';

/**
 * Ranges are pairs of independent fields: an amount range of 100 to 500 is amountFrom 100 and
 * amountTo 500. The settlement type exists both as one enum member and as a list of enum items,
 * two separate fields.
 */
export class GetReimbursementsInput extends record({
  ...branchAndAuditFilters,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  printTimesFrom: number,
  printTimesTo: number,
  exactMatch: flag,
  ...approvalFilters,
  billId: id,
  outsourcingBillId: id,
  transportationId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  settlementTypes: listOf(() => EnumItem),
  amountFrom: number,
  amountTo: number,
  reimbursementType: text,
  accountType: text,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
  ...exportFields,
  reimbursementStatus: memberOf<typeof ReimbursementStatusEnum>(),
  filter: text,
  ...pagingFields,
}) {}
