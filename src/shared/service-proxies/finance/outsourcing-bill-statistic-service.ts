/*
 * Describes the calls that fetch outsourcing bill statistics as a total, as a page of rows and as
 * an Excel file. All three take the ordinary bill filter, so one filter object can serve them all.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import { body, post, service } from '@api/core/service';
import type { GetOutsourcingBillsInput } from './outsourcing-bill-query';
import {
  OutsourcingBillStatistic,
  PagedResultDtoOfOutsourcingBillStatistic,
} from './outsourcing-bill-statistic-records';

/**
 * The total is read with the row class itself, so it has the same fields as a row of the page.
 */
@Injectable({ providedIn: 'root' })
export class OutsourcingBillStatisticServiceProxy extends service('OutsourcingBillStatistic', {
  getOutsourcingBillStatisticsTotal: post((input: GetOutsourcingBillsInput) => body(input), OutsourcingBillStatistic),
  getOutsourcingBillStatistics: post(
    (input: GetOutsourcingBillsInput) => body(input),
    PagedResultDtoOfOutsourcingBillStatistic,
  ),
  getOutsourcingBillStatisticsToExcel: post((input: GetOutsourcingBillsInput) => body(input), FileDto),
}) {}
