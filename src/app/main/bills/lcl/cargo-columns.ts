import { CargoTypeEnum, ChargeUnitEnum } from '@api/waybills/enums';
import type { KivFormElement } from '@kiv/form/definition';
import type { KivColumn, KivColumnDefinition } from '@kiv/form/layout/column-layout';
import { choice, number, text, type RowOptions } from '@kiv/form/rows';

const figure = (title: string, options?: RowOptions) => number(title, { placeholder: '0', ...options });
const price = (n: number) => figure(`OfferFee${n}UnitPrice`, { field: `fee${n}UnitPrice` });
const fee = (n: number) => figure(`BillFee${n}`, { field: `fee${n}` });
const rareFees = [7, 8, 9, 10, 11, 12, 13, 14, 15, 16];

const shown = [
  text('CargoName'),
  text('Packing'),
  text('Size'),
  choice('CargoType', CargoTypeEnum),
  figure('NumberOfPackage'),
  figure('NetWeight'),
  figure('GrossWeight'),
  figure('Volume', { fieldAppend: 'M3' }),
  choice('ChargeUnit', ChargeUnitEnum),
  figure('ChargeAmount'),
  ...[1, 2, 3, 4, 5, 6].flatMap((n) => [price(n), fee(n)]),
  figure('BillFeeAmount', { field: 'feeAmount' }),
];
const hidden = [
  figure('InsuranceValue'),
  text('SupervisorName'),
  text('AttachNote'),
  text('Remark'),
  ...rareFees.map(price),
  figure('OfferFeeAmountUnitPrice', { field: 'feeAmountUnitPrice' }),
  ...rareFees.map(fee),
];
const fields = [...shown, ...hidden];

export const RelatedCargoes: KivColumnDefinition = {
  update: '2019-04-12T22:47:17+08:00',
  columns: fields.map((field) => ({ title: field.title, hide: hidden.includes(field) })),
};

/** What is summed up over the lines, shown or not. */
export const sumFields = fields.filter(({ type }) => type === 'number').map(({ field }) => field!);

const wide = ['CargoName', 'BillFeeAmount', 'AttachNote', 'Remark'];

/** The shown columns as the rows of a line: two short fields share one, and a unit price stands beside its fee. */
export function cargoRows(columns: readonly KivColumn[], weightUnit: string): KivFormElement[][] {
  const titles = columns.filter(({ hide }) => !hide).map(({ title }) => title);
  if (!titles.includes('CargoName')) titles.unshift('CargoName'); // no line is stored without it
  const fieldOf = (title: string): KivFormElement => {
    const field = fields.find((one) => one.title === title)!;
    return title.endsWith('Weight') ? { ...field, fieldAppend: weightUnit } : field;
  };
  const rows: KivFormElement[][] = [];
  for (const item of titles.map(fieldOf)) {
    const last = rows.at(-1);
    const isShort = ![item, ...(last ?? [])].some(({ title }) => wide.includes(title));
    if (last?.length === 1 && isShort && !item.title.endsWith('UnitPrice')) last.push(item);
    else rows.push([item]);
  }
  return rows;
}
