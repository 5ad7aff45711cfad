import { Injectable } from '@angular/core';
import type { Dayjs } from '@platform/date';
import { get, none, required, service } from '@api/core/service';
import {
  GetDailySalesOutput,
  GetDashboardDataOutput,
  GetEditionTenantStatisticsOutput,
  GetExpiringTenantsOutput,
  GetGeneralStatsOutput,
  GetIncomeStatisticsDataOutput,
  GetMemberActivityOutput,
  GetProfitShareOutput,
  GetRecentTenantsOutput,
  GetRegionalStatsOutput,
  GetSalesSummaryOutput,
  GetTopStatsOutput,
  TopStatsData,
} from '@api/tenancy/dashboard-records';
import type { ChartDateInterval, SalesSummaryDatePeriod } from '@api/tenancy/enums';

@Injectable({ providedIn: 'root' })
export class HostDashboardServiceProxy extends service('HostDashboard', {
  getTopStatsData: get(
    (startDate?: Dayjs, endDate?: Dayjs) => ({ StartDate: startDate, EndDate: endDate }),
    TopStatsData,
  ),
  getRecentTenantsData: get(none, GetRecentTenantsOutput),
  getSubscriptionExpiringTenantsData: get(none, GetExpiringTenantsOutput),
  getIncomeStatistics: get(
    (incomeStatisticsDateInterval: ChartDateInterval, startDate?: Dayjs, endDate?: Dayjs) => ({
      IncomeStatisticsDateInterval: required(incomeStatisticsDateInterval),
      StartDate: startDate,
      EndDate: endDate,
    }),
    GetIncomeStatisticsDataOutput,
  ),
  getEditionTenantStatistics: get(
    (startDate?: Dayjs, endDate?: Dayjs) => ({ StartDate: startDate, EndDate: endDate }),
    GetEditionTenantStatisticsOutput,
  ),
}) {}

@Injectable({ providedIn: 'root' })
export class TenantDashboardServiceProxy extends service('TenantDashboard', {
  getMemberActivity: get(none, GetMemberActivityOutput),
  getDashboardData: get(
    (salesSummaryDatePeriod: SalesSummaryDatePeriod) => ({ SalesSummaryDatePeriod: required(salesSummaryDatePeriod) }),
    GetDashboardDataOutput,
  ),
  getTopStats: get(none, GetTopStatsOutput),
  getProfitShare: get(none, GetProfitShareOutput),
  getDailySales: get(none, GetDailySalesOutput),
  getSalesSummary: get(
    (salesSummaryDatePeriod: SalesSummaryDatePeriod) => ({ SalesSummaryDatePeriod: required(salesSummaryDatePeriod) }),
    GetSalesSummaryOutput,
  ),
  getRegionalStats: get(none, GetRegionalStatsOutput),
  getGeneralStats: get(none, GetGeneralStatsOutput),
}) {}
