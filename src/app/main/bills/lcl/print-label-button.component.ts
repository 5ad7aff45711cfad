import { Component, inject, Injector, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import { GetBillsInput } from '@api/waybills/bill-query';
import type { BillListDto } from '@api/waybills/bill-records';
import { BillServiceProxy } from '@api/waybills/bill-service';
import { pageControls } from '@kiv/controls/page';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

/** Prints the label of a stored bill, for the header of its form. */
@Component({
  selector: 'app-print-label-button',
  imports: [pageControls],
  template: `
    <ion-button aria-label="打印标签" (click)="print()">
      <ion-icon slot="icon-only" name="print-outline" aria-hidden="true" />
    </ion-button>
  `,
})
export class PrintLabelButtonComponent {
  readonly billId = input.required<Id>();
  readonly billNumber = input<string>();
  readonly hasChanges = input.required<() => boolean>();

  private readonly billServiceProxy = inject(BillServiceProxy);
  private readonly alert = inject(KivAlertService);
  private readonly loading = inject(KivLoadingService);
  private readonly injector = inject(Injector);

  @preventRepeatedTaps()
  async print(): Promise<void> {
    if (this.hasChanges()()) return this.alert.warn('有未保存的修改，请先保存再打印。');
    const bill = await this.loading.during('正在加载', () => this.findRow());
    if (!bill) return this.alert.error('加载失败，请稍后重试。');
    const { KivPrintLCLBillService } = await import('@kiv/device/printer/print-lcl-bill.service');
    await this.injector.get(KivPrintLCLBillService).print(bill);
  }

  /** As it is stored, with the names that only the list's rows have. */
  private async findRow(): Promise<BillListDto | undefined> {
    const query = new GetBillsInput({
      billNumber: this.billNumber(),
      exactMatch: true,
      skipCount: 0,
      maxResultCount: 10,
    });
    const page = await firstValueFrom(this.billServiceProxy.getBills(query));
    return page?.items?.find((bill) => bill.id === this.billId());
  }
}
