/**
 * Gives names to the numeric codes that describe a bill, its cargo, its charges and where the
 * goods are. The values are written out, so moving a line changes nothing, while renumbering a
 * member changes the meaning of numbers already stored or sent. Each enum has None = 0, which is
 * falsy: a plain truthiness test can't tell None from undefined. These enums also exist at runtime
 * and map both ways, so CarrierTypeEnum[2] gives 'FCL', and Object.values returns names and
 * numbers mixed.
 */
export enum CarrierTypeEnum {
  None = 0,
  LCL = 1,
  FCL = 2,
  Warehousing = 3,
  Outsource = 4,
}

export enum BillStateEnum {
  None = 0,
  BillState1 = 1,
  BillState2 = 2,
  BillState3 = 3,
  BillState4 = 4,
  BillState5 = 5,
  BillState6 = 6,
  BillState7 = 7,
  BillState8 = 8,
}

/**
 * One end of a route. RouteTypeEnum names the pairs of these two ends.
 */
export enum StartingOrEndPointEnum {
  None = 0,
  Station = 1,
  Door = 2,
}

/**
 * Numbers the pairs with the start counting first: (start - 1) * 2 + end in the values of
 * StartingOrEndPointEnum. Door to station is (2 - 1) * 2 + 1 = 3.
 */
export enum RouteTypeEnum {
  None = 0,
  StationToStation = 1,
  StationToDoor = 2,
  DoorToStation = 3,
  DoorToDoor = 4,
}

export enum TransportationModeEnum {
  None = 0,
  TransportationMode1 = 1,
  TransportationMode2 = 2,
  TransportationMode3 = 3,
  TransportationMode4 = 4,
  TransportationMode5 = 5,
  TransportationMode6 = 6,
  TransportationMode7 = 7,
}

/**
 * The two Transfer modes lie 2 above their plain counterparts: SelfFetch 1 and TransferSelfFetch
 * 3.
 */
export enum DeliveryModeEnum {
  None = 0,
  SelfFetch = 1,
  DirectDelivery = 2,
  TransferSelfFetch = 3,
  TransferDelivery = 4,
}

export enum InvoiceTermTypeEnum {
  None = 0,
  InvoiceTermType1 = 1,
  InvoiceTermType2 = 2,
  InvoiceTermType3 = 3,
}

export enum DeliveryUnitEnum {
  None = 0,
  DeliveryUnit1 = 1,
  DeliveryUnit2 = 2,
  DeliveryUnit3 = 3,
  DeliveryUnit4 = 4,
  DeliveryUnit5 = 5,
  DeliveryUnit6 = 6,
  DeliveryUnit7 = 7,
  DeliveryUnit8 = 8,
  DeliveryUnit9 = 9,
  DeliveryUnit10 = 10,
  DeliveryUnit11 = 11,
}

export enum ChargeUnitEnum {
  None = 0,
  ChargeUnit1 = 1,
  ChargeUnit2 = 2,
  ChargeUnit3 = 3,
  ChargeUnit4 = 4,
  ChargeUnit5 = 5,
  ChargeUnit6 = 6,
  ChargeUnit7 = 7,
  ChargeUnit8 = 8,
  ChargeUnit9 = 9,
  ChargeUnit10 = 10,
  ChargeUnit11 = 11,
}

/**
 * Ends at 10, whereas DeliveryUnitEnum and ChargeUnitEnum run to 11, so a number can't be carried
 * over unchecked.
 */
export enum PaymentUnitEnum {
  None = 0,
  PaymentUnit1 = 1,
  PaymentUnit2 = 2,
  PaymentUnit3 = 3,
  PaymentUnit4 = 4,
  PaymentUnit5 = 5,
  PaymentUnit6 = 6,
  PaymentUnit7 = 7,
  PaymentUnit8 = 8,
  PaymentUnit9 = 9,
  PaymentUnit10 = 10,
}

/**
 * Its members are called BillCharge, not PaymentMode, so a search for the enum's own name won't
 * find them.
 */
