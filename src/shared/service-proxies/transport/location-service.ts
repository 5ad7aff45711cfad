import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import {
  type CreateLocationRecordDto,
  type GetLocationRecordsInput,
  PagedResultDtoOfLocationRecordListDto,
} from '@api/transport/location-records';

@Injectable({ providedIn: 'root' })
export class LocationRecordServiceProxy extends service('LocationRecord', {
  getLocationRecords: post((input: GetLocationRecordsInput) => body(input), PagedResultDtoOfLocationRecordListDto),
  uploadLocationRecord: post((location: CreateLocationRecordDto) => body(location)),
  uploadLocationRecords: post((locations: CreateLocationRecordDto[]) => body(locations)),
}) {}
