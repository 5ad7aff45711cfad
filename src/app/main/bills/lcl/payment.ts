import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { PaymentModeEnum } from '@api/waybills/enums';
import { round } from '@kiv/format/round';
import { KivEnum } from '@kiv/enum/enum';
import { amountOf } from './cargo-charges';
import { onChoice, type BillForm } from './choices';

const NUMBERS = Array.from({ length: 16 }, (_, index) => index + 1);
const fieldOf = (n: number): keyof CreateOrUpdateBillDto => `charge${n}` as 'charge1';

/** The bill's charges: the payment mode names the one that takes the whole fee total, or leaves all of them to the user. */
export class Payment {
  private mode = 0;

  constructor(
    private readonly form: BillForm,
    private readonly feeTotal: () => number,
    private readonly monetaryPrecision: number,
  ) {}

  /** Offers the charges that the form shows, and the bill's own one in any case. */
  initPaymentMode(multiPaymentMode: string): void {
    this.mode = amountOf(this.form.value.paymentMode);
    const shown = new Set(this.form.items().map(({ title }) => title));
    const charges = KivEnum.getEnumItems(PaymentModeEnum, false).filter(
      ({ name, value }) => shown.has(name!) || value === this.mode,
    );
    const options = [{ value: PaymentModeEnum.None, displayName: multiPaymentMode }, ...charges];
    this.form.items.update((items) =>
      items.map((item) => (item.title === 'PaymentMode' ? { ...item, options } : item)),
    );
    this.lockCharges();
    onChoice(this.form, 'paymentMode', (mode) => {
      this.mode = amountOf(mode);
      this.lockCharges();
      // Without fees on the cargo lines the charges were entered by hand: their sum moves.
      this.autoFillCharge(this.feeTotal() || this.chargeTotal());
    });
  }

  autoFillCharge(total = this.feeTotal()): void {
    const { mode } = this;
    if (!mode) return;
    this.form.patchValue(Object.fromEntries(NUMBERS.map((n) => [fieldOf(n), n === mode ? total : null])));
  }

  private lockCharges(): void {
    const { mode } = this;
    for (const n of NUMBERS) this.form.setDisabled('BillCharge' + n, !!mode && n !== mode);
  }

  private chargeTotal(): number {
    const charges = this.form.form.getRawValue();
    const total = NUMBERS.reduce((sum, n) => sum + amountOf(charges[fieldOf(n)]), 0);
    return round(total, this.monetaryPrecision);
  }
}
