import { id, memberOf, number, record, text } from '@api/core/record';
import type { CloudStorageObjectTypeEnum, CloudStorageResourceTypeEnum } from './enums';

/** A stored file. */
export class CloudStorageRecordInfo extends record({
  tenantId: id,
  appUserId: id,
  key: text,
  downLoadUrl: text,
  resourceType: memberOf<typeof CloudStorageResourceTypeEnum>(),
  objectType: memberOf<typeof CloudStorageObjectTypeEnum>(),
  id,
}) {}

export class GetUploadTokenResult extends record({ token: text, expireHours: number }) {}
