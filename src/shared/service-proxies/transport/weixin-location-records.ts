import { pagingFields } from '@api/common/field-groups';
import { dateTime, flag, id, number, paged, record, text } from '@api/core/record';

export class WeiXinLocationRecordListDto extends record({
  rowNumber: number,
  location_X: number,
  location_Y: number,
  scale: number,
  label: text,
  creationTime: dateTime,
  phoneNumber: text,
  isManualRecord: flag,
  latitude: number,
  longitude: number,
  speed: number,
  accuracy: number,
}) {}
export class PagedResultDtoOfWeiXinLocationRecordListDto extends paged(() => WeiXinLocationRecordListDto) {}

export class CreateWeiXinLocationRecordDto extends record({
  phoneNumber: text,
  isManualRecord: flag,
  latitude: number,
  longitude: number,
  speed: number,
  accuracy: number,
  label: text,
}) {}

export class GetWeiXinLocationRecordsInput extends record({
  creationTimeFrom: dateTime,
  creationTimeTo: dateTime,
  label: text,
  openId: id,
  phoneNumber: text,
  ...pagingFields,
}) {}
