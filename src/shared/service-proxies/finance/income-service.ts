/*
 * Declares the income calls to the server as a table of argument shapes and reply types. The total
 * is typed as a single IncomeListDto, the same type as a list row.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { EditIncomeDto, type CreateOrUpdateIncomeDto } from './income-edit';
import type { GetIncomesInput } from './income-query';
import { IncomeListDto, PagedResultDtoOfIncomeListDto } from './income-records';

/**
 * Saving accepts a Partial, so the compiler doesn't report fields that the caller left out. The
 * edit call sends its key as Id, the deletes as id or idList.
 */
@Injectable({ providedIn: 'root' })
export class IncomeServiceProxy extends service('Income', {
  getIncomesTotal: post((input: GetIncomesInput) => body(input), IncomeListDto),
  getIncomes: post((input: GetIncomesInput) => body(input), PagedResultDtoOfIncomeListDto),
  getIncomesToExcel: post((input: GetIncomesInput) => body(input), FileDto),
  getIncomeForEdit: get((id?: Id) => ({ Id: id }), EditIncomeDto),
  createOrUpdateIncome: post((input: Partial<CreateOrUpdateIncomeDto>) => body(input), IncomeListDto),
  deleteIncome: remove((id?: Id) => ({ id })),
  deleteIncomes: remove((idList?: Id[]) => ({ idList })),
}) {}
