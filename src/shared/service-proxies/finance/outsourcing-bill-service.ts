/*
 * Declares the server calls for outsourcing bills in two families: one works on the bill alone,
 * the other on the bill together with its waybill. Each family has a total, a page, an export and
 * distinct values, and takes its own input type. Checking, approving, saving, deleting and print
 * updates exist for the bill alone.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, put, remove, service } from '@api/core/service';
import { EditOutsourcingBillDto, type CreateOrUpdateOutsourcingBillDto } from './outsourcing-bill-edit';
import type { GetOutsourcingBillAndBillsInput, GetOutsourcingBillsInput } from './outsourcing-bill-query';
import {
  OutsourcingBillAndBillListDto,
  OutsourcingBillListDto,
  PagedResultDtoOfOutsourcingBillAndBillListDto,
  PagedResultDtoOfOutsourcingBillListDto,
} from './outsourcing-bill-records';

/**
 * The two input types aren't interchangeable: a combined call expects { outsourcingBill, bill },
 * whereas a plain call expects the filter fields at the top level. The check, uncheck and approve
 * calls for one bill reply with an OutsourcingBillListDto, the type of a list row, but the batch
 * calls have an unknown result that the caller must narrow before use. updatePrintInformation is
 * the one put in the table and sends just the id; its reply type includes the lastPrint fields,
 * such as printTimes.
 */
@Injectable({ providedIn: 'root' })
export class OutsourcingBillServiceProxy extends service('OutsourcingBill', {
  getOutsourcingBillAndBillsTotal: post(
    (input: GetOutsourcingBillAndBillsInput) => body(input),
    OutsourcingBillAndBillListDto,
  ),
  getOutsourcingBillAndBills: post(
    (input: GetOutsourcingBillAndBillsInput) => body(input),
    PagedResultDtoOfOutsourcingBillAndBillListDto,
  ),
  getOutsourcingBillAndBillsToExcel: post((input: GetOutsourcingBillAndBillsInput) => body(input), FileDto),
  distinctOutsourcingBillAndBillProperty: post(
    (input: GetOutsourcingBillAndBillsInput) => body(input),
    plainListResult<unknown>(),
  ),
  check: post((id?: Id) => ({ id }), OutsourcingBillListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), OutsourcingBillListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), OutsourcingBillListDto),
  distinctOutsourcingBillProperty: post((input: GetOutsourcingBillsInput) => body(input), plainListResult<unknown>()),
  getOutsourcingBillsTotal: post((input: GetOutsourcingBillsInput) => body(input), OutsourcingBillListDto),
  getOutsourcingBills: post((input: GetOutsourcingBillsInput) => body(input), PagedResultDtoOfOutsourcingBillListDto),
  getOutsourcingBillsToExcel: post((input: GetOutsourcingBillsInput) => body(input), FileDto),
  getOutsourcingBillForEdit: get((id?: Id) => ({ Id: id }), EditOutsourcingBillDto),
  // The form sends the whole record that it edits.
  createOrUpdateOutsourcingBill: post(
    (input: CreateOrUpdateOutsourcingBillDto | Partial<EditOutsourcingBillDto>) => body(input),
    OutsourcingBillListDto,
  ),
  deleteOutsourcingBill: remove((id?: Id) => ({ id })),
  deleteOutsourcingBills: remove((idList?: Id[]) => ({ idList })),
  updatePrintInformation: put((id?: Id) => ({ id }), OutsourcingBillListDto),
}) {}
