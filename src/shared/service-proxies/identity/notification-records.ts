/*
 * Declares the records for reading notifications and for changing which ones a user receives. A
 * UserNotification holds the state for one user and wraps the TenantNotification, which in turn
 * wraps its data. The two records have separate ids.
 */
import { dateTime, flag, id, json, listOf, mapOf, memberOf, nested, number, record, text } from '@api/core/record';
import type { NotificationSeverity, UserNotificationState } from './enums';

/**
 * The property values are unknown, so code that reads one must check its type first.
 */
export class NotificationData extends record({ type: json, properties: mapOf<unknown>() }) {}

/** A notification as published. */
export class TenantNotification extends record({
  tenantId: id,
  notificationName: text,
  data: nested(() => NotificationData),
  entityType: json,
  entityTypeName: text,
  entityId: id,
  severity: memberOf<typeof NotificationSeverity>(),
  creationTime: dateTime,
  id,
}) {}

/** A notification as delivered to one user. */
export class UserNotification extends record({
  tenantId: id,
  userId: id,
  state: memberOf<typeof UserNotificationState>(),
  notification: nested(() => TenantNotification),
  id,
}) {}

/**
 * Both counts come beside the items, because a request can limit the items to one page.
 */
export class GetNotificationsOutput extends record({
  unreadCount: number,
  totalCount: number,
  items: listOf(() => UserNotification),
}) {}

/** One kind of notification with the user's subscription to it. */
export class NotificationSubscriptionWithDisplayNameDto extends record({
  displayName: text,
  description: text,
  name: text,
  isSubscribed: flag,
}) {}

export class GetNotificationSettingsOutput extends record({
  receiveNotifications: flag,
  notifications: listOf(() => NotificationSubscriptionWithDisplayNameDto),
}) {}

/**
 * Holds only the name and the choice; the display texts of the subscription record above aren't
 * part of an update.
 */
export class NotificationSubscriptionDto extends record({ name: text, isSubscribed: flag }) {}

export class UpdateNotificationSettingsInput extends record({
  receiveNotifications: flag,
  notifications: listOf(() => NotificationSubscriptionDto),
}) {}
