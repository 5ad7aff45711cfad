export enum FriendshipState {
  Accepted = 1,
  Blocked = 2,
}

export enum ChatSide {
  Sender = 1,
  Receiver = 2,
}

export enum ChatMessageReadState {
  Unread = 1,
  Read = 2,
}

export enum EditionPaymentType {
  NewRegistration = 0,
  BuyNow = 1,
  Upgrade = 2,
  Extend = 3,
}

export enum PaymentPeriodType {
  Daily = 1,
  Weekly = 7,
  Monthly = 30,
  Annual = 365,
}

export enum SubscriptionPaymentGatewayType {
  Paypal = 1,
  Stripe = 2,
  AliPay = 6,
  WeChatPay = 7,
  UnionPay = 8,
  JD = 9,
}

export enum SubscriptionPaymentStatus {
  NotPaid = 1,
  Paid = 2,
  Failed = 3,
  Cancelled = 4,
  Completed = 5,
}

export enum PaymentSceneEnum {
  None = 0,
  ScanCodeCharge = 1,
  AppScanCodeCharge = 2,
  ScanCodePay = 3,
  App = 4,
}

export enum OrderStateEnum {
  None = 0,
  NOTPAY = 1,
  USERPAYING = 2,
  PAYSUCCESS = 3,
  PAYERROR = 4,
  CLOSED = 5,
  FINISHED = 6,
  FULLREFUND = 7,
  PARTIALREFUND = 8,
  FULLREFUNDSUCCESS = 9,
  PARTIALREFUNDSUCCESS = 10,
}

export enum OrderClosedReasonEnum {
  None = 0,
  PaidFailed = 1,
  PaidTimeout = 2,
  ManualOperation = 3,
}

export enum RefundStateEnum {
  None = 0,
  PROCESSING = 1,
  REFUNDSUCCESS = 2,
  REFUNDFAIL = 3,
  REFUNDCLOSE = 4,
  CHANGE = 5,
}

export enum WFNotificationTypeEnum {
  None = 0,
  IBecameOwnerOfIssue = 1,
  MyRequestChangedState = 2,
  IssueIOwnedGoesToState = 3,
}

export enum WFComparisonTypeEnum {
  None = 0,
  GreaterThan = 1,
  GreaterThanEqual = 2,
  LessThan = 3,
  LessThanEqual = 4,
  Equals = 5,
  NotEquals = 6,
  IsBlank = 7,
  IsNotBlank = 8,
  In = 9,
  NotIn = 10,
}
