/*
 * Describes an outgo as a list row and the page that holds such rows.
 */
import { actorNames, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { ObjectTypeEnum, PaymentTypeEnum, SettlementTypeEnum } from './enums';

/**
 * Declares rowNumber, outRefundNo and the two type names, which the edit and save records don't
 * list themselves. Code that needs these should start from the list row.
 */
export class OutgoListDto extends record({
  tenantId: id,
  branchId: id,
  objectId: id,
  objectType: memberOf<typeof ObjectTypeEnum>(),
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  operationTime: dateTime,
  paymentType: memberOf<typeof PaymentTypeEnum>(),
  settlementType: memberOf<typeof SettlementTypeEnum>(),
  outRefundNo: text,
  outgoType: text,
  accountType: text,
  amount: number,
  relatedPerson: text,
  relatedObject: text,
  remark: text,
  paymentTypeName: text,
  settlementTypeName: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfOutgoListDto extends paged(() => OutgoListDto) {}
