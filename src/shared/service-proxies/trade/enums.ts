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
