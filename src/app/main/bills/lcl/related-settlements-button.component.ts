import { Component, inject, input } from '@angular/core';
import type { Id } from '@api/core/record';
import { AppLocalizationService, AppLocalizePipe } from '@core/localization';
import { pageControls } from '@kiv/controls/page';
import { KivModalService } from '@kiv/modal/modal.service';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** Leads to what a stored bill brings in and costs, for the header of its form. */
@Component({
  selector: 'app-related-settlements-button',
  imports: [AppLocalizePipe, pageControls],
  template: `
    <ion-button [attr.aria-label]="'RelatedSettlements' | localize" (click)="open()">
      <ion-icon slot="icon-only" name="wallet-outline" aria-hidden="true" />
    </ion-button>
  `,
})
export class RelatedSettlementsButtonComponent {
  readonly billId = input.required<Id>();
  readonly billNumber = input<string>();
  private readonly modal = inject(KivModalService);
  private readonly localization = inject(AppLocalizationService);

  @preventRepeatedTaps()
  async open(): Promise<void> {
    const screen = import('../../settlements/settlement-list.page').then((m) => m.SettlementListPage);
    await this.modal.open(screen, {
      getSettlementsInput: { billId: this.billId() },
      title: this.localization.l('RelatedSettlements'),
      billNumber: this.billNumber(),
    });
  }
}
