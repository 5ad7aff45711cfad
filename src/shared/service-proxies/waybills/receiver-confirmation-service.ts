/*
 * Declares the calls for receiver confirmations. Reading comes in two families, confirmations with
 * their bills and confirmations alone, each with a total, a page and an Excel file, and each
 * family has its own input record. The rest loads one confirmation for editing, saves it, deletes
 * one or several, and sends a template message. An edit starts from the ForEdit record and is
 * saved through the CreateOrUpdate one, which answers with a list row.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, remove, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import type {
  GetReceiverConfirmationAndBillsInput,
  GetReceiverConfirmationsInput,
} from './receiver-confirmation-query';
import {
  CreateOrUpdateReceiverConfirmationDto,
  EditReceiverConfirmationDto,
  PagedResultDtoOfReceiverConfirmationAndBillListDto,
  PagedResultDtoOfReceiverConfirmationListDto,
  ReceiverConfirmationAndBillListDto,
  ReceiverConfirmationListDto,
} from './receiver-confirmation-records';

/**
 * The key is spelled Id when loading for edit but id when deleting; keep each spelling, as these
 * are the parameter names that get sent. Distinct values are offered for the joined family only.
 * The template message has neither a typed input nor a typed result, so callers must check both
 * themselves.
 */
@Injectable({ providedIn: 'root' })
export class ReceiverConfirmationServiceProxy extends service('ReceiverConfirmation', {
  getReceiverConfirmationAndBillsTotal: post(
    (input: GetReceiverConfirmationAndBillsInput) => body(input),
    ReceiverConfirmationAndBillListDto,
  ),
  getReceiverConfirmationAndBills: post(
    (input: GetReceiverConfirmationAndBillsInput) => body(input),
    PagedResultDtoOfReceiverConfirmationAndBillListDto,
  ),
  getReceiverConfirmationAndBillsToExcel: post((input: GetReceiverConfirmationAndBillsInput) => body(input), FileDto),
  distinctReceiverConfirmationAndBillProperty: post(
    (input: GetReceiverConfirmationAndBillsInput) => body(input),
    plainListResult<unknown>(),
  ),
  getReceiverConfirmationsTotal: post(
    (input: GetReceiverConfirmationsInput) => body(input),
    ReceiverConfirmationListDto,
  ),
  getReceiverConfirmations: post(
    (input: GetReceiverConfirmationsInput) => body(input),
    PagedResultDtoOfReceiverConfirmationListDto,
  ),
  getReceiverConfirmationsToExcel: post((input: GetReceiverConfirmationsInput) => body(input), FileDto),
  getReceiverConfirmationForEdit: get((id?: Id) => ({ Id: id }), EditReceiverConfirmationDto),
  createOrUpdateReceiverConfirmation: post(
    (input: CreateOrUpdateReceiverConfirmationDto) => body(input),
    ReceiverConfirmationListDto,
  ),
  deleteReceiverConfirmation: remove((id?: Id) => ({ id })),
  deleteReceiverConfirmations: remove((idList?: Id[]) => ({ idList })),
  sendReceiverConfirmationTemplateMessage: post((input: unknown) => body(input), plainResult<unknown>()),
}) {}
