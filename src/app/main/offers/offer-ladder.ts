import { inject } from '@angular/core';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { KivLadder, type Checkable } from '@kiv/ladder/ladder';

/** The check and the approvals of offers. */
export const offerLadder = <T extends Checkable & { offerNumber?: string }>(): KivLadder<T> =>
  new KivLadder<T>({
    entity: 'Offer',
    number: (offer) => offer.offerNumber,
    service: inject(OfferServiceProxy),
  });
