import { freightOrders } from '../sample/freight-orders';
import { nextId, type Services } from './service';

/** The records that a kind of automatic number counts, and how such a number starts. */
const numbers: Record<string, [table: string, start: string]> = {
  1: ['offers', 'BJ'],
  2: ['bills', 'N'],
  3: ['bills', ''],
  4: ['transportations', 'YS'],
};

export const appServices: Services = {
  /** Nobody has customized a form or a table here. */
  'CustomizedSetting/GetCustomizedFormSetting': () => null,
  'CustomizedSetting/GetCustomizedColumnSetting': () => null,
  'AutoNumber/GetAutoNumber': ({ data, query }) => {
    const [table, start] = numbers[query.get('autoNumberType') ?? 3];
    return `${query.get('branchShortName') ?? ''}${start}${260000 + nextId(data[table])}`;
  },
  'YunManMan/GetOrderDetailByOrderId': ({ query }) => freightOrders[query.get('orderId') ?? ''],
};
