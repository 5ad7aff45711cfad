import { Injectable } from '@angular/core';
import type { Dayjs } from '@platform/date';
import { DateToStringOutput, StringOutput } from '@api/commerce/demo-ui-records';
import { NameValueOfString } from '@api/common/results';
import { body, get, post, recordList, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class DemoUiComponentsServiceProxy extends service('DemoUiComponents', {
  sendAndGetDate: post((date?: Dayjs) => ({ date }), DateToStringOutput),
  sendAndGetDateTime: post((date?: Dayjs) => ({ date }), DateToStringOutput),
  sendAndGetDateRange: post((startDate?: Dayjs, endDate?: Dayjs) => ({ startDate, endDate }), DateToStringOutput),
  getCountries: get((searchTerm?: string) => ({ searchTerm }), recordList(NameValueOfString)),
  sendAndGetSelectedCountries: post((input: NameValueOfString[]) => body(input), recordList(NameValueOfString)),
  sendAndGetValue: post((input?: string) => ({ input }), StringOutput),
}) {}
