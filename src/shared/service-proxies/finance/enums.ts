/**
 * Numeric codes for the finance records, which use them as field types. Each enum here has None at
 * 0, which is falsy, so a plain truth test can't tell None from an unset value.
 */
export enum VoucherSourceEnum {
  None = 0,
  VoucherSource1 = 1,
  VoucherSource2 = 2,
}

export enum AccountingDirectionEnum {
  None = 0,
  Income = 1,
  Outgo = 2,
}

export enum SettlementWarningTypeEnum {
  None = 0,
  SettlementWarningType1 = 1,
  SettlementWarningType2 = 2,
  SettlementWarningType3 = 3,
}

export enum PaymentTypeEnum {
  None = 0,
  AliPay = 1,
  WeChatPay = 2,
  UnionPay = 3,
  JD = 4,
  /**
   * The codes jump from 4 to 101, so they can't double as array positions.
   */
  Cash = 101,
  FuelCard = 102,
  Cheque = 103,
  AcceptanceBill = 104,
}

export enum OutsourcingTypeEnum {
  None = 0,
  OutsourcingType1 = 1,
  OutsourcingType2 = 2,
  OutsourcingType3 = 3,
}

export enum TimeIntervalEnum {
  None = 0,
  Hourly = 1,
  Daily = 2,
  Weekly = 3,
  Monthly = 4,
  Annually = 5,
}
