import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import {
  type CreateOrUpdateCustomerDto,
  CustomerListDto,
  EditCustomerDto,
  type GetCustomersInput,
  PagedResultDtoOfCustomerListDto,
} from '@api/trade/customer-records';

@Injectable({ providedIn: 'root' })
export class CustomerServiceProxy extends service('Customer', {
  getCustomersTotal: post((input: GetCustomersInput) => body(input), CustomerListDto),
  getCustomers: post((input: GetCustomersInput) => body(input), PagedResultDtoOfCustomerListDto),
  getCustomersToExcel: post((input: GetCustomersInput) => body(input), FileDto),
  getCustomerForEdit: get((id?: Id) => ({ Id: id }), EditCustomerDto),
  createOrUpdateCustomer: post((input: CreateOrUpdateCustomerDto) => body(input), CustomerListDto),
  deleteCustomer: remove((id?: Id) => ({ id })),
  deleteCustomers: remove((idList?: Id[]) => ({ idList })),
}) {}
