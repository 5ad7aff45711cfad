import * as api from './index';
import { enumerations } from './enumerations';

/** The server's services with the number of their operations. */
const catalogue: Record<string, number> = {
  Account: 10,
  AppUserTenantRole: 1,
  AuditLog: 7,
  Branch: 5,
  Caching: 3,
  CommonLookup: 3,
  Email: 1,
  Language: 11,
  Notification: 7,
  OrganizationUnit: 13,
  Permission: 1,
  Profile: 17,
  PropertyAuditLog: 1,
  Role: 4,
  Session: 2,
  Timing: 2,
  TokenAuth: 13,
  User: 11,
  UserLink: 4,
  UserLogin: 1,
  AutoNumber: 1,
  CloudStorageRecord: 4,
  CloudStorageToken: 4,
  CustomizedSetting: 10,
  Enum: 2,
  FrontEndVersion: 4,
  JPush: 16,
  Note: 4,
  OCRToken: 1,
  Sms: 4,
  Speech: 3,
  SpeechToken: 1,
  ValidationCode: 2,
  WebLog: 2,
  WeixinJSSDK: 2,
  WeiXinSettings: 3,
  YunManMan: 4,
  YunManManSettings: 3,
  Appraise: 9,
  Bill: 46,
  BillStatistic: 7,
  Cargo: 3,
  CargoLoss: 17,
  CargoName: 7,
  Packing: 7,
  PositionCargoBill: 4,
  PositionCargoBillStatistic: 7,
  ReceiverConfirmation: 12,
  AppointmentOrder: 9,
  Company: 7,
  Contact: 4,
  Customer: 7,
  LinePrice: 7,
  Offer: 13,
  Partner: 7,
  Driver: 7,
  LocationRecord: 3,
  MoveObjectPosition: 2,
  ObjectPosition: 11,
  PositionCargoTransportation: 4,
  Transportation: 18,
  TransportationStatistic: 4,
  Truck: 7,
  Warehouse: 7,
  WeiXinLocationRecord: 2,
  AccountingVoucher: 14,
  Income: 7,
  IncomeStatistic: 4,
  Outgo: 7,
  OutgoStatistic: 4,
  OutsourcingBill: 18,
  OutsourcingBillStatistic: 3,
  PayableStatistic: 3,
  ReceivableStatistic: 3,
  ReceiverPayableStatistic: 3,
  ReceiverReceivableStatistic: 3,
  Reimbursement: 14,
  Settlement: 29,
  SettlementStatistic: 2,
  CompanyRegistration: 4,
  Edition: 8,
  HostDashboard: 5,
  HostSettings: 3,
  Tenant: 11,
  TenantDashboard: 8,
  TenantRegistration: 3,
  TenantSettings: 24,
  UiCustomizationSettings: 5,
  Chat: 3,
  DashboardCustomization: 9,
  DemoUiComponents: 6,
  Friendship: 5,
  Install: 3,
  Invoice: 2,
  Payment: 21,
  PaymentOrder: 5,
  PaymentRefund: 5,
  PaymentSettings: 5,
  PayPalPayment: 2,
  StripePayment: 4,
  Subscription: 2,
  TenantPaymentSettings: 6,
  WFNotificationSetting: 2,
  WFNotificationTemplate: 4,
  WFOwnerGroup: 10,
  WFState: 6,
  WFTransition: 6,
  WorkFlow: 6,
};

describe('the catalogue', () => {
  const exported = api as unknown as Record<string, { prototype?: object; fields?: object }>;

  it('has every service with all its operations', () => {
    const found = Object.keys(catalogue).map((name) => {
      const methods = Object.getPrototypeOf(exported[name + 'ServiceProxy'].prototype);
      return [name, Object.keys(methods).filter((method) => !method.startsWith('process')).length];
    });
    expect(Object.fromEntries(found)).toEqual(catalogue);
  });

  it('has every record and finds every enumeration by its name', () => {
    expect(Object.values(exported).filter((value) => value.fields)).toHaveLength(519);
    expect(Object.keys(enumerations)).toHaveLength(89);
    expect(
      Object.keys(enumerations['PaymentTypeEnum']!)
        .filter((key) => isNaN(Number(key)))
        .join(),
    ).toBe('None,AliPay,WeChatPay,UnionPay,JD,Cash,FuelCard,Cheque,AcceptanceBill');
  });
});
