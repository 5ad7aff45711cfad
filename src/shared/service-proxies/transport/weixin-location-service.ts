import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import {
  type CreateWeiXinLocationRecordDto,
  type GetWeiXinLocationRecordsInput,
  PagedResultDtoOfWeiXinLocationRecordListDto,
} from '@api/transport/weixin-location-records';

@Injectable({ providedIn: 'root' })
export class WeiXinLocationRecordServiceProxy extends service('WeiXinLocationRecord', {
  getWeiXinLocationRecords: post(
    (input: GetWeiXinLocationRecordsInput) => body(input),
    PagedResultDtoOfWeiXinLocationRecordListDto,
  ),
  uploadWeiXinLocationRecord: post((location: CreateWeiXinLocationRecordDto) => body(location)),
}) {}
