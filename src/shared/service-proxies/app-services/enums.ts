export enum CloudStorageResourceTypeEnum {
  None = 0,
  File = 1,
  Image = 2,
  Audio = 3,
  Video = 4,
}

export enum AutoNumberTypeEnum {
  None = 0,
  OfferNumber = 1,
  InternalNumber = 2,
  BillNumber = 3,
  TransportationNumber = 4,
  VoucherNumber = 5,
}

export enum SettingLevelEnum {
  None = 0,
  Tenant = 1,
  Branch = 2,
  User = 3,
  UserOrTenant = 4,
}

export enum JPushTypeEnum {
  None = 0,
  AppUser = 1,
  TenantUser = 2,
}

export enum NoteTypeEnum {
  None = 0,
  NoteType1 = 1,
  NoteType2 = 2,
  NoteType3 = 3,
  NoteType4 = 4,
  NoteType5 = 5,
  NoteType6 = 6,
}
