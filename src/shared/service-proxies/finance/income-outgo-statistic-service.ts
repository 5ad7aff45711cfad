/*
 * Requests statistics on incomes and outgoes from two server services. The filters are the inputs
 * that the plain income and outgo lists take, so a screen can pass one filter object to the list
 * and to its statistics.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import { body, post, service } from '@api/core/service';
import type { GetIncomesInput } from './income-query';
import {
  IncomeStatistic,
  OutgoStatistic,
  PagedResultDtoOfIncomeStatistic,
  PagedResultDtoOfOutgoStatistic,
} from './income-outgo-statistic-records';
import type { GetOutgoesInput } from './outgo-query';

/**
 * The total and the summary each come back as a single IncomeStatistic, the list as a paged result
 * and the export as a FileDto.
 */
@Injectable({ providedIn: 'root' })
export class IncomeStatisticServiceProxy extends service('IncomeStatistic', {
  getIncomeStatisticsTotal: post((input: GetIncomesInput) => body(input), IncomeStatistic),
  getIncomeStatistics: post((input: GetIncomesInput) => body(input), PagedResultDtoOfIncomeStatistic),
  getIncomeStatisticsToExcel: post((input: GetIncomesInput) => body(input), FileDto),
  getIncomeSummary: post((input: GetIncomesInput) => body(input), IncomeStatistic),
}) {}

/**
 * Repeats the income table with GetOutgoesInput and OutgoStatistic. The tables are separate, so a
 * call added to one doesn't appear in the other.
 */
@Injectable({ providedIn: 'root' })
export class OutgoStatisticServiceProxy extends service('OutgoStatistic', {
  getOutgoStatisticsTotal: post((input: GetOutgoesInput) => body(input), OutgoStatistic),
  getOutgoStatistics: post((input: GetOutgoesInput) => body(input), PagedResultDtoOfOutgoStatistic),
  getOutgoStatisticsToExcel: post((input: GetOutgoesInput) => body(input), FileDto),
  getOutgoSummary: post((input: GetOutgoesInput) => body(input), OutgoStatistic),
}) {}
