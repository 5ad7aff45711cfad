import { ObjectTypeEnum, SettlementStatusEnum } from '@api/finance/enums';
import type { DetailOf, DetailScreen } from '@kiv/device/detail-screens';

const details: Partial<Record<number, DetailScreen>> = {
  [ObjectTypeEnum.Offer]: () => import('../main/offers/offer-detail.page').then((m) => m.OfferDetailPage),
  [ObjectTypeEnum.Bill]: () => import('../main/bills/bill-detail.page').then((m) => m.BillDetailPage),
  [ObjectTypeEnum.Settlement]: () =>
    import('../main/settlements/settlement-detail.page').then((m) => m.SettlementDetailPage),
  [ObjectTypeEnum.AppointmentOrder]: () =>
    import('../main/appointment-orders/appointment-order-detail.page').then((m) => m.AppointmentOrderDetailPage),
  [ObjectTypeEnum.Reimbursement]: () =>
    import('../main/reimbursements/create-or-edit-reimbursement.page').then((m) => m.CreateOrEditReimbursementPage),
};
const settlements = () =>
  import('../main/settlements/settlement-pair-list.pages').then((m) => m.SettlementBillListPage);

/** Asks for the settlements that were refused, in place of those that wait. */
const REFUSED = 7;

/** What a notification is about. Its numbers may arrive as texts, and only settlements may be meant without a record. */
export const detailOf: DetailOf = ({ objectType, id, settlementNotificationType }) => {
  const kind = Number(objectType);
  const screen = details[kind];
  if (!screen || id === undefined || id === '') return undefined;
  if (id !== null && id !== 'null') return { screen, inputs: { recordId: id } };
  if (kind !== ObjectTypeEnum.Settlement) return undefined;
  const { SettlementStatus13, SettlementStatus18 } = SettlementStatusEnum;
  const settlementStatus = Number(settlementNotificationType) === REFUSED ? SettlementStatus18 : SettlementStatus13;
  return { screen: settlements, inputs: { settlementStatus } };
};
