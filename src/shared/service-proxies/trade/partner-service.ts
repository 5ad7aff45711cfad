import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, post, remove, service } from '@api/core/service';
import {
  type CreateOrUpdatePartnerDto,
  EditPartnerDto,
  type GetPartnersInput,
  PagedResultDtoOfPartnerListDto,
  PartnerListDto,
} from '@api/trade/partner-records';

@Injectable({ providedIn: 'root' })
export class PartnerServiceProxy extends service('Partner', {
  getPartnersTotal: post((input: GetPartnersInput) => body(input), PartnerListDto),
  getPartners: post((input: GetPartnersInput) => body(input), PagedResultDtoOfPartnerListDto),
  getPartnersToExcel: post((input: GetPartnersInput) => body(input), FileDto),
  getPartnerForEdit: get((id?: Id) => ({ Id: id }), EditPartnerDto),
  createOrUpdatePartner: post((input: CreateOrUpdatePartnerDto) => body(input), PartnerListDto),
  deletePartner: remove((id?: Id) => ({ id })),
  deletePartners: remove((idList?: Id[]) => ({ idList })),
}) {}
