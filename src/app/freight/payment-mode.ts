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
  /** The total isn't the one from which the stored amounts were made. */
  private isNewTotal = false;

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
    this.form.valueChanges(lowerFirst(title), () => this.follow(), 0);
  }

  /** Makes the amounts from another total. */
  fill(total?: number): void {
    this.isNewTotal = true;
    this.write(total);
  }

  /** With the mode as it was stored, the stored amounts are back, unless the user has entered others. */
  private follow(): void {
    const { form } = this.form;
    const fields = this.amounts.map(({ value }) => this.rows.amount + value);
    const isOther = this.isNewTotal || form.enteredFields().some((field) => fields.includes(field));
    if (!isOther && this.mode === (Number(form.stored[lowerFirst(this.rows.title)]) || 0)) form.restore(fields);
    else this.write();
  }

  /** Writes the amounts that follow from a total; none where the user enters them. */
  private write(total = this.total()): void {
    const { mode } = this;
    const values = this.amounts.map(({ value }) => [this.rows.amount + value, value === mode ? total : null]);
    if (mode) this.form.patchValue(Object.fromEntries(values));
  }
}
