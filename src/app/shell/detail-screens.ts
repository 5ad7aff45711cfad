import type { DetailScreens } from '@kiv/device/detail-screens';

/** Each loads when it is first opened. That of a record takes its id as the only input. */
export const detailScreens: DetailScreens = {
  bill: () => import('../main/bills/bill-detail.page').then((m) => m.BillDetailPage),
  printers: () => import('../main/settings/bdevice-list.page').then((m) => m.BdeviceListPage),
};
