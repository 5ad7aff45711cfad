/*
 * Shows one offer for reading. The record fetched by read is turned into sections by describe, and
 * the ladder stands for its check and approvals. Until a record is there, the heading consists of
 * the prefix without a number.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@api/core/record';
import type { EditOfferDto } from '@api/trade/offer-edit';
import { OfferServiceProxy } from '@api/trade/offer-service';
import { weightText } from '@freight/weight';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { offerSections } from './offer-detail-sections';
import { offerLadder } from './offer-ladder';

/** One offer to read, with its check and approvals. */
@Component({
  selector: 'app-offer-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame [heading]="'报价 ' + (record()?.offerNumber ?? '')" [page]="this" />`,
})
export class OfferDetailPage extends KivDetailPageBase<EditOfferDto> {
  private readonly offerServiceProxy = inject(OfferServiceProxy);
  /**
   * Worked out once when the page is created, so a page that is already open keeps its unit even
   * if the setting changes.
   */
  private readonly weightUnit = weightText(this.tenantSettings);

  protected readonly rights = 'Pages.Tenant.Offers';
  override readonly ladder = offerLadder<EditOfferDto>();
  protected readonly read = (id: Id) => this.offerServiceProxy.getOfferForEdit(id);
  protected readonly describe = (offer: EditOfferDto) => offerSections(offer, this.weightUnit);
}
