/*
 * Describes outsourcing bills as list rows, alone or paired with their waybill, and holds the
 * field sets that other records reuse. The figures are spread into outsourcingBillFields, which in
 * turn goes into the list, edit and save records, so a figure added at the bottom of that chain
 * reaches all of them.
 */
import { actorNames, approvalFields, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, nested, number, paged, record, text } from '@api/core/record';
import { BillListDto } from '@api/waybills/bill-records';
import type { ChargeUnitEnum, TransportationModeEnum } from '@api/waybills/enums';
import type { OutsourcingPaymentModeEnum, OutsourcingTypeEnum } from './enums';
import { flagTexts, lastPrint, region } from './field-groups';

/** What is received for the bill (charges), what the partner asks (fees) and how that is paid (costs). */
export const outsourcingBillFigures = {
  charge1: number,
  charge2: number,
  charge3: number,
  charge4: number,
  charge5: number,
  charge6: number,
  charge7: number,
  charge8: number,
  charge: number,
  fee1: number,
  fee2: number,
  fee3: number,
  fee4: number,
  fee5: number,
  fee6: number,
  fee7: number,
  fee8: number,
  feeAmount: number,
  cost1: number,
  cost2: number,
  cost3: number,
  cost4: number,
  cost5: number,
  cost6: number,
  cost7: number,
  cost8: number,
  costAmount: number,
  balance: number,
  counterBalance: number,
};

/**
 * Spreads the figures last, so a figure with the same name as a field above would replace it. The
 * filter doesn't use this set but lists its own fields, so a new field that should be searchable
 * has to be added there too.
 */
export const outsourcingBillFields = {
  billId: id,
  partnerId: id,
  partnerName: text,
  partnerContact: text,
  partnerMobilePhone: text,
  partnerTelephone: text,
  partnerAddress: text,
  endStation: text,
  outsourcingType: memberOf<typeof OutsourcingTypeEnum>(),
  transportationMode: memberOf<typeof TransportationModeEnum>(),
  chargeUnit: memberOf<typeof ChargeUnitEnum>(),
  outsourcingPaymentMode: memberOf<typeof OutsourcingPaymentModeEnum>(),
  unitPrice: number,
  transportationTerm: number,
  outsourcingBillNumber: text,
  externalNumber: text,
  externalTenancyName: text,
  attachNote: text,
  remark: text,
  ...outsourcingBillFigures,
};

/** A bill that the branch has handed on to a partner. */
export class OutsourcingBillListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...approvalFields,
  operationTime: dateTime,
  ...region,
  ...lastPrint,
  ...actorNames,
  rowNumber: number,
  ...outsourcingBillFields,
  outsourcingTypeName: text,
  transportationModeName: text,
  chargeUnitName: text,
  outsourcingPaymentModeName: text,
  ...flagTexts,
  isCompletedLString: text,
  isReceiverConfirmedLString: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfOutsourcingBillListDto extends paged(() => OutsourcingBillListDto) {}

/**
 * Keeps the two rows apart under outsourcingBill and bill, the same two keys as in the combined
 * filter. A value is thus read as row.outsourcingBill.remark, not row.remark.
 */
export class OutsourcingBillAndBillListDto extends record({
  outsourcingBill: nested(() => OutsourcingBillListDto),
  bill: nested(() => BillListDto),
}) {}
/**
 * The arrow reads the row class when it is called, not when it is written.
 */
export class PagedResultDtoOfOutsourcingBillAndBillListDto extends paged(() => OutsourcingBillAndBillListDto) {}
