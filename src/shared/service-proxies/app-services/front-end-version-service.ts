import { Injectable } from '@angular/core';
import { get, none, plainResult, post, service } from '@api/core/service';

/** Not available for injection: whoever needs it constructs it. */
@Injectable({ providedIn: 'root' })
export class FrontEndVersionServiceProxy extends service('FrontEndVersion', {
  getAppFrameworkVersion: get(none, plainResult<number | string>()),
  getScreenFrameworkVersion: get(none, plainResult<number | string>()),
  logAppFrameworkVersion: post((version?: string) => ({ version })),
  logScreenFrameworkVersion: post((version?: string) => ({ version })),
}) {}
