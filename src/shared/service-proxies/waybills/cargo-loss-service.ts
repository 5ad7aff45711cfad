import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, remove, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import type { GetCargoLossAndBillsInput, GetCargoLossesInput } from './cargo-loss-query';
import {
  CargoLossAndBillListDto,
  CargoLossListDto,
  CreateOrUpdateCargoLossDto,
  EditCargoLossDto,
  PagedResultDtoOfCargoLossAndBillListDto,
  PagedResultDtoOfCargoLossListDto,
} from './cargo-loss-records';

@Injectable({ providedIn: 'root' })
export class CargoLossServiceProxy extends service('CargoLoss', {
  getCargoLossAndBillsTotal: post((input: GetCargoLossAndBillsInput) => body(input), CargoLossAndBillListDto),
  getCargoLossAndBills: post(
    (input: GetCargoLossAndBillsInput) => body(input),
    PagedResultDtoOfCargoLossAndBillListDto,
  ),
  getCargoLossAndBillsToExcel: post((input: GetCargoLossAndBillsInput) => body(input), FileDto),
  distinctCargoLossAndBillProperty: post((input: GetCargoLossAndBillsInput) => body(input), plainListResult<unknown>()),
  check: post((id?: Id) => ({ id }), CargoLossListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), CargoLossListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), CargoLossListDto),
  getCargoLossesTotal: post((input: GetCargoLossesInput) => body(input), CargoLossListDto),
  getCargoLosses: post((input: GetCargoLossesInput) => body(input), PagedResultDtoOfCargoLossListDto),
  getCargoLossesToExcel: post((input: GetCargoLossesInput) => body(input), FileDto),
  getCargoLossByBillIdForEdit: get((id?: Id) => ({ Id: id }), EditCargoLossDto),
  getCargoLossForEdit: get((id?: Id) => ({ Id: id }), EditCargoLossDto),
  createOrUpdateCargoLoss: post((input: CreateOrUpdateCargoLossDto) => body(input), CargoLossListDto),
  deleteCargoLoss: remove((id?: Id) => ({ id })),
  deleteCargoLosses: remove((idList?: Id[]) => ({ idList })),
}) {}
