/*
 * Declares lookups for edition choices, users and the default edition's name. The user search
 * passes its record through body(), while the edition list builds its single parameter from a
 * plain argument. Leaving out onlyFreeItems yields undefined, not false.
 */
import { Injectable } from '@angular/core';
import { PagedResultDtoOfNameValueDto } from '@api/common/results';
import { body, get, none, post, service } from '@api/core/service';
import {
  FindUsersInput,
  GetDefaultEditionNameOutput,
  ListResultDtoOfSubscribableEditionComboboxItemDto,
} from './common-lookup-records';

@Injectable({ providedIn: 'root' })
export class CommonLookupServiceProxy extends service('CommonLookup', {
  getEditionsForCombobox: get(
    (onlyFreeItems?: boolean) => ({ onlyFreeItems }),
    ListResultDtoOfSubscribableEditionComboboxItemDto,
  ),
  findUsers: post((input: FindUsersInput) => body(input), PagedResultDtoOfNameValueDto),
  getDefaultEditionName: get(none, GetDefaultEditionNameOutput),
}) {}
