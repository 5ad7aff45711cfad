import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, required, service } from '@api/core/service';
import type { JPushTypeEnum } from './enums';
import { PagedResultDtoOfSendJPushListDto } from './jpush-records';

@Injectable({ providedIn: 'root' })
export class JPushServiceProxy extends service('JPush', {
  sendNotification: post(
    (alias?: string, registrationId?: string, title?: string, alert?: string, input?: unknown) =>
      body(input, { alias, registrationId, title, alert }),
    plainResult<unknown>(),
  ),
  sendMessage: post(
    (alias?: string, registrationId?: string, title?: string, content?: string, input?: unknown) =>
      body(input, { alias, registrationId, title, content }),
    plainResult<unknown>(),
  ),
  handleJPushReport: post(none),
  sendNotificationToUser: post(
    (userId?: Id, title?: string, alert?: string, input?: unknown) => body(input, { userId, title, alert }),
    plainResult<unknown>(),
  ),
  sendNotificationToPhoneNumber: post(
    (phoneNumber?: string, title?: string, alert?: string, input?: unknown) =>
      body(input, { phoneNumber, title, alert }),
    plainResult<unknown>(),
  ),
  sendMessageToUser: post(
    (userId?: Id, title?: string, content?: string, input?: unknown) => body(input, { userId, title, content }),
    plainResult<unknown>(),
  ),
  sendMessageToPhoneNumber: post(
    (phoneNumber?: string, title?: string, content?: string, input?: unknown) =>
      body(input, { phoneNumber, title, content }),
    plainResult<unknown>(),
  ),
  uploadLocationOnce: post((userId?: Id, input?: unknown) => body(input, { userId }), plainResult<unknown>()),
  uploadLocationOnceByPhoneNumber: post(
    (phoneNumber?: string, input?: unknown) => body(input, { phoneNumber }),
    plainResult<unknown>(),
  ),
  startUploadLocationPersistantly: post(
    (userId?: Id, input?: unknown) => body(input, { userId }),
    plainResult<unknown>(),
  ),
  startUploadLocationPersistantlyByPhoneNumber: post(
    (phoneNumber?: string, input?: unknown) => body(input, { phoneNumber }),
    plainResult<unknown>(),
  ),
  stopUploadLocationPersistantly: post(
    (userId?: Id, input?: unknown) => body(input, { userId }),
    plainResult<unknown>(),
  ),
  stopUploadLocationPersistantlyByPhoneNumber: post(
    (phoneNumber?: string, input?: unknown) => body(input, { phoneNumber }),
    plainResult<unknown>(),
  ),
  uploadContacts: post((userId?: Id, input?: unknown) => body(input, { userId }), plainResult<unknown>()),
  uploadContactsByPhoneNumber: post(
    (phoneNumber?: string, input?: unknown) => body(input, { phoneNumber }),
    plainResult<unknown>(),
  ),
  getSendJPushs: get(
    (
      userId: Id | undefined,
      jPushType: JPushTypeEnum,
      sorting?: string,
      maxResultCount?: number,
      skipCount?: number,
    ) => ({
      UserId: userId,
      JPushType: required(jPushType),
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfSendJPushListDto,
  ),
}) {}
