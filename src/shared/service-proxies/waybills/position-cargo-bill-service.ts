/*
 * Declares the calls for cargo lines joined with their bill and position: distinct values, a
 * total, a page of rows and an Excel file. They all post the same input record, so one set of
 * filters can serve the list, its total and its export.
 */
import { Injectable } from '@angular/core';
import { body, plainListResult, post, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import type { GetPositionCargoBillsInput } from './position-cargo-bill-query';
import { PagedResultDtoOfPositionCargoBillListDto, PositionCargoBillListDto } from './position-cargo-bill-records';

/**
 * The total comes back as a single row record, not as a number or a page.
 */
@Injectable({ providedIn: 'root' })
export class PositionCargoBillServiceProxy extends service('PositionCargoBill', {
  distinctObjectPositionAndCargoAndBillProperty: post(
    (input: GetPositionCargoBillsInput) => body(input),
    plainListResult<unknown>(),
  ),
  getPositionCargoBillsTotal: post((input: GetPositionCargoBillsInput) => body(input), PositionCargoBillListDto),
  getPositionCargoBills: post(
    (input: GetPositionCargoBillsInput) => body(input),
    PagedResultDtoOfPositionCargoBillListDto,
  ),
  getPositionCargoBillsToExcel: post((input: GetPositionCargoBillsInput) => body(input), FileDto),
}) {}
