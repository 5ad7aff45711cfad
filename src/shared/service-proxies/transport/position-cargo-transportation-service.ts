import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import { body, plainListResult, post, service } from '@api/core/service';
import {
  type GetPositionCargoTransportationsInput,
  PagedResultDtoOfPositionCargoTransportationListDto,
  PositionCargoTransportationListDto,
} from '@api/transport/position-cargo-transportation-records';

@Injectable({ providedIn: 'root' })
export class PositionCargoTransportationServiceProxy extends service('PositionCargoTransportation', {
  distinctObjectPositionAndCargoAndTransportationProperty: post(
    (input: GetPositionCargoTransportationsInput) => body(input),
    plainListResult<unknown>(),
  ),
  getPositionCargoTransportationsTotal: post(
    (input: GetPositionCargoTransportationsInput) => body(input),
    PositionCargoTransportationListDto,
  ),
  getPositionCargoTransportations: post(
    (input: GetPositionCargoTransportationsInput) => body(input),
    PagedResultDtoOfPositionCargoTransportationListDto,
  ),
  getPositionCargoTransportationsToExcel: post((input: GetPositionCargoTransportationsInput) => body(input), FileDto),
}) {}
