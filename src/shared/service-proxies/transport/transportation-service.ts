import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, remove, service } from '@api/core/service';
import type { GetTransportationAndObjectPositionsInput } from '@api/transport/position-cargo-transportation-records';
import { type CreateOrUpdateTransportationDto, EditTransportationDto } from '@api/transport/transportation-edit';
import type { GetTransportationsInput } from '@api/transport/transportation-query';
import {
  AppTransportationListDto,
  PagedResultDtoOfAppTransportationListDto,
  PagedResultDtoOfTransportationListDto,
  TransportationListDto,
} from '@api/transport/transportation-records';

@Injectable({ providedIn: 'root' })
export class TransportationServiceProxy extends service('Transportation', {
  getTransportationForDriver: get(
    (tenantId?: Id, transportationId?: Id) => ({ tenantId, transportationId }),
    AppTransportationListDto,
  ),
  getTransportationsForDriver: post((input?: unknown) => body(input), PagedResultDtoOfAppTransportationListDto),
  confirmSSDeparted: post((id?: Id) => ({ id }), TransportationListDto),
  disconfirmSSDeparted: post((id?: Id) => ({ id }), TransportationListDto),
  // The arriving cargo is sent as it is, and any argument may be null.
  confirmESArrived: post(
    (id?: Id | null, currentBranchId?: Id | null, cargo?: unknown, toPositionId?: Id | null) =>
      body(cargo, { id, currentBranchId, toPositionId }),
    TransportationListDto,
    { unchecked: true },
  ),
  disconfirmESArrived: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), TransportationListDto),
  distinctTransportationProperty: post((input: GetTransportationsInput) => body(input), plainListResult<unknown>()),
  getTransportationsTotal: post((input: GetTransportationsInput) => body(input), TransportationListDto),
  getTransportations: post((input: GetTransportationsInput) => body(input), PagedResultDtoOfTransportationListDto),
  getTransportationsToExcel: post((input: GetTransportationsInput) => body(input), FileDto),
  getTransportationForEdit: get((id?: Id) => ({ Id: id }), EditTransportationDto),
  // Also takes the plain value of a form.
  createOrUpdateTransportation: post(
    (input: Partial<CreateOrUpdateTransportationDto>) => body(input),
    TransportationListDto,
  ),
  deleteTransportation: remove((id?: Id) => ({ id })),
  deleteTransportations: remove((idList?: Id[]) => ({ idList })),
  getTransportationsTotalForBillCargoes: post(
    (input: GetTransportationAndObjectPositionsInput) => body(input),
    TransportationListDto,
  ),
  getTransportationsForBillCargoes: post(
    (input: GetTransportationAndObjectPositionsInput) => body(input),
    PagedResultDtoOfTransportationListDto,
  ),
  getTransportationsToExcelForBillCargoes: post(
    (input: GetTransportationAndObjectPositionsInput) => body(input),
    FileDto,
  ),
  sendTransportationTemplateMessage: post((input?: unknown) => body(input), plainResult<unknown>()),
}) {}
