import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, put, remove, service } from '@api/core/service';
import { FileDto, PagedResultDtoOfGuid } from '@api/common/results';
import { CreateOrUpdateBillDto, EditBillDto } from './bill-edit-records';
import type { GetBillsInput } from './bill-query';
import { BillListDto, OfferBillsStatistic, PagedResultDtoOfBillListDto } from './bill-records';
import { AppBillListDto, PagedResultDtoOfAppBillListDto } from './customer-bill-records';
import { CreateOrUpdateLCLBillDto, EditLCLBillDto } from './lcl-bill-records';

@Injectable({ providedIn: 'root' })
export class BillServiceProxy extends service('Bill', {
  allowToDeliver: post((id?: Id) => ({ id }), BillListDto),
  cancelAllowToDeliver: post((id?: Id) => ({ id }), BillListDto),
  getBillForCustomer: get((tenantId?: Id, billId?: Id) => ({ tenantId, billId }), AppBillListDto),
  getBillsForSender: post((input: unknown) => body(input), PagedResultDtoOfAppBillListDto),
  getBillsForReceiver: post((input: unknown) => body(input), PagedResultDtoOfAppBillListDto),
  getBillsForSenderOrReceiver: post((input: unknown) => body(input), PagedResultDtoOfAppBillListDto),
  check: post((id?: Id) => ({ id }), BillListDto),
  batchCheck: post((input: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), BillListDto),
  batchUncheck: post((input: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), BillListDto),
  distinctBillProperty: post((input: GetBillsInput) => body(input), plainListResult<unknown>()),
  getBillsTotal: post((input: GetBillsInput) => body(input), BillListDto),
  getBills: post((input: GetBillsInput) => body(input), PagedResultDtoOfBillListDto),
  getBillIds: post((input: GetBillsInput) => body(input), PagedResultDtoOfGuid),
  getBillsToExcel: post((input: GetBillsInput) => body(input), FileDto),
  getBillForEdit: get((id?: Id) => ({ Id: id }), EditBillDto),
  createOrUpdateBill: post((input: CreateOrUpdateBillDto) => body(input), BillListDto),
  deleteBill: remove((id?: Id) => ({ id })),
  deleteBills: remove((idList?: Id[]) => ({ idList })),
  getOfferBillsStatistic: get((offerId?: Id) => ({ offerId }), OfferBillsStatistic),
  updatePrintInformation: put((id?: Id) => ({ id }), BillListDto),
  getLCLBillForEdit: get((id?: Id) => ({ Id: id }), EditLCLBillDto),
  createOrUpdateLCLBill: post((input: CreateOrUpdateLCLBillDto) => body(input), BillListDto),
  getReceiptInformation: get((id?: Id) => ({ id }), plainResult<string>()),
  updateReceiptRemark: put(
    (id?: Id, receiptRemark?: string, currentBranchId?: Id) => ({ id, receiptRemark, currentBranchId }),
    BillListDto,
  ),
  takeBackFromReceiver: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchTakeBackFromReceiver: post((input: unknown) => body(input), plainResult<unknown>()),
  cancelTakeBackFromReceiver: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchCancelTakeBackFromReceiver: post((input: unknown) => body(input), plainResult<unknown>()),
  sendOff: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchSendOff: post((input: unknown) => body(input), plainResult<unknown>()),
  cancelSendOff: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchCancelSendOff: post((input: unknown) => body(input), plainResult<unknown>()),
  takeOver: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchTakeOver: post((input: unknown) => body(input), plainResult<unknown>()),
  cancelTakeOver: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchCancelTakeOver: post((input: unknown) => body(input), plainResult<unknown>()),
  deliverToSender: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchDeliverToSender: post((input: unknown) => body(input), plainResult<unknown>()),
  cancelDeliverToSender: post((id?: Id, currentBranchId?: Id) => ({ id, currentBranchId }), BillListDto),
  batchCancelDeliverToSender: post((input: unknown) => body(input), plainResult<unknown>()),
  confirmWarning: post((id?: Id) => ({ id }), BillListDto),
  disconfirmWarning: post((id?: Id) => ({ id }), BillListDto),
  sendSenderBillTemplateMessage: post((input: unknown) => body(input), plainResult<unknown>()),
  sendReceiverBillTemplateMessage: post((input: unknown) => body(input), plainResult<unknown>()),
}) {}
