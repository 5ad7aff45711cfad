/*
 * Field sets that the finance records spread into their own shapes, so a change here reaches each
 * record using the set.
 */
import { auditFilters, deleterFilters } from '@api/common/field-groups';
import { dateTime, id, number, text } from '@api/core/record';

/** Display texts of the check and approval flags. */
export const flagTexts = {
  isCheckedLString: text,
  isApproved1LString: text,
  isApproved2LString: text,
  isApproved3LString: text,
};

export const lastPrint = { lastPrinterUserId: id, lastPrintTime: dateTime, printTimes: number, lastPrinter: text };

export const region = {
  provinceCode: text,
  cityCode: text,
  countyCode: text,
  streetCode: text,
  provinceName: text,
  cityName: text,
  countyName: text,
  streetName: text,
};

/**
 * The queries spread this first, so a field of the same name declared later would win.
 */
export const branchAndAuditFilters = { branchId: id, ...auditFilters, ...deleterFilters };
