/*
 * Supplies the printer screen and the notification lookup as functions that import them when
 * called.
 */
import type { DetailScreens } from '@kiv/device/detail-screens';

export const detailScreens: DetailScreens = {
  printers: () => import('../main/settings/bdevice-list.page').then((m) => m.BdeviceListPage),
  notified: () => import('../notifications/notified-detail').then((m) => m.detailOf),
};
