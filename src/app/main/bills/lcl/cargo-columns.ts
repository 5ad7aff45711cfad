import { CargoTypeEnum, ChargeUnitEnum } from '@api/waybills/enums';
import { drawElements, type DrawnElement } from '@kiv/form/drawn-element';
import type { KivColumn, KivColumnDefinition } from '@kiv/form/layout/column-layout';
import { choice, number, text as input } from '@kiv/form/rows';

const text = (title: string, field: string): KivColumn => ({ title, field });
const figure = (title: string, field: string): KivColumn => ({ title, field, type: 'number' });
const price = (n: number): KivColumn => figure(`OfferFee${n}UnitPrice`, `fee${n}UnitPrice`);
const fee = (n: number): KivColumn => figure(`BillFee${n}`, `fee${n}`);
const rareFees = [7, 8, 9, 10, 11, 12, 13, 14, 15, 16];

const shown = [
  text('CargoName', 'cargoName'),
  text('Packing', 'packing'),
  text('Size', 'size'),
  text('CargoType', 'cargoType'),
  figure('NumberOfPackage', 'numberOfPackage'),
  figure('NetWeight', 'netWeight'),
  figure('GrossWeight', 'grossWeight'),
  figure('Volume', 'volume'),
  text('ChargeUnit', 'chargeUnit'),
  figure('ChargeAmount', 'chargeAmount'),
  ...[1, 2, 3, 4, 5, 6].flatMap((n) => [price(n), fee(n)]),
  figure('BillFeeAmount', 'feeAmount'),
];
const hidden = [
  figure('InsuranceValue', 'insuranceValue'),
  text('SupervisorName', 'supervisorName'),
  text('AttachNote', 'attachNote'),
  text('Remark', 'remark'),
  ...rareFees.map(price),
  figure('OfferFeeAmountUnitPrice', 'feeAmountUnitPrice'),
  ...rareFees.map(fee),
];

export const RelatedCargoes: KivColumnDefinition = {
  update: '2019-04-12T22:47:17+08:00',
  columns: [...shown, ...hidden.map((column) => ({ ...column, hide: true }))],
};

/** What is summed up over the lines, shown or not. */
export const sumFields = RelatedCargoes.columns.filter(({ type }) => type === 'number').map(({ field }) => field!);

const choices: Record<string, object> = { CargoType: CargoTypeEnum, ChargeUnit: ChargeUnitEnum };
const wide = ['CargoName', 'BillFeeAmount', 'AttachNote', 'Remark'];

/** The shown columns as the rows of a line: two short fields share one, and a unit price stands beside its fee. */
export function cargoRows(columns: readonly KivColumn[], weightUnit: string): DrawnElement[][] {
  const units: Record<string, string> = { NetWeight: weightUnit, GrossWeight: weightUnit, Volume: 'M3' };
  const rows: DrawnElement[][] = [];
  for (const { title, field, type } of columns.filter(({ hide }) => !hide)) {
    const options = { field, fieldAppend: units[title] };
    const row = type === 'number' ? number(title, { placeholder: '0', ...options }) : input(title, options);
    const [item] = drawElements([title in choices ? choice(title, choices[title], options) : row]);
    const last = rows.at(-1);
    const fits =
      last?.length === 1 && ![title, last[0].title].some((name) => wide.includes(name)) && !title.endsWith('UnitPrice');
    if (fits) last.push(item);
    else rows.push([item]);
  }
  return rows;
}
