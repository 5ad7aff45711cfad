import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, put, recordList, remove, service } from '@api/core/service';
import { SubscribableEditionComboboxItemDto } from '@api/identity/common-lookup-records';
import {
  type CreateEditionDto,
  GetEditionEditOutput,
  ListResultDtoOfEditionListDto,
  type MoveTenantsToAnotherEditionDto,
  type UpdateEditionDto,
} from '@api/tenancy/edition-records';

@Injectable({ providedIn: 'root' })
export class EditionServiceProxy extends service('Edition', {
  getEditions: get(none, ListResultDtoOfEditionListDto),
  getEditionForEdit: get((id?: Id) => ({ Id: id }), GetEditionEditOutput),
  createEdition: post((input: CreateEditionDto) => body(input)),
  updateEdition: put((input: UpdateEditionDto) => body(input)),
  deleteEdition: remove((id?: Id) => ({ Id: id })),
  moveTenantsToAnotherEdition: post((input: MoveTenantsToAnotherEditionDto) => body(input)),
  getEditionComboboxItems: get(
    (selectedEditionId?: Id, addAllItem?: boolean, onlyFreeItems?: boolean) => ({
      selectedEditionId,
      addAllItem,
      onlyFreeItems,
    }),
    recordList(SubscribableEditionComboboxItemDto),
  ),
  getTenantCount: get((editionId?: Id) => ({ editionId }), plainResult<number>()),
}) {}
