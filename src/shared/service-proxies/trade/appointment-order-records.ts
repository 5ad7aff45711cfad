import { auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { AppointmentOrderTypeEnum } from '@api/trade/enums';

/** What the orderer asks for, and the answer to it. */
export const orderFields = {
  tenantId: id,
  branchId: id,
  billId: id,
  appointmentOrderType: memberOf<typeof AppointmentOrderTypeEnum>(),
  passThroughSD: flag,
  acceptionTime: dateTime,
  passThroughED: flag,
  transportationTerm: number,
  collectionFee: number,
  remark: text,
  reply: text,
  hasReceipts: flag,
  receiptAmount: number,
  receiptCopy: number,
  cargoName: text,
  packing: text,
  size: text,
  numberOfPackage: number,
  netWeight: number,
  grossWeight: number,
  volume: number,
  insuranceValue: number,
  senderName: text,
  senderMobilePhone: text,
  senderTelephone: text,
  senderAddress: text,
  receiverName: text,
  receiverMobilePhone: text,
  receiverTelephone: text,
  receiverAddress: text,
};

export class AppointmentOrderListDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  appUserId: id,
  rowNumber: number,
  ...orderFields,
  appointmentOrderTypeName: text,
  isActiveLString: text,
  passThroughSDLString: text,
  passThroughEDLString: text,
  hasReceiptsLString: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfAppointmentOrderListDto extends paged(() => AppointmentOrderListDto) {}
