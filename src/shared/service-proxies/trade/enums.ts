export enum AppointmentOrderTypeEnum {
  None = 0,
  NetworkOrder = 1,
  CustomerServiceOrder = 2,
}

export enum CustomerTypeEnum {
  None = 0,
  CustomerType1 = 1,
  CustomerType2 = 2,
  CustomerType3 = 3,
}

export enum CustomerSourceEnum {
  None = 0,
  CustomerSource1 = 1,
  CustomerSource2 = 2,
  CustomerSource3 = 3,
}

export enum CustomerStatusEnum {
  None = 0,
  CustomerStatus1 = 1,
  CustomerStatus2 = 2,
  CustomerStatus3 = 3,
  CustomerStatus4 = 4,
  CustomerStatus5 = 5,
}

export enum CredentialTypeEnum {
  None = 0,
  IDCard = 1,
  Passport = 2,
  DriverLicense = 3,
  BusinessLicense = 4,
}

export enum PartnerTypeEnum {
  None = 0,
  PartnerType1 = 1,
  PartnerType2 = 2,
  PartnerType3 = 3,
  PartnerType4 = 4,
  PartnerType5 = 5,
  PartnerType6 = 6,
}

export enum ConveyanceTypeEnum {
  None = 0,
  ConveyanceType1 = 1,
  ConveyanceType2 = 2,
  ConveyanceType3 = 3,
  ConveyanceType4 = 4,
  ConveyanceType5 = 5,
  ConveyanceType6 = 6,
  ConveyanceType7 = 7,
  ConveyanceType8 = 8,
  ConveyanceType9 = 9,
  ConveyanceType10 = 10,
  ConveyanceType11 = 11,
  ConveyanceType12 = 12,
  ConveyanceType13 = 13,
  ConveyanceType14 = 14,
  ConveyanceType15 = 15,
  ConveyanceType16 = 16,
  ConveyanceType17 = 17,
  ConveyanceType18 = 18,
  ConveyanceType19 = 19,
  ConveyanceType20 = 20,
}
