import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { type CreateOrUpdateTruckDto, EditTruckDto } from '@api/transport/truck-edit';
import { type GetTrucksInput, PagedResultDtoOfTruckListDto, TruckListDto } from '@api/transport/truck-records';

@Injectable({ providedIn: 'root' })
export class TruckServiceProxy extends service('Truck', {
  getTrucksTotal: post((input: GetTrucksInput) => body(input), TruckListDto),
  getTrucks: post((input: GetTrucksInput) => body(input), PagedResultDtoOfTruckListDto),
  getTrucksToExcel: post((input: GetTrucksInput) => body(input), FileDto),
  getTruckForEdit: get((id?: Id) => ({ Id: id }), EditTruckDto),
  createOrUpdateTruck: post((input: CreateOrUpdateTruckDto) => body(input), TruckListDto),
  deleteTruck: remove((id?: Id) => ({ id })),
  deleteTrucks: remove((idList?: Id[]) => ({ idList })),
}) {}
