import { Component, input } from '@angular/core';
import { of } from 'rxjs';
import type { TransportationListDto } from '@api/transport/transportation-records';
import { KivDetailFrameComponent } from '@kiv/detail/detail-frame.component';
import { KivDetailPageBase } from '@kiv/detail/detail-page-base';
import { transportationSections } from './transportation-detail-sections';
import { tripTitle } from './trip';

/** One trip to read, as its list holds it. */
@Component({
  selector: 'transportation-detail',
  imports: [KivDetailFrameComponent],
  template: `<kiv-detail-frame [heading]="title(transportation())" [page]="this" />`,
})
export class TransportationDetailComponent extends KivDetailPageBase<TransportationListDto> {
  protected readonly rights = 'Pages.Tenant.Transportations';
  readonly transportation = input.required<TransportationListDto>();
  protected readonly title = tripTitle;

  protected read() {
    return of(this.transportation());
  }

  protected describe(trip: TransportationListDto) {
    return transportationSections(trip, {
      l: (key) => this.l(key),
      weightUnit: this.tenantSettings.weightUnit,
      monetaryUnit: this.tenantSettings.text('MonetaryUnit'),
    });
  }
}
