/*
 * Describes the calls that list, load, save and delete branches. Branches can be fetched by page
 * with a filter, or all at once as a plain list without arguments.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, recordList, remove, service } from '@api/core/service';
import { BranchListDto, CreateOrUpdateBranchDto, EditBranchDto, PagedResultDtoOfBranchListDto } from './branch-records';

/**
 * Paging is positional: getBranches(undefined, undefined, 10, 20) asks for 10 rows after skipping
 * 20. Saving returns an unknown value, not a branch record.
 */
@Injectable({ providedIn: 'root' })
export class BranchServiceProxy extends service('Branch', {
  getBranches: get(
    (filter?: string, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      Filter: filter,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfBranchListDto,
  ),
  createOrUpdateBranch: post((input: CreateOrUpdateBranchDto) => body(input), plainResult<unknown>()),
  getBranchForEdit: get((id?: Id) => ({ Id: id }), EditBranchDto),
  deleteBranch: remove((id?: Id) => ({ id })),
  getAllBranches: get(none, recordList(BranchListDto)),
}) {}
