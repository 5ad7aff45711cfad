import { KivEnum } from '@kiv/enum/enum';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { rowsOf } from '@kiv/form/drawn-element';
import { lowerFirst } from '@platform/first-letter';

interface PaymentRows {
  /** The choice itself. */
  title: string;
  /** Its members are named like the rows of the amounts. */
  modes: object;
  /** The amounts' fields without their numbers, such as "cost". */
  amount: string;
  /** The section in which all of them stand. */
  section?: string;
}

/** A payment mode names the one amount that takes a whole total, or leaves all of them to the user. */
export class PaymentMode {
  private readonly field: string;
  private readonly amounts: { title: string; mode: number; field: string }[];

  constructor(
    private readonly form: KivDynamicForm,
    private readonly rows: PaymentRows,
    private readonly total: () => number,
  ) {
    this.field = lowerFirst(rows.title);
    this.amounts = KivEnum.getEnumItems(rows.modes, false, true).map(({ name, value }) => ({
      title: name!,
      mode: value!,
      field: rows.amount + value,
    }));
  }

  private get mode(): number {
    return Number(this.form.entries[this.field]) || 0;
  }

  /** Offers the amounts that the form shows, and the record's own one in any case. The others are locked. */
  init(multiPaymentMode: string): void {
    const { title, modes, section } = this.rows;
    const prefix = section ? section + '-' : '';
    const shown = new Set(rowsOf(this.form.items()).map((row) => row.title));
    const own = this.mode;
    const offered = KivEnum.getEnumItems(modes, false).filter(({ name, value }) => shown.has(name!) || value === own);
    const options = [{ value: 0, displayName: multiPaymentMode }, ...offered];
    this.form.mark(() => {
      const { mode } = this;
      const rows = this.amounts.filter((amount) => shown.has(amount.title));
      const locks = rows.map((amount) => [prefix + amount.title, { disabled: !!mode && mode !== amount.mode }]);
      return { [prefix + title]: { options }, ...Object.fromEntries(locks) };
    });
    this.form.valueChanges(this.field, () => this.fill(), 0);
  }

  /** Writes the amounts that follow from a total; none where the user enters them. */
  fill(total = this.total()): void {
    const { mode, amounts } = this;
    if (mode)
      this.form.patchValue(Object.fromEntries(amounts.map((one) => [one.field, one.mode === mode ? total : null])));
  }
}
