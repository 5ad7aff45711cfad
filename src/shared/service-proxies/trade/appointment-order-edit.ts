import { CloudStorageRecordInfo } from '@api/app-services/cloud-storage-records';
import { auditTrail } from '@api/common/field-groups';
import { flag, id, json, listOf, record } from '@api/core/record';
import { orderFields } from '@api/trade/appointment-order-records';

export class EditAppointmentOrderDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...orderFields,
  photoList: listOf(() => CloudStorageRecordInfo),
  ...auditTrail,
}) {}

export class CreateOrUpdateAppointmentOrderDto extends record({
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...orderFields,
  id,
}) {}
