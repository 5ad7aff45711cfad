import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, plainResult, post, put, service } from '@api/core/service';
import { type FreightOrder, GetYMMTokenResult, YunManManSettingsEditDto } from './yun-man-man-records';

/** Orders of the freight platform, which the server asks for on the tenant's behalf. */
@Injectable({ providedIn: 'root' })
export class YunManManServiceProxy extends service('YunManMan', {
  getToken: get(none, GetYMMTokenResult),
  getOrderPositions: get((orderId?: Id) => ({ orderId }), plainResult<unknown>()),
  getOrderDetailByOrderId: get((orderId?: Id) => ({ orderId }), plainResult<FreightOrder>()),
  getOrderDetailByCargoId: get((cargoId?: Id) => ({ cargoId }), plainResult<unknown>()),
}) {}

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class YunManManSettingsServiceProxy extends service('YunManManSettings', {
  getYunManManSettings: get((tenantId?: Id) => ({ tenantId }), YunManManSettingsEditDto),
  updateYunManManSettings: put((input: YunManManSettingsEditDto) => body(input)),
  resetYunManManSettings: post((tenantId?: Id) => ({ tenantId })),
}) {}
