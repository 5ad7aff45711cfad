import type { DetailScreens } from '@kiv/device/detail-screens';

/** Each takes the record's id as its only input and loads when it is first opened. */
export const detailScreens: DetailScreens = {
  bill: () => import('../main/bills/bill-detail.page').then((m) => m.BillDetailPage),
};
