import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import { body, post, service } from '@api/core/service';
import type { GetTransportationsInput } from '@api/transport/transportation-query';
import {
  PagedResultDtoOfTransportationStatistic,
  TransportationStatistic,
} from '@api/transport/transportation-statistic-records';

@Injectable({ providedIn: 'root' })
export class TransportationStatisticServiceProxy extends service('TransportationStatistic', {
  getTransportationStatisticsTotal: post((input: GetTransportationsInput) => body(input), TransportationStatistic),
  getTransportationStatistics: post(
    (input: GetTransportationsInput) => body(input),
    PagedResultDtoOfTransportationStatistic,
  ),
  getTransportationStatisticsToExcel: post((input: GetTransportationsInput) => body(input), FileDto),
  getTransportationSummary: post((input: GetTransportationsInput) => body(input), TransportationStatistic),
}) {}
