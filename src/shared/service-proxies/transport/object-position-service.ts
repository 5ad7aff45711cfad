import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, recordList, required, service } from '@api/core/service';
import type { ApportionTypeEnum } from '@api/transport/enums';
import type { GetObjectPositionsInput } from '@api/transport/object-position-query';
import {
  type MoveObjectPosition,
  ObjectPositionListDto,
  PagedResultDtoOfObjectPositionListDto,
} from '@api/transport/object-position-records';

@Injectable({ providedIn: 'root' })
export class ObjectPositionServiceProxy extends service('ObjectPosition', {
  getObjectPositions: post((input: GetObjectPositionsInput) => body(input), PagedResultDtoOfObjectPositionListDto),
  getObjectPositionsToExcel: post((input: GetObjectPositionsInput) => body(input), FileDto),
  deepClone: post((input?: unknown) => body(input)),
  getAllObjectPositionsForCustomer: post(
    (input: GetObjectPositionsInput) => body(input),
    PagedResultDtoOfObjectPositionListDto,
  ),
  getAllObjectPositions: post((input: GetObjectPositionsInput) => body(input), PagedResultDtoOfObjectPositionListDto),
  getAllObjectPositionsToExcel: post((input: GetObjectPositionsInput) => body(input), FileDto),
  getObjectTransportationList: get(
    (objectId?: Id, needObjectName?: boolean, needPositionName?: boolean) => ({
      objectId,
      needObjectName,
      needPositionName,
    }),
    recordList(ObjectPositionListDto),
  ),
  getObjectTransportationsInformation: get(
    (objectId?: Id, lineNumber?: number) => ({ objectId, lineNumber }),
    plainResult<unknown>(),
  ),
  getBillTransportationsInformation: get((billId?: Id) => ({ billId }), plainResult<unknown>()),
  getObjectApportionedCost: get(
    (objectId: Id | undefined, apportionType: ApportionTypeEnum) => ({
      objectId,
      apportionType: required(apportionType),
    }),
    plainResult<unknown>(),
  ),
  getBillApportionedCost: get(
    (billId: Id | undefined, apportionType: ApportionTypeEnum) => ({ billId, apportionType: required(apportionType) }),
    plainResult<unknown>(),
  ),
}) {}

@Injectable({ providedIn: 'root' })
export class MoveObjectPositionServiceProxy extends service('MoveObjectPosition', {
  moveList: post((moves: MoveObjectPosition[]) => body(moves)),
  move: post((move: MoveObjectPosition) => body(move)),
}) {}
