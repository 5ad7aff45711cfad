import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { type CreateOrUpdateDriverDto, EditDriverDto } from '@api/transport/driver-edit';
import { DriverListDto, type GetDriversInput, PagedResultDtoOfDriverListDto } from '@api/transport/driver-records';

@Injectable({ providedIn: 'root' })
export class DriverServiceProxy extends service('Driver', {
  getDriversTotal: post((input: GetDriversInput) => body(input), DriverListDto),
  getDrivers: post((input: GetDriversInput) => body(input), PagedResultDtoOfDriverListDto),
  getDriversToExcel: post((input: GetDriversInput) => body(input), FileDto),
  getDriverForEdit: get((id?: Id) => ({ Id: id }), EditDriverDto),
  createOrUpdateDriver: post((input: CreateOrUpdateDriverDto) => body(input), DriverListDto),
  deleteDriver: remove((id?: Id) => ({ id })),
  deleteDrivers: remove((idList?: Id[]) => ({ idList })),
}) {}
