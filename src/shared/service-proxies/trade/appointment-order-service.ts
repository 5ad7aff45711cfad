import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, remove, service } from '@api/core/service';
import { type CreateOrUpdateAppointmentOrderDto, EditAppointmentOrderDto } from '@api/trade/appointment-order-edit';
import type { GetAppointmentOrdersInput } from '@api/trade/appointment-order-query';
import { AppointmentOrderListDto, PagedResultDtoOfAppointmentOrderListDto } from '@api/trade/appointment-order-records';

@Injectable({ providedIn: 'root' })
export class AppointmentOrderServiceProxy extends service('AppointmentOrder', {
  getAppointmentOrdersTotal: post((input: GetAppointmentOrdersInput) => body(input), AppointmentOrderListDto),
  getAppointmentOrders: post(
    (input: GetAppointmentOrdersInput) => body(input),
    PagedResultDtoOfAppointmentOrderListDto,
  ),
  getAppointmentOrdersToExcel: post((input: GetAppointmentOrdersInput) => body(input), FileDto),
  getAppointmentOrderForEdit: get((id?: Id, tenantId?: Id) => ({ Id: id, tenantId }), EditAppointmentOrderDto),
  createOrUpdateAppointmentOrder: post(
    (input: CreateOrUpdateAppointmentOrderDto) => body(input),
    AppointmentOrderListDto,
  ),
  replyAppointmentOrder: post((id?: Id, reply?: string) => ({ id, reply }), AppointmentOrderListDto),
  deleteAppointmentOrder: remove((id?: Id, tenantId?: Id) => ({ id, tenantId })),
  deleteAppointmentOrders: remove((idList?: Id[], tenantId?: Id) => ({ idList, tenantId })),
  sendAppointmentOrderTemplateMessage: post((order: AppointmentOrderListDto) => body(order), plainResult<string>()),
}) {}
