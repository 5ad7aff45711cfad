export enum DriverTypeEnum {
  None = 0,
  DriverType1 = 1,
  DriverType2 = 2,
  DriverType3 = 3,
}

export enum TransportationServiceTypeEnum {
  None = 0,
  MainLine = 1,
  AcceptGoods = 2,
  DeliverGoods = 3,
  ShortDistanceConnection = 4,
}

export enum ApportionTypeEnum {
  None = 0,
  LineNumber = 1,
  NumberOfPackage = 2,
  TransportationRevenue = 3,
}

export enum TransportationTypeEnum {
  None = 0,
  Highway = 1,
  Railway = 2,
  Waterway = 3,
  Airway = 4,
}

export enum TruckTypeEnum {
  None = 0,
  TruckType1 = 1,
  TruckType2 = 2,
  TruckType3 = 3,
}

export enum TruckSourceEnum {
  None = 0,
  TruckSource1 = 1,
  TruckSource2 = 2,
  TruckSource3 = 3,
}

export enum WarehouseTypeEnum {
  None = 0,
  WarehouseType1 = 1,
  WarehouseType2 = 2,
  WarehouseType3 = 3,
}
