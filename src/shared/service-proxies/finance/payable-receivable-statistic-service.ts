/*
 * Describes the calls for four statistics: payables and receivables, each in a plain and a
 * receiver variant. Each proxy offers a total, a page and an Excel file, and all three take the
 * same filter. The pages use a dynamic result class rather than a row record, so no column is
 * declared here.
 */
import { Injectable } from '@angular/core';
import { DynamicPagedResultDtoOfObject, FileDto } from '@api/common/results';
import { body, post, service } from '@api/core/service';
import type { GetPayableStatisticsInput, GetReceivableStatisticsInput } from './payable-receivable-statistic-records';

// The totals have no result of their own: they come with the page.
@Injectable({ providedIn: 'root' })
export class PayableStatisticServiceProxy extends service('PayableStatistic', {
  getPayableStatisticsTotal: post((input: GetPayableStatisticsInput) => body(input)),
  getPayableStatistics: post((input: GetPayableStatisticsInput) => body(input), DynamicPagedResultDtoOfObject),
  getPayableStatisticsToExcel: post((input: GetPayableStatisticsInput) => body(input), FileDto),
}) {}

/**
 * Has the same method names and input as the plain payable proxy; only the service name differs. A
 * caller therefore picks the variant by the class it injects, not by the method.
 */
@Injectable({ providedIn: 'root' })
export class ReceiverPayableStatisticServiceProxy extends service('ReceiverPayableStatistic', {
  getPayableStatisticsTotal: post((input: GetPayableStatisticsInput) => body(input)),
  getPayableStatistics: post((input: GetPayableStatisticsInput) => body(input), DynamicPagedResultDtoOfObject),
  getPayableStatisticsToExcel: post((input: GetPayableStatisticsInput) => body(input), FileDto),
}) {}

/**
 * The filter is a separate type, although its fields come from the payable one.
 */
@Injectable({ providedIn: 'root' })
export class ReceivableStatisticServiceProxy extends service('ReceivableStatistic', {
  getReceivableStatisticsTotal: post((input: GetReceivableStatisticsInput) => body(input)),
  getReceivableStatistics: post((input: GetReceivableStatisticsInput) => body(input), DynamicPagedResultDtoOfObject),
  getReceivableStatisticsToExcel: post((input: GetReceivableStatisticsInput) => body(input), FileDto),
}) {}

/**
 * Mirrors the plain receivable proxy under another service name, so a method added to one is not
 * available on the other by itself.
 */
@Injectable({ providedIn: 'root' })
export class ReceiverReceivableStatisticServiceProxy extends service('ReceiverReceivableStatistic', {
  getReceivableStatisticsTotal: post((input: GetReceivableStatisticsInput) => body(input)),
  getReceivableStatistics: post((input: GetReceivableStatisticsInput) => body(input), DynamicPagedResultDtoOfObject),
  getReceivableStatisticsToExcel: post((input: GetReceivableStatisticsInput) => body(input), FileDto),
}) {}
