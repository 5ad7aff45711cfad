import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import type { GetCargoesInput } from './cargo-query';
import { CargoListDto, PagedResultDtoOfCargoListDto } from './cargo-records';

@Injectable({ providedIn: 'root' })
export class CargoServiceProxy extends service('Cargo', {
  getCargoesForCustomer: post((input: unknown) => body(input), PagedResultDtoOfCargoListDto),
  getCargoesTotal: post((input: GetCargoesInput) => body(input), CargoListDto),
  getCargoes: post((input: GetCargoesInput) => body(input), PagedResultDtoOfCargoListDto),
}) {}
