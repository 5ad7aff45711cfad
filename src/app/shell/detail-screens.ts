import type { DetailScreens } from '@kiv/device/detail-screens';

/** Each loads when it is first opened. That of a record takes its id as the only input. */
export const detailScreens: DetailScreens = {
  bill: () => import('../main/bills/bill-detail.page').then((m) => m.BillDetailPage),
  settlement: () => import('../main/settlements/settlement-detail.page').then((m) => m.SettlementDetailPage),
  settlementBills: () => import('../main/settlements/settlement-bill-list.page').then((m) => m.SettlementBillListPage),
  printers: () => import('../main/settings/bdevice-list.page').then((m) => m.BdeviceListPage),
};
