import type { DetailScreens } from '@kiv/device/detail-screens';

/** Each loads when it is first opened. That of a record takes its id as the only input. */
export const detailScreens: DetailScreens = {
  appointmentOrder: () =>
    import('../main/appointment-orders/appointment-order-detail.page').then((m) => m.AppointmentOrderDetailPage),
  bill: () => import('../main/bills/bill-detail.page').then((m) => m.BillDetailPage),
  offer: () => import('../main/offers/offer-detail.page').then((m) => m.OfferDetailPage),
  settlement: () => import('../main/settlements/settlement-detail.page').then((m) => m.SettlementDetailPage),
  settlementBills: () => import('../main/settlements/settlement-bill-list.page').then((m) => m.SettlementBillListPage),
  reimbursement: () =>
    import('../main/reimbursements/create-or-edit-reimbursement.page').then((m) => m.CreateOrEditReimbursementPage),
  printers: () => import('../main/settings/bdevice-list.page').then((m) => m.BdeviceListPage),
};
