import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { PaymentModeEnum } from '@api/waybills/enums';
import { PaymentMode } from '@freight/payment-mode';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { countTo } from '@kiv/format/count-to';
import { chargeTotal } from '../bill-calculation';

/** `receivableAmount` is what the bill charges in all. */
export type ChargedBill = CreateOrUpdateBillDto & { receivableAmount?: number };

const chargeFields = countTo(16).map((n) => `charge${n}` as 'charge1');

/** Keeps the bill's charges: one takes the fee total of the cargo lines, until another amount is agreed on. */
export function followFees(
  form: KivDynamicForm<ChargedBill>,
  multiPaymentMode: string,
  monetaryPrecision: number,
): void {
  // Emptied fees leave no charge. Without any, the charges were entered by hand, and only move.
  form.valueChanges('feeAmount', (fees) => form.values.paymentMode && form.patchValue({ receivableAmount: fees }), 0);
  const follow = form.total(
    ['paymentMode', 'feeAmount'],
    ({ paymentMode, feeAmount }, ...sides) => {
      if (!Number(paymentMode)) return { receivableAmount: undefined };
      return feeAmount || sides.some((side) => side.feeAmount) ? { receivableAmount: feeAmount } : {};
    },
    0,
  );
  new PaymentMode(form, {
    title: 'PaymentMode',
    modes: PaymentModeEnum,
    amount: 'charge',
    total: 'receivableAmount',
    isAgreed: true,
  }).init(multiPaymentMode);
  // The one charge as it is typed: rounded or made a zero it would be written anew.
  const charged = (): number | undefined => {
    const mode = Number(form.values.paymentMode);
    return mode ? form.values[`charge${mode}` as 'charge1'] : chargeTotal(form.values, monetaryPrecision);
  };
  form.valueChanges(
    chargeFields,
    () => {
      const entered = form.form.entered();
      if (chargeFields.some((field) => entered.includes(field))) form.form.enter({ receivableAmount: charged() });
      else if (entered.includes('receivableAmount')) follow();
    },
    0,
  );
}
