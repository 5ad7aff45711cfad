/*
 * Declares the calls for statistics over positions, cargo and bills. There are two families, one
 * for transportation and one without that word, and each offers a total, a page and an Excel file.
 * A separate summary call returns one statistic record for the filters of the ordinary position
 * list.
 */
import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import type { GetPositionCargoBillsInput } from './position-cargo-bill-query';
import {
  ObjectPositionAndCargoAndBillStatistic,
  PagedResultDtoOfObjectPositionAndCargoAndBillStatistic,
} from './position-cargo-bill-statistic-records';

/**
 * The six statistics calls take unknown, so the compiler checks nothing about their input; the
 * summary alone has a typed one.
 */
@Injectable({ providedIn: 'root' })
export class PositionCargoBillStatisticServiceProxy extends service('PositionCargoBillStatistic', {
  getTransportationPositionCargoBillStatisticsTotal: post(
    (input: unknown) => body(input),
    ObjectPositionAndCargoAndBillStatistic,
  ),
  getTransportationPositionCargoBillStatistics: post(
    (input: unknown) => body(input),
    PagedResultDtoOfObjectPositionAndCargoAndBillStatistic,
  ),
  getTransportationPositionCargoBillStatisticsToExcel: post((input: unknown) => body(input), FileDto),
  getPositionCargoBillStatisticsTotal: post((input: unknown) => body(input), ObjectPositionAndCargoAndBillStatistic),
  getPositionCargoBillStatistics: post(
    (input: unknown) => body(input),
    PagedResultDtoOfObjectPositionAndCargoAndBillStatistic,
  ),
  getPositionCargoBillStatisticsToExcel: post((input: unknown) => body(input), FileDto),
  getPositionCargoBillSummary: post(
    (input: GetPositionCargoBillsInput) => body(input),
    ObjectPositionAndCargoAndBillStatistic,
  ),
}) {}
