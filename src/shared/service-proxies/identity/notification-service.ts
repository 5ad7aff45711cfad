/*
 * Declares the calls that read, mark and delete a user's notifications and exchange the
 * notification settings. Listing and bulk deletion take the same state and date filters, but only
 * listing has paging.
 */
import { Injectable } from '@angular/core';
import { EntityDtoOfGuid } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, none, post, put, remove, service } from '@api/core/service';
import type { Dayjs } from '@platform/date';
import type { UserNotificationState } from './enums';
import {
  GetNotificationSettingsOutput,
  GetNotificationsOutput,
  UpdateNotificationSettingsInput,
} from './notification-records';

/**
 * Unread is 0, so callers must pass it explicitly; leaving the state out gives undefined, which is
 * no state at all. Calling deleteAllUserNotifications with no arguments leaves all three filters
 * undefined, so narrow it with a state or dates when only some should go.
 */
@Injectable({ providedIn: 'root' })
export class NotificationServiceProxy extends service('Notification', {
  getUserNotifications: get(
    (
      state?: UserNotificationState,
      startDate?: Dayjs,
      endDate?: Dayjs,
      maxResultCount?: number,
      skipCount?: number,
    ) => ({
      State: state,
      StartDate: startDate,
      EndDate: endDate,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    GetNotificationsOutput,
  ),
  setAllNotificationsAsRead: post(none),
  setNotificationAsRead: post((input: EntityDtoOfGuid) => body(input)),
  getNotificationSettings: get(none, GetNotificationSettingsOutput),
  updateNotificationSettings: put((input: UpdateNotificationSettingsInput) => body(input)),
  deleteNotification: remove((id?: Id) => ({ Id: id })),
  deleteAllUserNotifications: remove((state?: UserNotificationState, startDate?: Dayjs, endDate?: Dayjs) => ({
    State: state,
    StartDate: startDate,
    EndDate: endDate,
  })),
}) {}