export enum PaymentModeEnum {
  None = 0,
  BillCharge1 = 1,
  BillCharge2 = 2,
  BillCharge3 = 3,
  BillCharge4 = 4,
  BillCharge5 = 5,
  BillCharge6 = 6,
  BillCharge7 = 7,
  BillCharge8 = 8,
  BillCharge9 = 9,
  BillCharge10 = 10,
  BillCharge11 = 11,
  BillCharge12 = 12,
  BillCharge13 = 13,
  BillCharge14 = 14,
  BillCharge15 = 15,
  BillCharge16 = 16,
}

export enum BillWarningTypeEnum {
  None = 0,
  BillWarningType1 = 1,
  BillWarningType2 = 2,
  BillWarningType3 = 3,
}

export enum BillWarningLevelEnum {
  None = 0,
  BillWarningLevel1 = 1,
  BillWarningLevel2 = 2,
  BillWarningLevel3 = 3,
}

export enum BillStatusEnum {
  None = 0,
  BillStatus1 = 1,
  BillStatus2 = 2,
  BillStatus3 = 3,
  BillStatus4 = 4,
  BillStatus5 = 5,
  BillStatus6 = 6,
  BillStatus7 = 7,
  BillStatus8 = 8,
  BillStatus9 = 9,
  BillStatus10 = 10,
}

/**
 * Four steps in pairs: an odd value says that the step is still open, the even one after it that
 * it is done, as with NotSentOff 3 and SentOff 4.
 */
export enum ReceiptStatusEnum {
  None = 0,
  NotTakenBackFromReceiver = 1,
  TakenBackFromReceiver = 2,
  NotSentOff = 3,
  SentOff = 4,
  NotTakenOver = 5,
  TakenOver = 6,
  NotDeliveredToSender = 7,
  DeliveredToSender = 8,
}

export enum BillFeeEnum {
  None = 0,
  BillFee1 = 1,
  BillFee2 = 2,
  BillFee3 = 3,
  BillFee4 = 4,
  BillFee5 = 5,
  BillFee6 = 6,
  BillFee7 = 7,
  BillFee8 = 8,
  BillFee9 = 9,
  BillFee10 = 10,
  BillFee11 = 11,
  BillFee12 = 12,
  BillFee13 = 13,
  BillFee14 = 14,
  BillFee15 = 15,
  BillFee16 = 16,
}

export enum CargoTypeEnum {
  None = 0,
  CargoType1 = 1,
  CargoType2 = 2,
  CargoType3 = 3,
  CargoType4 = 4,
  CargoType5 = 5,
}

/**
 * The values jump from 12 to 21, so code must not count through them or take the highest value for
 * the number of members.
 */
export enum PositionTypeEnum {
  None = 0,
  Sender = 1,
  Receiver = 2,
  SSStock = 3,
  ESStock = 4,
  SSAgent = 5,
  ESAgent = 6,
  Transportation = 7,
  Warehouse = 8,
  RSStock = 9,
  RSAgent = 10,
  AGStock = 11,
  DGStock = 12,
  ShuttleWorker = 21,
  Outsourcer = 22,
}

export enum CargoLossTypeEnum {
  None = 0,
  CargoLossType1 = 1,
  CargoLossType2 = 2,
  CargoLossType3 = 3,
  CargoLossType4 = 4,
  CargoLossType5 = 5,
  CargoLossType6 = 6,
  CargoLossType7 = 7,
  CargoLossType8 = 8,
  CargoLossType9 = 9,
  CargoLossType10 = 10,
}

export enum TransportationStatusEnum {
  None = 0,
  TransportationStatus1 = 1,
  TransportationStatus2 = 2,
  TransportationStatus3 = 3,
  TransportationStatus4 = 4,
  TransportationStatus5 = 5,
  TransportationStatus6 = 6,
  TransportationStatus7 = 7,
  TransportationStatus8 = 8,
  TransportationStatus9 = 9,
  TransportationStatus10 = 10,
  TransportationStatus11 = 11,
  TransportationStatus12 = 12,
}
