import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, dateTimeResult, get, none, plainResult, post, recordList, required, service } from '@api/core/service';
import { CloudStorageRecordInfo, GetUploadTokenResult } from './cloud-storage-records';
import type { CloudStorageObjectTypeEnum, CloudStorageResourceTypeEnum } from './enums';

@Injectable({ providedIn: 'root' })
export class CloudStorageRecordServiceProxy extends service('CloudStorageRecord', {
  getAppTenantPhotoList: get(
    (objectType: CloudStorageObjectTypeEnum, objectId?: Id) => ({ objectType: required(objectType), objectId }),
    recordList(CloudStorageRecordInfo),
  ),
  getPhotoList: get(
    (objectType: CloudStorageObjectTypeEnum, objectId?: Id) => ({ objectType: required(objectType), objectId }),
    recordList(CloudStorageRecordInfo),
  ),
  remove: post((input: unknown) => body(input)),
  removeList: post((input: unknown) => body(input)),
}) {}

@Injectable({ providedIn: 'root' })
export class CloudStorageTokenServiceProxy extends service('CloudStorageToken', {
  getUploadToken: get(
    (resourceType: CloudStorageResourceTypeEnum, objectType: CloudStorageObjectTypeEnum) => ({
      ResourceType: required(resourceType),
      ObjectType: required(objectType),
    }),
    GetUploadTokenResult,
  ),
  getFileDownLoadUrl: get((url?: string, e?: number | string) => ({ url, e }), plainResult<string>()),
  getUnixTimeStamp: get(none, plainResult<number>()),
  convertUnixTimeStampToDateTime: post((unixTimeStamp?: number) => ({ unixTimeStamp }), dateTimeResult),
}) {}
