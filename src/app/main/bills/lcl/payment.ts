import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { PaymentModeEnum } from '@api/waybills/enums';
import { PaymentMode } from '@freight/payment-mode';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import type { KivTotal } from '@kiv/form/totals';
import { countTo } from '@kiv/format/count-to';
import { chargeTotal } from '../bill-calculation';

/** `receivableAmount` is what the bill charges in all. */
export type ChargedBill = CreateOrUpdateBillDto & { receivableAmount?: number };

const chargeFields = countTo(16).map((n) => `charge${n}` as 'charge1');

/** Keeps the bill's charges: one takes the fee total of the cargo lines, until another amount is agreed on. */
export function followFees(form: KivDynamicForm<ChargedBill>, multiPaymentMode: string): void {
  // Without any fees the charges were entered by hand, and only move.
  const total: KivTotal = {
    parts: ['paymentMode', 'feeAmount'],
    make: ({ paymentMode, feeAmount }, ...sides) => {
      if (!Number(paymentMode)) return { receivableAmount: undefined };
      return feeAmount || sides.some((side) => side['feeAmount']) ? { receivableAmount: feeAmount } : {};
    },
  };
  new PaymentMode(form, {
    title: 'PaymentMode',
    modes: PaymentModeEnum,
    amount: 'charge',
    total: 'receivableAmount',
    agreed: total,
  }).init(multiPaymentMode);
  // The one charge as it is typed: rounded or made a zero it would be written anew.
  const charged = (): number | undefined => {
    const mode = Number(form.values.paymentMode);
    return mode ? form.values[`charge${mode}` as 'charge1'] : chargeTotal(form.values);
  };
  form.valueChanges(
    chargeFields,
    () => {
      const entered = form.form.entered();
      if (chargeFields.some((field) => entered.includes(field))) form.form.enter({ receivableAmount: charged() });
      else form.patchValue({ receivableAmount: charged() });
    },
    0,
  );
}
