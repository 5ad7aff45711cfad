import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, none, post, put, service } from '@api/core/service';
import { JsSdkUiPackage, WeiXinSettingsEditDto } from './weixin-records';

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class WeixinJSSDKServiceProxy extends service(
  'WeixinJSSDK',
  {
    getJsSdkUiPackage: get(none, JsSdkUiPackage),
    getJsSdkUiPackageByUrl: get((url?: string) => ({ url }), JsSdkUiPackage),
  },
  '/api/',
) {}

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class WeiXinSettingsServiceProxy extends service('WeiXinSettings', {
  getWeiXinSettings: get((tenantId?: Id) => ({ tenantId }), WeiXinSettingsEditDto),
  updateWeiXinSettings: put((input: WeiXinSettingsEditDto) => body(input)),
  resetWeiXinSettings: post((tenantId?: Id) => ({ tenantId })),
}) {}
