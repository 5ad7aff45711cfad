import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { PaymentModeEnum } from '@api/waybills/enums';
import { PaymentMode } from '@freight/payment-mode';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { chargeTotal } from '../bill-calculation';

/** The bill's charges: one takes the fee total of the cargo lines. */
export function paymentOf(
  form: KivDynamicForm<CreateOrUpdateBillDto>,
  feeTotal: () => number,
  monetaryPrecision: number,
): PaymentMode {
  // Without fees on the cargo lines the charges were entered by hand: their sum moves.
  return new PaymentMode(
    form,
    { title: 'PaymentMode', modes: PaymentModeEnum, amount: 'charge' },
    () => feeTotal() || chargeTotal(form.entries, monetaryPrecision),
  );
}
