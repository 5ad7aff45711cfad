/*
 * Describes a voucher as a list row and holds the field set that the edit and save records spread
 * as well. The enums come in as types, which vanish on compiling, so this module doesn't load them
 * at run time.
 */
import { actorNames, approvalFields, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type {
  AccountingDirectionEnum,
  AccountingSubjectEnum,
  AccountingSubjectLevel2Enum,
  AccountingTypeEnum,
  VoucherSourceEnum,
  VoucherWordEnum,
} from './enums';
import { flagTexts } from './field-groups';

/**
 * Spread into the list, edit and save records, so renaming a key here changes all three. memberOf
 * gets its enum just as a type argument and thus can't compare a value with the members at run
 * time.
 */
export const accountingVoucherFields = {
  billId: id,
  transportationId: id,
  settlementId: id,
  incomeId: id,
  outgoId: id,
  voucherSource: memberOf<typeof VoucherSourceEnum>(),
  voucherWord: memberOf<typeof VoucherWordEnum>(),
  voucherWordNumber: json,
  accountingDirection: memberOf<typeof AccountingDirectionEnum>(),
  accountingType: memberOf<typeof AccountingTypeEnum>(),
  accountingSubjectLevel1: memberOf<typeof AccountingSubjectEnum>(),
  accountingSubjectLevel2: memberOf<typeof AccountingSubjectLevel2Enum>(),
  accountingSubjectLevel3Code: text,
  accountingSubjectLevel3Name: text,
  amount: number,
  income: number,
  outgo: number,
  balance: number,
  voucherNumber: text,
  manualVoucher: text,
  acquittanceNumber: text,
  invoiceNumber: text,
  checkNumber: text,
  summary: text,
};

/**
 * Each of the six enum fields from the shared set has a matching text field here, such as
 * voucherSource with voucherSourceName.
 */
export class AccountingVoucherListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalFields,
  operationTime: dateTime,
  ...actorNames,
  rowNumber: number,
  ...accountingVoucherFields,
  voucherSourceName: text,
  voucherWordName: text,
  accountingDirectionName: text,
  accountingTypeName: text,
  accountingSubjectLevel1Name: text,
  accountingSubjectLevel2Name: text,
  ...flagTexts,
  ...auditTrail,
}) {}
export class PagedResultDtoOfAccountingVoucherListDto extends paged(() => AccountingVoucherListDto) {}
