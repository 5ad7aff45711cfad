import { PositionTypeEnum } from '@api/waybills/enums';

/** What the guard and the screens read of each main route. */
export const mainRouteData = {
  dashboard: { permission: 'Pages.Tenant.Dashboard' },
  'appointment-orders': { permission: 'Pages.Tenant.AppointmentOrders' },
  'outsourcing-bill-bills': { permission: 'Pages.Tenant.OutsourcingBills' },
  'settlement-bills': { permission: 'Pages.Tenant.Settlements' },
  'settlement-transportations': { permission: 'Pages.Tenant.Settlements' },
  'settlement-outsourcing-bills': { permission: 'Pages.Tenant.Settlements' },
  'ss-stocks': { permission: 'Pages.Tenant.SSStocks', fromPositionType: PositionTypeEnum.SSStock },
  'es-stocks': { permission: 'Pages.Tenant.ESStocks', fromPositionType: PositionTypeEnum.ESStock },
  'ss-agents': { permission: 'Pages.Tenant.SSAgents', fromPositionType: PositionTypeEnum.SSAgent },
  'es-agents': { permission: 'Pages.Tenant.ESAgents', fromPositionType: PositionTypeEnum.ESAgent },
  bills: { permission: 'Pages.Tenant.Bills' },
  offers: { permission: 'Pages.Tenant.Offers' },
  transportations: { permission: 'Pages.Tenant.Transportations' },
  incomes: { permission: 'Pages.Tenant.Incomes' },
  outgoes: { permission: 'Pages.Tenant.Outgoes' },
  drivers: { permission: 'Pages.Tenant.Drivers' },
  trucks: { permission: 'Pages.Tenant.Trucks' },
  warehouses: { permission: 'Pages.Tenant.Warehouses' },
  reimbursements: { permission: 'Pages.Tenant.Reimbursements' },
  'business-overview': { permission: 'Pages.Tenant.Statistics' },
  settings: {},
} as const;
