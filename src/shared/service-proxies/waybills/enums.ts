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

export enum StartingOrEndPointEnum {
  None = 0,
  Station = 1,
  Door = 2,
}

export enum RouteTypeEnum {
  None = 0,
  StationToStation = 1,
  StationToDoor = 2,
  DoorToStation = 3,
  DoorToDoor = 4,
}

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

export enum CargoTypeEnum {
  None = 0,
  CargoType1 = 1,
  CargoType2 = 2,
  CargoType3 = 3,
  CargoType4 = 4,
  CargoType5 = 5,
}
