import type { EnumItem } from '@api/common/results';
import { KivEnum } from '@kiv/enum/enum';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { rowsOf } from '@kiv/form/elements';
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
  private readonly amounts: readonly EnumItem[];

  constructor(
    private readonly form: KivDynamicForm,
    private readonly rows: PaymentRows,
    private readonly total: () => number,
  ) {
    this.amounts = KivEnum.getEnumItems(rows.modes, false, true);
  }

  private get mode(): number {
    return Number(this.form.entries[lowerFirst(this.rows.title)]) || 0;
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
      const rows = this.amounts.filter(({ name }) => shown.has(name!));
      const locks = rows.map(({ name, value }) => [prefix + name, { disabled: !!mode && mode !== value }]);
      return { [prefix + title]: { options }, ...Object.fromEntries(locks) };
    });
    this.form.valueChanges(lowerFirst(title), () => this.fill(), 0);
  }

  /** Writes the amounts that follow from a total; none where the user enters them. */
  fill(total = this.total()): void {
    const { mode } = this;
    const values = this.amounts.map(({ value }) => [this.rows.amount + value, value === mode ? total : null]);
    if (mode) this.form.patchValue(Object.fromEntries(values));
  }
}
