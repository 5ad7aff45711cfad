/**
 * Names the numbers that record fields and call arguments carry. Many of these enums have a member
 * with value 0, so a truthiness test would mistake it for a missing value.
 */
export enum TenantAvailabilityState {
  Available = 1,
  InActive = 2,
  NotFound = 3,
}

export enum TenantRoleTypeEnum {
  None = 0,
  Sender = 1,
  Receiver = 2,
  Driver = 3,
  AppointmentOrder = 4,
  ShuttleWorker = 5,
}

export enum EntityChangeType {
  Created = 0,
  Updated = 1,
  Deleted = 2,
}

export enum MailPriority {
  Normal = 0,
  Low = 1,
  High = 2,
}

/**
 * The options are bits that combine: OnSuccess | OnFailure gives 3.
 */
export enum DeliveryNotificationOptions {
  None = 0,
  OnSuccess = 1,
  OnFailure = 2,
  Delay = 4,
  Never = 134217728,
}

export enum TransferEncoding {
  QuotedPrintable = 0,
  Base64 = 1,
  SevenBit = 2,
  EightBit = 3,
  Unknown = -1,
}

export enum UserNotificationState {
  Unread = 0,
  Read = 1,
}

export enum NotificationSeverity {
  Info = 0,
  Success = 1,
  Warn = 2,
  Error = 3,
  Fatal = 4,
}

export enum TransferredMeaningTypeEnum {
  None = 0,
  Localization = 1,
  Enum = 2,
  CodeTable = 3,
  Weight = 4,
}

export enum SubscriptionPaymentType {
  Manual = 0,
  RecurringAutomatic = 1,
  RecurringManual = 2,
}

/**
 * All joins the three scopes: 1 | 2 | 4 = 7.
 */
export enum SettingScopes {
  Application = 1,
  Tenant = 2,
  User = 4,
  All = 7,
}
