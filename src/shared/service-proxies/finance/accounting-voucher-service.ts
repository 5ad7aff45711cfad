/*
 * Declares the voucher calls as a table from which service builds the class. An entry pairs a
 * function that shapes the arguments with the type of the reply; the deletes name no reply type.
 * The total, the page, the export and the distinct values take the same
 * GetAccountingVouchersInput, so one filter object can serve all four.
 */
import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, remove, service } from '@api/core/service';
import { EditAccountingVoucherDto, type CreateOrUpdateAccountingVoucherDto } from './accounting-voucher-edit';
import type { GetAccountingVouchersInput } from './accounting-voucher-query';
import { AccountingVoucherListDto, PagedResultDtoOfAccountingVoucherListDto } from './accounting-voucher-records';

/**
 * The argument keys are part of the request: the two get calls send Id with a capital, the posts
 * and deletes a small id or idList. For instance, approve(id, 2, false) is shaped into { id,
 * index: 2, approve: false }. The batch calls take unknown, so the compiler won't catch a wrongly
 * shaped input there.
 */
@Injectable({ providedIn: 'root' })
export class AccountingVoucherServiceProxy extends service('AccountingVoucher', {
  check: post((id?: Id) => ({ id }), AccountingVoucherListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), AccountingVoucherListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), AccountingVoucherListDto),
  distinctAccountingVoucherProperty: post(
    (input: GetAccountingVouchersInput) => body(input),
    plainListResult<unknown>(),
  ),
  getAccountingVouchersTotal: post((input: GetAccountingVouchersInput) => body(input), AccountingVoucherListDto),
  getAccountingVouchers: post(
    (input: GetAccountingVouchersInput) => body(input),
    PagedResultDtoOfAccountingVoucherListDto,
  ),
  getAccountingVouchersToExcel: post((input: GetAccountingVouchersInput) => body(input), FileDto),
  getAccountingVoucherForEdit: get((id?: Id) => ({ Id: id }), EditAccountingVoucherDto),
  getAccountingVoucherForList: get((id?: Id) => ({ Id: id }), AccountingVoucherListDto),
  createOrUpdateAccountingVoucher: post(
    (input: CreateOrUpdateAccountingVoucherDto) => body(input),
    AccountingVoucherListDto,
  ),
  deleteAccountingVoucher: remove((id?: Id) => ({ id })),
  deleteAccountingVouchers: remove((idList?: Id[]) => ({ idList })),
}) {}
