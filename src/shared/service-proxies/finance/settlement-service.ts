/*
 * Describes the calls for settlements: lists, editing, checking, approval, warnings and batch
 * operations, plus lists that pair a settlement with a bill, an outsourcing bill or a
 * transportation. Each list comes as four calls taking the same filter: a total, a page, an Excel
 * file and distinct values. The total is read with the row class, not with a class of its own.
 * Calls that change one settlement return it as a list row, so a caller can refresh that row from
 * the answer. Settling, invoicing and writing off declare no result, so changed rows have to be
 * fetched again.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, service } from '@api/core/service';
import type { InvoiceSettlementDto, SettleSettlementDto, WriteOffSettlementDto } from './settlement-batches';
import { EditSettlementDto, type CreateOrUpdateSettlementDto } from './settlement-edit';
import type {
  GetSettlementAndBillsInput,
  GetSettlementAndOutsourcingBillsInput,
  GetSettlementAndTransportationsInput,
} from './settlement-pair-query';
import {
  PagedResultDtoOfSettlementAndBillListDto,
  PagedResultDtoOfSettlementAndOutsourcingBillListDto,
  PagedResultDtoOfSettlementAndTransportationListDto,
  SettlementAndBillListDto,
  SettlementAndOutsourcingBillListDto,
  SettlementAndTransportationListDto,
} from './settlement-pair-records';
import type { GetSettlementsInput } from './settlement-query';
import { PagedResultDtoOfSettlementListDto, SettlementListDto } from './settlement-records';

/**
 * Result classes are passed as values and so need ordinary imports, while inputs serve only as
 * types. The page call for settlements accepts a partial filter, but its total and export ask for
 * the full type. Loading one settlement sends the key Id, whereas check, approve and the warning
 * calls send id. Arguments of approve are positional: approve(id, 2, false) gives index 2 and
 * approve false, and skipping index takes an explicit undefined. Distinct values and batch checks
 * are typed unknown, so callers must narrow them before use.
 */
@Injectable({ providedIn: 'root' })
export class SettlementServiceProxy extends service('Settlement', {
  settleSettlements: post((input: SettleSettlementDto) => body(input)),
  invoiceSettlements: post((input: InvoiceSettlementDto) => body(input)),
  writeOffSettlements: post((input: WriteOffSettlementDto) => body(input)),
  getSettlementAndBillsTotal: post((input: GetSettlementAndBillsInput) => body(input), SettlementAndBillListDto),
  getSettlementAndBills: post(
    (input: GetSettlementAndBillsInput) => body(input),
    PagedResultDtoOfSettlementAndBillListDto,
  ),
  getSettlementAndBillsToExcel: post((input: GetSettlementAndBillsInput) => body(input), FileDto),
  distinctSettlementAndBillProperty: post(
    (input: GetSettlementAndBillsInput) => body(input),
    plainListResult<unknown>(),
  ),
  check: post((id?: Id) => ({ id }), SettlementListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), SettlementListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), SettlementListDto),
  distinctSettlementProperty: post((input: GetSettlementsInput) => body(input), plainListResult<unknown>()),
  getSettlementsTotal: post((input: GetSettlementsInput) => body(input), SettlementListDto),
  getSettlements: post((input: Partial<GetSettlementsInput>) => body(input), PagedResultDtoOfSettlementListDto),
  getSettlementsToExcel: post((input: GetSettlementsInput) => body(input), FileDto),
  getSettlementForEdit: get((id?: Id) => ({ Id: id }), EditSettlementDto),
  getSettlementForList: get((id?: Id) => ({ Id: id }), SettlementListDto),
  // The form sends the whole record that it edits.
  createOrUpdateSettlement: post(
    (input: CreateOrUpdateSettlementDto | Partial<EditSettlementDto>) => body(input),
    SettlementListDto,
  ),
  getSettlementAndOutsourcingBillsTotal: post(
    (input: GetSettlementAndOutsourcingBillsInput) => body(input),
    SettlementAndOutsourcingBillListDto,
  ),
  getSettlementAndOutsourcingBills: post(
    (input: GetSettlementAndOutsourcingBillsInput) => body(input),
    PagedResultDtoOfSettlementAndOutsourcingBillListDto,
  ),
  getSettlementAndOutsourcingBillsToExcel: post((input: GetSettlementAndOutsourcingBillsInput) => body(input), FileDto),
  distinctSettlementAndOutsourcingBillProperty: post(
    (input: GetSettlementAndOutsourcingBillsInput) => body(input),
    plainListResult<unknown>(),
  ),
  getSettlementAndTransportationsTotal: post(
    (input: GetSettlementAndTransportationsInput) => body(input),
    SettlementAndTransportationListDto,
  ),
  getSettlementAndTransportations: post(
    (input: GetSettlementAndTransportationsInput) => body(input),
    PagedResultDtoOfSettlementAndTransportationListDto,
  ),
  getSettlementAndTransportationsToExcel: post((input: GetSettlementAndTransportationsInput) => body(input), FileDto),
  distinctSettlementAndTransportationProperty: post(
    (input: GetSettlementAndTransportationsInput) => body(input),
    plainListResult<unknown>(),
  ),
  confirmWarning: post((id?: Id) => ({ id }), SettlementListDto),
  disconfirmWarning: post((id?: Id) => ({ id }), SettlementListDto),
}) {}
