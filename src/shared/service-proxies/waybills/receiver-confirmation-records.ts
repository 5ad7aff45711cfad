/*
 * Describes a receiver's confirmation of a delivery in the shapes for listing, editing and saving,
 * and the pages of the lists. What these shapes have in common stands once, in a plain object that
 * is spread into each.
 */
import { dateTime, flag, id, json, nested, number, paged, record, text } from '@api/core/record';
import { CloudStorageRecordInfo } from '@api/app-services/cloud-storage-records';
import { actorNames, auditTrail } from '@api/common/field-groups';
import { BillListDto } from './bill-records';

/**
 * A field added here appears in the list, edit and save records at once; one meant for a single
 * shape belongs in that class.
 */
const confirmationFields = {
  operationTime: dateTime,
  billId: id,
  charge: number,
  receiver: text,
  receiverIDNumber: text,
  receivedBy: text,
  receivedByIDNumber: text,
  receivedByReceiver: json,
  mark: json,
  appraise: json,
  transportationDGName: text,
  transportationDGContact: text,
  transferInformation: text,
  remark: text,
  signature: json,
};

export class ReceiverConfirmationListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  ...confirmationFields,
  ...auditTrail,
}) {}
export class PagedResultDtoOfReceiverConfirmationListDto extends paged(() => ReceiverConfirmationListDto) {}

/**
 * Nests both records instead of merging them, since both may carry names such as remark.
 */
export class ReceiverConfirmationAndBillListDto extends record({
  receiverConfirmation: nested(() => ReceiverConfirmationListDto),
  bill: nested(() => BillListDto),
}) {}
export class PagedResultDtoOfReceiverConfirmationAndBillListDto extends paged(
  () => ReceiverConfirmationAndBillListDto,
) {}

/**
 * Unlike the list row it has no rowNumber, but it brings the stored signature file's record along.
 */
export class EditReceiverConfirmationDto extends record({
  tenantId: id,
  branchId: id,
  row: json,
  isAnyAuditedPropertyChanged: flag,
  ...actorNames,
  ...confirmationFields,
  electronicSignature: nested(() => CloudStorageRecordInfo),
  ...auditTrail,
}) {}

/**
 * Leaves out the actor names and the audit trail, and so names its own id. The flag about the
 * receipt exists in this shape only.
 */
export class CreateOrUpdateReceiverConfirmationDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...confirmationFields,
  receiptIsTakenBackFromReceiver: flag,
  id,
}) {}
