import { Injectable } from '@angular/core';
import { body, plainListResult, post, recordList, service } from '@api/core/service';
import { DailySettlementStatistic, type GetSettlementStatisticsInput } from './settlement-statistic-records';

// Provided nowhere: no screen uses it.
@Injectable({ providedIn: 'root' })
export class SettlementStatisticServiceProxy extends service('SettlementStatistic', {
  getSettlementStatisticsData: post(
    (input: GetSettlementStatisticsInput) => body(input),
    recordList(DailySettlementStatistic),
  ),
  getSettlementStatisticsObject: post((input: GetSettlementStatisticsInput) => body(input), plainListResult<unknown>()),
}) {}
