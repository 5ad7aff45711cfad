import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import type { GetBillsInput } from './bill-query';
import { BillStatistic, PagedResultDtoOfBillStatistic } from './bill-statistic-records';

@Injectable({ providedIn: 'root' })
export class BillStatisticServiceProxy extends service('BillStatistic', {
  getBillStatisticsTotal1: post((input: unknown) => body(input), BillStatistic),
  getBillStatistics1: post((input: unknown) => body(input), PagedResultDtoOfBillStatistic),
  getBillStatisticsToExcel1: post((input: unknown) => body(input), FileDto),
  getBillStatisticsTotal2: post((input: unknown) => body(input), BillStatistic),
  getBillStatistics2: post((input: unknown) => body(input), PagedResultDtoOfBillStatistic),
  getBillStatisticsToExcel2: post((input: unknown) => body(input), FileDto),
  getBillSummary: post((input: GetBillsInput) => body(input), BillStatistic),
}) {}
