/*
 * Builds the ladder that the list, detail and edit pages each create for their own record type. It
 * calls inject, so it must run in an injection context, such as a field initializer of a
 * component.
 */
import { inject } from '@angular/core';
import type { OfferListDto } from '@api/trade/offer-records';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

/** The check and the approvals of offers. */
export const offerLadder = <
  T extends Checkable & Pick<OfferListDto, 'offerNumber' | 'feeAmountUnitPrice' | 'costAmountUnitPrice'>,
>(): KivLadder<T> =>
  new KivLadder<T>({
    entity: 'Offer',
    number: (offer) => offer.offerNumber,
    amounts: (offer) => [offer.feeAmountUnitPrice, offer.costAmountUnitPrice],
    service: inject(OfferServiceProxy),
  });
