import { Injectable } from '@angular/core';
import { FileDto } from '@api/common/results';
import type { Id } from '@api/core/record';
import { body, get, plainListResult, plainResult, post, remove, service } from '@api/core/service';
import { type CreateOrUpdateOfferDto, EditOfferDto } from '@api/trade/offer-edit';
import type { GetOffersInput } from '@api/trade/offer-query';
import { OfferListDto, PagedResultDtoOfOfferListDto } from '@api/trade/offer-records';

@Injectable({ providedIn: 'root' })
export class OfferServiceProxy extends service('Offer', {
  check: post((id?: Id) => ({ id }), OfferListDto),
  batchCheck: post((input?: unknown) => body(input), plainResult<unknown>()),
  uncheck: post((id?: Id) => ({ id }), OfferListDto),
  batchUncheck: post((input?: unknown) => body(input), plainResult<unknown>()),
  approve: post((id?: Id, index?: number, approve?: boolean) => ({ id, index, approve }), OfferListDto),
  distinctOfferProperty: post((input: GetOffersInput) => body(input), plainListResult<unknown>()),
  getOffersTotal: post((input: GetOffersInput) => body(input), OfferListDto),
  getOffers: post((input: GetOffersInput) => body(input), PagedResultDtoOfOfferListDto),
  getOffersToExcel: post((input: GetOffersInput) => body(input), FileDto),
  getOfferForEdit: get((id?: Id) => ({ Id: id }), EditOfferDto),
  createOrUpdateOffer: post((input: CreateOrUpdateOfferDto) => body(input), OfferListDto),
  deleteOffer: remove((id?: Id) => ({ id })),
  deleteOffers: remove((idList?: Id[]) => ({ idList })),
}) {}
