/*
 * Builds the configuration that a client gets before its first screen, for one sample tenant. The
 * permissions are put together once, when the module loads, from the pages and from each pairing
 * of an entity with an action; the settings get their prefix when userConfiguration is called. Its
 * argument alone decides between a signed-in user and a visitor. Permissions, features and
 * settings hold strings, so 'true' and '30' stand where one might expect a boolean or a number.
 */
import { texts } from './texts';

const entities = [
  'Bills',
  'Offers',
  'AppointmentOrders',
  'OutsourcingBills',
  'Settlements',
  'Transportations',
  'Incomes',
  'Outgoes',
  'Reimbursements',
  'Drivers',
  'Trucks',
  'Warehouses',
];
/**
 * The empty first entry gives the permission for the entity itself: 'Pages.Tenant.Bills' next to
 * 'Pages.Tenant.Bills.Create'. An action added here is granted for all the entities, whether or
 * not it means anything there.
 */
const actions = [
  '',
  '.Create',
  '.Edit',
  '.Delete',
  '.Check',
  '.Uncheck',
  '.Approve1',
  '.Approve2',
  '.Approve3',
  '.Disapprove1',
  '.Disapprove2',
  '.Disapprove3',
  '.Reply',
  '.ConfirmWarning',
  '.ConfirmWarning1',
  '.ConfirmWarning2',
  '.ConfirmWarning3',
  '.DisconfirmWarning',
  '.DisconfirmWarning1',
  '.DisconfirmWarning2',
  '.DisconfirmWarning3',
];
/**
 * These are combined with no actions, so each gives a single permission.
 */
const pages = ['Dashboard', 'Statistics', 'SSStocks', 'ESStocks', 'SSAgents', 'ESAgents'];
/**
 * Singular, unlike the entities: 'Bill' becomes 'App.BillFeature', while the permission is
 * 'Pages.Tenant.Bills'. A new entity needs its entry in both lists if it has a feature.
 */
const features = [
  'AppointmentOrder',
  'Offer',
  'Bill',
  'Transportation',
  'OutsourcingBill',
  'SSStock',
  'ESStock',
  'SSAgent',
  'ESAgent',
  'Settlement',
  'Income',
  'Outgo',
  'Reimbursement',
];

/**
 * The 6 pages and 12 × 21 pairs make 258 names.
 */
const permissions = Object.fromEntries(
  [...pages, ...entities.flatMap((entity) => actions.map((action) => entity + action))].map((name) => [
    'Pages.Tenant.' + name,
    'true',
  ]),
);

/** The sample tenant's settings. */
const settings: Record<string, string> = {
  DefaultQueryDays: '30',
  BillMustBeCheckedBeforeApproved: 'true',
  DisplayCreateLCLBillButton: 'true',
  DisplayCreateBillButton: 'true',
  MonetaryUnit: '元',
  WeightUnitIsTon: 'true',
  MonetaryPrecision: '2',
  UnitPricePrecision: '4',
  NumberPrecision: '3',
  PercentPrecision: '2',
  MomentFormat: 'YYYY-MM-DD HH:mm:ss',
  BillAutoNumber: 'true',
  AutoCompleteChargeXFromFeeAmount: '1',
  BillDefaultCargoType: '1',
  BillDefaultChargeUnit: '3',
  BillDefaultDeliveryMode: '1',
  BillDefaultRouteType: '1',
  BillDefaultTransportationMode: '1',
  CargoNumberType: '1',
  OfferAutoNumber: 'true',
  OfferMustBeCheckedBeforeApproved: 'true',
  ApprovedOfferIsReadOnly: 'true',
  OfferDefaultCarrierType: '1',
  OfferDefaultChargeUnit: '3',
  OfferDefaultDeliveryMode: '1',
  OfferDefaultPaymentMode: '1',
  OfferDefaultRouteType: '1',
  OfferDefaultTransportationMode: '1',
  TransportationAutoNumber: 'true',
  TransportationDefaultTransportationType: '1',
  TransportationDefaultTransportationServiceType: '1',
  PaymentUnitIsRequiredWhenCostGreatThanZero: 'true',
  ChargesOfBillForReceiver: JSON.stringify({ charge2: true }),
  AutoCompleteCostXFromFeeAmount: '1',
  SettlementMustBeCheckedBeforeApproved: 'true',
  SettlementInvoiceAmountPaymentDays: '30',
  WarningQueryTimeSpan: '3',
  ReimbursementMustBeCheckedBeforeApproved: 'true',
  CheckedReimbursementIsReadOnly: 'true',
  ApprovedReimbursementIsReadOnly: 'true',
  DisplayReimbursementQueryConditionTabs: 'true',
  ReimbursementQueryConditionTabs: JSON.stringify(
    Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((status) => ['reimbursementStatus' + status, true])),
  ),
  DefaultReimbursementQueryConditionTabIndex: '0',
};

/** Where the sample tenant's clocks are. */
export const timeZone = 'Asia/Shanghai';

/** What the server tells a user, or a visitor, before the first screen. */
export function userConfiguration(user: string | undefined): object {
  // For an undefined or empty user the ids are null and no feature or permission is granted, yet
  // the names of all permissions and the settings are sent all the same. Any other name gets user
  // 57 of tenant 3. Both permission fields refer to the module's one object, so a change to it in
  // one result would show in later ones.
  return {
    multiTenancy: { isEnabled: true, ignoreFeatureCheckForHostUsers: false },
    session: user ? { userId: 57, tenantId: 3 } : { userId: null, tenantId: null },
    localization: {
      currentCulture: { name: 'zh-Hans', displayName: '简体中文' },
      currentLanguage: { name: 'zh-Hans', displayName: '简体中文' },
      sources: [
        { name: 'Nuv', type: 'MultiTenantLocalizationSource' },
        { name: 'AbpWeb', type: 'MultiTenantLocalizationSource' },
      ],
      values: { Nuv: texts, AbpWeb: { InternalServerError: '对不起，在处理您的请求期间，产生了一个服务器内部错误。' } },
    },
    features: {
      allFeatures: user ? Object.fromEntries(features.map((name) => [`App.${name}Feature`, { value: 'true' }])) : {},
    },
    auth: { allPermissions: permissions, grantedPermissions: user ? permissions : {} },
    setting: {
      values: Object.fromEntries(
        Object.entries(settings).map(([name, value]) => ['TenantSettingNames.' + name, value]),
      ),
    },
    clock: { provider: 'unspecifiedClockProvider' },
    timing: { timeZoneInfo: { iana: { timeZoneId: timeZone } } },
  };
}
