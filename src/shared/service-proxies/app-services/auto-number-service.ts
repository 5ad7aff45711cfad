import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { get, plainResult, required, service } from '@api/core/service';
import type { AutoNumberTypeEnum } from './enums';

/** Draws the next number of a branch. */
@Injectable({ providedIn: 'root' })
export class AutoNumberServiceProxy extends service('AutoNumber', {
  getAutoNumber: get(
    (branchId: Id | undefined, branchShortName: string | undefined, autoNumberType: AutoNumberTypeEnum) => ({
      branchId,
      branchShortName,
      autoNumberType: required(autoNumberType),
    }),
    plainResult<string>(),
  ),
}) {}
