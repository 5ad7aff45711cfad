import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { PaymentModeEnum } from '@api/waybills/enums';
import { KivEnum } from '@kiv/enum/enum';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { round } from '@kiv/format/round';
import { amountOf } from './cargo-charges';

const NUMBERS = Array.from({ length: 16 }, (_, index) => index + 1);
const fieldOf = (n: number): keyof CreateOrUpdateBillDto => `charge${n}` as 'charge1';

/** The bill's charges: the payment mode names the one that takes the whole fee total, or leaves all of them to the user. */
export class Payment {
  constructor(
    private readonly form: KivDynamicForm<CreateOrUpdateBillDto>,
    private readonly feeTotal: () => number,
    private readonly monetaryPrecision: number,
  ) {}

  private get mode(): number {
    return amountOf(this.form.entries.paymentMode);
  }

  /** Offers the charges that the form shows, and the bill's own one in any case. */
  initPaymentMode(multiPaymentMode: string): void {
    const shown = new Set(this.form.items().map(({ title }) => title));
    const own = this.mode;
    const charges = KivEnum.getEnumItems(PaymentModeEnum, false).filter(
      ({ name, value }) => shown.has(name!) || value === own,
    );
    const options = [{ value: PaymentModeEnum.None, displayName: multiPaymentMode }, ...charges];
    this.form.mark(() => {
      const { mode } = this;
      const charges = NUMBERS.map((n) => [`BillCharge${n}`, { disabled: !!mode && n !== mode }]);
      return { PaymentMode: { options }, ...Object.fromEntries(charges) };
    });
    // Without fees on the cargo lines the charges were entered by hand: their sum moves.
    this.form.valueChanges('paymentMode', () => this.autoFillCharge(this.feeTotal() || this.chargeTotal()), 0);
  }

  autoFillCharge(total = this.feeTotal()): void {
    const { mode } = this;
    if (!mode) return;
    this.form.patchValue(Object.fromEntries(NUMBERS.map((n) => [fieldOf(n), n === mode ? total : null])));
  }

  private chargeTotal(): number {
    const charges = this.form.entries;
    const total = NUMBERS.reduce((sum, n) => sum + amountOf(charges[fieldOf(n)]), 0);
    return round(total, this.monetaryPrecision);
  }
}
