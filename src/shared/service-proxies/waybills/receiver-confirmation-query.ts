/*
 * Describes the filters for searching receiver confirmations, alone or together with their bills.
 */
import { dateTime, flag, id, json, nested, number, record, text } from '@api/core/record';
import { auditFilters, deleterFilters, exportFields, pagingFields } from '@api/common/field-groups';
import { GetBillsInput } from './bill-query';

/**
 * Fields ending in From and To are the two ends of a range. The shared groups are spread between
 * the own fields, and a name that occurs twice keeps its later definition.
 */
export class GetReceiverConfirmationsInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  exactMatch: flag,
  billId: id,
  chargeFrom: number,
  chargeTo: number,
  receiver: text,
  receiverIDNumber: text,
  receivedBy: text,
  receivedByIDNumber: text,
  receivedByReceiver: json,
  mark: json,
  markFrom: number,
  markTo: number,
  appraise: json,
  transportationDGName: text,
  transportationDGContact: text,
  transferInformation: text,
  remark: text,
  signature: json,
  ...exportFields,
  distinctPropertyName: text,
  filter: text,
  ...pagingFields,
}) {}

/**
 * Keeps the two sets of filters apart, so equal names in them don't clash.
 */
export class GetReceiverConfirmationAndBillsInput extends record({
  receiverConfirmation: nested(() => GetReceiverConfirmationsInput),
  bill: nested(() => GetBillsInput),
}) {}
