import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import {
  CargoNameListDto,
  CreateOrUpdateCargoNameDto,
  CreateOrUpdatePackingDto,
  EditCargoNameDto,
  EditPackingDto,
  GetCargoNamesInput,
  GetPackingsInput,
  PackingListDto,
  PagedResultDtoOfCargoNameListDto,
  PagedResultDtoOfPackingListDto,
} from './catalogue-records';

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class CargoNameServiceProxy extends service('CargoName', {
  getCargoNamesTotal: post((input: GetCargoNamesInput) => body(input), CargoNameListDto),
  getCargoNames: post((input: GetCargoNamesInput) => body(input), PagedResultDtoOfCargoNameListDto),
  getCargoNamesToExcel: post((input: GetCargoNamesInput) => body(input), FileDto),
  getCargoNameForEdit: get((id?: Id) => ({ Id: id }), EditCargoNameDto),
  createOrUpdateCargoName: post((input: CreateOrUpdateCargoNameDto) => body(input), CargoNameListDto),
  deleteCargoName: remove((id?: Id) => ({ id })),
  deleteCargoNames: remove((idList?: Id[]) => ({ idList })),
}) {}

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class PackingServiceProxy extends service('Packing', {
  getPackingsTotal: post((input: GetPackingsInput) => body(input), PackingListDto),
  getPackings: post((input: GetPackingsInput) => body(input), PagedResultDtoOfPackingListDto),
  getPackingsToExcel: post((input: GetPackingsInput) => body(input), FileDto),
  getPackingForEdit: get((id?: Id) => ({ Id: id }), EditPackingDto),
  createOrUpdatePacking: post((input: CreateOrUpdatePackingDto) => body(input), PackingListDto),
  deletePacking: remove((id?: Id) => ({ id })),
  deletePackings: remove((idList?: Id[]) => ({ idList })),
}) {}
