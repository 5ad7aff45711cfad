import { pagingFields } from '@api/common/field-groups';
import { dateTime, flag, id, json, number, paged, record, text } from '@api/core/record';

export class LocationRecordListDto extends record({
  rowNumber: number,
  creationTime: dateTime,
  phoneNumber: text,
  isManualRecord: flag,
  latitude: number,
  longitude: number,
  altitude: number,
  accuracy: number,
  altitudeAccuracy: number,
  heading: number,
  speed: number,
  time: json,
  timestamp: json,
  locationId: id,
  serviceProvider: text,
  provider: text,
  locationProvider: text,
  address: text,
}) {}
export class PagedResultDtoOfLocationRecordListDto extends paged(() => LocationRecordListDto) {}

export class CreateLocationRecordDto extends record({
  phoneNumber: text,
  isManualRecord: flag,
  latitude: number,
  longitude: number,
  altitude: number,
  accuracy: number,
  altitudeAccuracy: number,
  heading: number,
  bearing: number,
  speed: number,
  time: json,
  timestamp: json,
  locationId: id,
  serviceProvider: text,
  provider: text,
  locationProvider: text,
  address: text,
}) {}

export class GetLocationRecordsInput extends record({
  creationTimeFrom: dateTime,
  creationTimeTo: dateTime,
  appUserId: id,
  phoneNumber: text,
  address: text,
  ...pagingFields,
}) {}
