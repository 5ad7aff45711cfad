/*
 * Describes the calls for reimbursements: listing and export, loading and saving, deletion,
 * checking, approval and print information. Checking, approving or saving a single record returns
 * it as a list row, while the batch calls have untyped input and result.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, put, remove, service } from '@api/core/service';
import { EditReimbursementDto, type CreateOrUpdateReimbursementDto } from './reimbursement-edit';
import type { GetReimbursementsInput } from './reimbursement-query';
import { PagedResultDtoOfReimbursementListDto, ReimbursementListDto } from './reimbursement-records';

/**
 * An omitted id still yields an object, with id undefined. Loading for edit sends the key as Id,
 * the other calls as id, so the spelling must be kept per call. The approve arguments are
 * positional: approve(id, 2, false) sends index 2 and approve false.
 */
@Injectable({ providedIn: 'root' })
export class ReimbursementServiceProxy extends service('Reimbursement', {
  check: post((id?: Id) => ({ id }), ReimbursementListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), ReimbursementListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), ReimbursementListDto),
  getReimbursementsTotal: post((input: GetReimbursementsInput) => body(input), ReimbursementListDto),
  getReimbursements: post((input: GetReimbursementsInput) => body(input), PagedResultDtoOfReimbursementListDto),
  getReimbursementsToExcel: post((input: GetReimbursementsInput) => body(input), FileDto),
  getReimbursementForEdit: get((id?: Id) => ({ Id: id }), EditReimbursementDto),
  createOrUpdateReimbursement: post((input: CreateOrUpdateReimbursementDto) => body(input), ReimbursementListDto),
  deleteReimbursement: remove((id?: Id) => ({ id })),
  deleteReimbursements: remove((idList?: Id[]) => ({ idList })),
  batchCreateReimbursement: post((input: unknown) => body(input), plainResult<unknown>()),
  updatePrintInformation: put((id?: Id) => ({ id }), ReimbursementListDto),
}) {}
