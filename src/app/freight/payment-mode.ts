import type { EnumItem } from '@api/common/results';
import { KivEnum } from '@kiv/enum/enum';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';
import { rowsOf } from '@kiv/form/elements';
import { KivFollowing } from '@kiv/form/following';
import type { KivTotal } from '@kiv/form/totals';
import { definedIn, without } from '@kiv/form/values';
import { lowerFirst } from '@platform/first-letter';

interface PaymentRows {
  /** The choice itself. */
  title: string;
  /** Its members are named like the rows of the amounts. */
  modes: object;
  /** The amounts' fields without their numbers, such as "cost". */
  amount: string;
  /** The field of what they come to. */
  total: string;
  /** What the total follows, where another one may be agreed on: then it is one decision with the amounts. */
  agreed?: KivTotal;
  /** The section in which all of them stand. */
  section?: string;
}

/** A payment mode names the one amount that takes a whole total, or leaves all of them to the user. */
export class PaymentMode {
  private readonly amounts: readonly EnumItem[];
  private readonly field: string;

  constructor(
    private readonly form: KivDynamicForm,
    private readonly rows: PaymentRows,
  ) {
    this.amounts = KivEnum.getEnumItems(rows.modes, false, true);
    this.field = lowerFirst(rows.title);
  }

  /** Offers the amounts that the form shows, and the record's own one in any case. The others are locked. */
  init(multiPaymentMode: string): void {
    const { title, modes, section, total, agreed } = this.rows;
    const prefix = section ? section + '-' : '';
    const shown = new Set(rowsOf(this.form.items()).map((row) => row.title));
    const modeIn = (values: object): number => Number((values as Record<string, unknown>)[this.field]) || 0;
    const own = modeIn(this.form.values);
    const lasting = new Set(KivEnum.getEnumItems(modes, false).map(({ value }) => value));
    const offered = this.amounts.filter(({ name, value }) => value === own || (shown.has(name!) && lasting.has(value)));
    const options = [{ value: 0, displayName: multiPaymentMode }, ...offered];
    const fields = this.amounts.map(({ value }) => this.rows.amount + value);
    const { form } = this.form;
    this.form.mark(() => {
      const mode = modeIn(this.form.values);
      const rows = this.amounts.filter(({ name }) => shown.has(name!));
      const locks = rows.map(({ name, value }) => [prefix + name, { disabled: !!mode && mode !== value }]);
      // Shares name the payers as well: a mode that is required isn't missing then.
      const isShared = !mode && fields.some((field) => Number(form.get(field)));
      const choice = { options, ...(isShared && { required: false }) };
      return { [prefix + title]: choice, ...Object.fromEntries(locks) };
    });
    // Shares are one decision. Who pays alone takes the total, whoever has changed that.
    const shares = [this.field, ...fields, ...(agreed ? [total] : [])];
    form.addDecisions(() => (modeIn(form.current()) && modeIn(form.stored) ? [] : [shares]));
    const charge: KivTotal = {
      parts: [this.field, total],
      make: (values) => {
        const mode = modeIn(values);
        const own = this.rows.amount + mode;
        return mode
          ? Object.fromEntries(fields.map((field) => [field, field === own ? (values[total] ?? null) : null]))
          : {};
      },
    };
    if (agreed) form.totals.add(agreed);
    form.totals.add(charge);
    const { parts } = agreed ?? charge;
    // Shares are left to the user, whatever they come to. Who pays alone takes the total.
    const left = Object.fromEntries(without(shares, [this.field]).map((field) => [field, undefined]));
    const shared = new KivFollowing(form, { parts: [this.field], make: (values) => (modeIn(values) ? {} : left) });
    const whole = new KivFollowing(form, {
      parts,
      make: (values, ...others) => {
        if (!modeIn(values)) return {};
        const made = definedIn(agreed?.make(values, ...others) ?? {});
        return { ...left, ...made, ...charge.make({ ...values, ...made }, ...others) };
      },
    });
    const follow = (): void => {
      shared.follow();
      whole.follow();
    };
    this.form.valueChanges([...parts], follow, 0);
  }
}
