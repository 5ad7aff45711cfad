import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { type CreateOrUpdateWarehouseDto, EditWarehouseDto } from '@api/transport/warehouse-edit';
import {
  type GetWarehousesInput,
  PagedResultDtoOfWarehouseListDto,
  WarehouseListDto,
} from '@api/transport/warehouse-records';

@Injectable({ providedIn: 'root' })
export class WarehouseServiceProxy extends service('Warehouse', {
  getWarehousesTotal: post((input: GetWarehousesInput) => body(input), WarehouseListDto),
  getWarehouses: post((input: GetWarehousesInput) => body(input), PagedResultDtoOfWarehouseListDto),
  getWarehousesToExcel: post((input: GetWarehousesInput) => body(input), FileDto),
  getWarehouseForEdit: get((id?: Id) => ({ Id: id }), EditWarehouseDto),
  createOrUpdateWarehouse: post((input: CreateOrUpdateWarehouseDto) => body(input), WarehouseListDto),
  deleteWarehouse: remove((id?: Id) => ({ id })),
  deleteWarehouses: remove((idList?: Id[]) => ({ idList })),
}) {}
