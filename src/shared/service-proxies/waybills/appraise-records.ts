import { flag, id, json, listOf, nested, number, paged, record, text } from '@api/core/record';
import { CloudStorageRecordInfo } from '@api/app-services/cloud-storage-records';
import { auditFilters, auditTrail, exportFields, pagingFields } from '@api/common/field-groups';

const appraisalFields = {
  tenantId: id,
  billId: id,
  title: text,
  content: text,
  mark1: json,
  mark2: json,
  mark3: json,
  isSender: flag,
  senderMobilePhone: text,
  isReceiver: flag,
  receiverMobilePhone: text,
  signature: json,
};

export class GetAppraisesInput extends record({
  ...auditFilters,
  exactMatch: flag,
  tenantId: id,
  billId: id,
  title: text,
  content: text,
  mark1From: number,
  mark1To: number,
  mark2From: number,
  mark2To: number,
  mark3From: number,
  mark3To: number,
  isSender: flag,
  senderMobilePhone: text,
  isReceiver: flag,
  receiverMobilePhone: text,
  hasSignature: flag,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}

export class AppraiseListDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  rowNumber: number,
  ...appraisalFields,
  isSenderLString: text,
  isReceiverLString: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfAppraiseListDto extends paged(() => AppraiseListDto) {}

export class EditAppraiseDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...appraisalFields,
  electronicSignature: nested(() => CloudStorageRecordInfo),
  photoList: listOf(() => CloudStorageRecordInfo),
  ...auditTrail,
}) {}

export class CreateOrUpdateAppraiseDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...appraisalFields,
  id,
}) {}
