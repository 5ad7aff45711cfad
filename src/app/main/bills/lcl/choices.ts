import type { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import type { KivDynamicForm } from '@kiv/form/dynamic-form';

export type BillForm = KivDynamicForm<CreateOrUpdateBillDto>;

/** Calls back when another option is chosen. Confirming the present one is no change: it must not overwrite anything. */
export function onChoice(
  form: BillForm,
  field: keyof CreateOrUpdateBillDto & string,
  callback: (value: unknown) => void,
): void {
  let chosen = String(form.value[field] ?? '');
  const take = (value: unknown): void => {
    if (String(value ?? '') === chosen) return;
    chosen = String(value ?? '');
    callback(value);
  };
  form.valueChanges(field, take, 0);
}
