import { Injectable } from '@angular/core';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import {
  AppraiseListDto,
  CreateOrUpdateAppraiseDto,
  EditAppraiseDto,
  GetAppraisesInput,
  PagedResultDtoOfAppraiseListDto,
} from './appraise-records';

@Injectable({ providedIn: 'root' })
export class AppraiseServiceProxy extends service('Appraise', {
  getAppraisesTotal: post((input: GetAppraisesInput) => body(input), AppraiseListDto),
  getAppraises: post((input: GetAppraisesInput) => body(input), PagedResultDtoOfAppraiseListDto),
  getAppraisesToExcel: post((input: GetAppraisesInput) => body(input), FileDto),
  getAppraiseForEdit: get((id?: Id, tenantId?: Id) => ({ Id: id, tenantId }), EditAppraiseDto),
  getSenderAppraiseForEdit: get((tenantId?: Id, billId?: Id) => ({ tenantId, billId }), EditAppraiseDto),
  getReceiverAppraiseForEdit: get((tenantId?: Id, billId?: Id) => ({ tenantId, billId }), EditAppraiseDto),
  createOrUpdateAppraise: post((input: CreateOrUpdateAppraiseDto) => body(input), AppraiseListDto),
  deleteAppraise: remove((id?: Id, tenantId?: Id) => ({ id, tenantId })),
  deleteAppraises: remove((idList?: Id[], tenantId?: Id) => ({ idList, tenantId })),
}) {}
