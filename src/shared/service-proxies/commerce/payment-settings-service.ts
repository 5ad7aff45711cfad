import { Injectable } from '@angular/core';
import { PaymentTypeDto } from '@api/commerce/payment-order-records';
import {
  AliPayAuthSignDto,
  AliPayAuthSignLinkAndQRCode,
  PaymentSettingsEditDto,
} from '@api/commerce/payment-settings-records';
import type { Id } from '@api/core/record';
import { body, get, none, post, put, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class PaymentSettingsServiceProxy extends service('PaymentSettings', {
  getHostAllPaymentSettings: get(none, PaymentSettingsEditDto),
  getTenantAllPaymentSettings: get((tenantId?: Id) => ({ tenantId }), PaymentSettingsEditDto),
  updateHostAllPaymentSettings: put((input: PaymentSettingsEditDto) => body(input)),
  updateTenantAllPaymentSettings: put((tenantId: Id | undefined, input: PaymentSettingsEditDto) =>
    body(input, { tenantId }),
  ),
  resetTenantAllPaymentSettings: post((tenantId?: Id) => ({ tenantId })),
}) {}

@Injectable({ providedIn: 'root' })
export class TenantPaymentSettingsServiceProxy extends service('TenantPaymentSettings', {
  getPaymentTypeSettings: get(none, PaymentTypeDto),
  savePaymentTypeSettings: post((input: PaymentTypeDto) => body(input)),
  getAliPayAuthSign: get(none, AliPayAuthSignDto),
  getAliPayAuthSignLinkAndQRCode: get(none, AliPayAuthSignLinkAndQRCode),
  cancelAliPayAuthSign: post(none),
  refreshAuthToken: post(none),
}) {}
