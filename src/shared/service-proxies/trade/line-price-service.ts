import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import {
  type CreateOrUpdateLinePriceDto,
  EditLinePriceDto,
  type GetLinePricesInput,
  LinePriceListDto,
  PagedResultDtoOfLinePriceListDto,
} from '@api/trade/line-price-records';

@Injectable({ providedIn: 'root' })
export class LinePriceServiceProxy extends service('LinePrice', {
  getLinePricesTotal: post((input: GetLinePricesInput) => body(input), LinePriceListDto),
  getLinePrices: post((input: GetLinePricesInput) => body(input), PagedResultDtoOfLinePriceListDto),
  getLinePricesToExcel: post((input: GetLinePricesInput) => body(input), FileDto),
  getLinePriceForEdit: get((id?: Id) => ({ Id: id }), EditLinePriceDto),
  createOrUpdateLinePrice: post((input: CreateOrUpdateLinePriceDto) => body(input), LinePriceListDto),
  deleteLinePrice: remove((id?: Id) => ({ id })),
  deleteLinePrices: remove((idList?: Id[]) => ({ idList })),
}) {}
