/*
 * Turns the values of a bill's form into the record that the label reads, adding display texts for
 * enum values, ticks for flags and a joined cargo name.
 */
import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { BillListDto } from '@api/waybills/bill-records';
import type { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import {
  DeliveryModeEnum,
  InvoiceTermTypeEnum,
  PaymentModeEnum,
  RouteTypeEnum,
  TransportationModeEnum,
} from '@api/waybills/enums';
import { KivEnum } from '@kiv/enum/enum';
import type { KivFormElement } from '@kiv/form/definition';
import { textOf } from '@kiv/form/elements';

/** A bill as it is read for its form. */
export type BillOfForm = Readonly<Partial<CreateOrUpdateBillDto> & { cargoList?: readonly CreateOrUpdateCargoDto[] }>;

/** The bill with the texts that its form shows. The server writes them only into the rows of lists. */
export function withTexts({ cargoList = [], ...bill }: BillOfForm, multiPaymentMode: string): BillListDto {
  // textOf looks a value up in the options of a form element, so the options are wrapped in one
  // made up for this.
  const chosen = (options: KivFormElement['options'], value: unknown) => textOf({ title: '', options }, value);
  // The payment mode 0 gets its text from the caller, in front of the enum's own items.
  const several = { value: 0, displayName: multiPaymentMode };
  // Cargo lines named A, B, A and one without a name give 'A、B'.
  const names = new Set(cargoList.map(({ cargoName }) => cargoName).filter(Boolean));
  // The bill is spread first, so that the texts made here replace any it already carries.
  return new BillListDto({
    ...bill,
    cargoName: bill.cargoName || [...names].join('、'),
    routeTypeName: chosen(RouteTypeEnum, bill.routeType),
    paymentModeName: chosen([several, ...KivEnum.getEnumItems(PaymentModeEnum, false)], bill.paymentMode),
    transportationModeName: chosen(TransportationModeEnum, bill.transportationMode),
    deliveryModeName: chosen(DeliveryModeEnum, bill.deliveryMode),
    invoiceTermTypeName: chosen(InvoiceTermTypeEnum, bill.invoiceTermType),
    hasReceiptsLString: bill.hasReceipts ? '√' : '',
    deliveryInstructionLString: bill.deliveryInstruction ? '√' : '',
  });
}
