/*
 * Offers a button that prints the label of a bill as it is stored. A tap first makes sure that the
 * form has no unsaved changes, then reads the bill, adds its display texts and hands it to the
 * print service.
 */
import { Component, inject, Injector, input } from '@angular/core';
import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { BillListDto } from '@api/waybills/bill-records';
import {
  DeliveryModeEnum,
  InvoiceTermTypeEnum,
  PaymentModeEnum,
  RouteTypeEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import { pageControls } from '@kiv/controls/page';
import { KivEnum } from '@kiv/enum/enum';
import { KivAlertService } from '@kiv/messages/alert';
import { KivLoadingService } from '@kiv/messages/loading';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';

type Bill = Readonly<Partial<CreateOrUpdateBillDto>>;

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
  /** Gives the bill as it is stored by now. */
  readonly read = input.required<() => Promise<Bill>>();
  /**
   * A function, so that the form is asked at the moment of the tap.
   */
  readonly hasChanges = input.required<() => boolean>();

  private readonly alert = inject(KivAlertService);
  private readonly loading = inject(KivLoadingService);
  private readonly injector = inject(Injector);

  @preventRepeatedTaps()
  async print(): Promise<void> {
    // The label shows stored data, so unsaved edits would be missing on it. The first call reads
    // the input, the second asks the form.
    if (this.hasChanges()()) return this.alert.warn('有未保存的修改，请先保存再打印。');
    const bill = (await this.loading.reading(this.read()))?.result;
    // Without a result of the reading there is nothing to print.
    if (!bill) return;
    // The service is loaded at the first print, and fetched through the injector because inject()
    // can't be called after an await.
    const { KivPrintLCLBillService } = await import('./print-lcl-bill.service');
    await this.injector.get(KivPrintLCLBillService).print(withTexts(bill));
  }
}

/** The server writes these texts only into the rows of lists. */
function withTexts(bill: Bill): BillListDto {
  const nameOf = KivEnum.getDisplayName;
  const tick = (flag?: boolean): string => (flag ? '√' : '');
  // The texts come after the spread and so win over those in the bill.
  return new BillListDto({
    ...bill,
    routeTypeName: nameOf(RouteTypeEnum, bill.routeType),
    paymentModeName: nameOf(PaymentModeEnum, bill.paymentMode),
    transportationModeName: nameOf(TransportationModeEnum, bill.transportationMode),
    deliveryModeName: nameOf(DeliveryModeEnum, bill.deliveryMode),
    invoiceTermTypeName: nameOf(InvoiceTermTypeEnum, bill.invoiceTermType),
    hasReceiptsLString: tick(bill.hasReceipts),
    deliveryInstructionLString: tick(bill.deliveryInstruction),
  });
}
