import { dateTime, id, json, listOf, number, plainList, record, text } from '@api/core/record';

/** The host's figures; the tenant's are `GetTopStatsOutput`. */
export class TopStatsData extends record({
  newTenantsCount: number,
  newSubscriptionAmount: number,
  dashboardPlaceholder1: number,
  dashboardPlaceholder2: number,
}) {}

export class RecentTenant extends record({ id, name: text, creationTime: dateTime }) {}

export class GetRecentTenantsOutput extends record({
  recentTenants: listOf(() => RecentTenant),
  recentTenantsDayCount: number,
  maxRecentTenantsShownCount: number,
  tenantCreationStartDate: dateTime,
}) {}

export class ExpiringTenant extends record({ tenantName: text, remainingDayCount: number }) {}

export class GetExpiringTenantsOutput extends record({
  expiringTenants: listOf(() => ExpiringTenant),
  subscriptionEndAlertDayCount: number,
  maxExpiringTenantsShownCount: number,
  subscriptionEndDateStart: dateTime,
  subscriptionEndDateEnd: dateTime,
}) {}

/** One point of the income chart. */
export class IncomeStastistic extends record({ label: text, date: dateTime, amount: number }) {}

export class GetIncomeStatisticsDataOutput extends record({ incomeStatistics: listOf(() => IncomeStastistic) }) {}

/** How many tenants have an edition. */
export class TenantEdition extends record({ label: text, value: number }) {}

export class GetEditionTenantStatisticsOutput extends record({ editionStatistics: listOf(() => TenantEdition) }) {}

export class MemberActivity extends record({ name: text, earnings: json, cases: json, closed: json, rate: json }) {}
export class GetMemberActivityOutput extends record({ memberActivities: listOf(() => MemberActivity) }) {}
export class SalesSummaryData extends record({ period: text, sales: number, profit: number }) {}

export class GetDashboardDataOutput extends record({
  totalProfit: number,
  newFeedbacks: number,
  newOrders: number,
  newUsers: number,
  salesSummary: listOf(() => SalesSummaryData),
  totalSales: number,
  revenue: number,
  expenses: number,
  growth: number,
  transactionPercent: number,
  newVisitPercent: number,
  bouncePercent: number,
  dailySales: plainList<unknown>(),
  profitShares: plainList<unknown>(),
}) {}

export class GetTopStatsOutput extends record({
  totalProfit: number,
  newFeedbacks: number,
  newOrders: number,
  newUsers: number,
}) {}

export class GetProfitShareOutput extends record({ profitShares: plainList<unknown>() }) {}
export class GetDailySalesOutput extends record({ dailySales: plainList<unknown>() }) {}

export class GetSalesSummaryOutput extends record({
  totalSales: number,
  revenue: number,
  expenses: number,
  growth: number,
  salesSummary: listOf(() => SalesSummaryData),
}) {}

export class RegionalStatCountry extends record({
  countryName: text,
  sales: number,
  change: plainList<unknown>(),
  averagePrice: number,
  totalPrice: number,
}) {}

export class GetRegionalStatsOutput extends record({ stats: listOf(() => RegionalStatCountry) }) {}

export class GetGeneralStatsOutput extends record({
  transactionPercent: number,
  newVisitPercent: number,
  bouncePercent: number,
}) {}
