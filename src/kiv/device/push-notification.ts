import { ObjectTypeEnum, SettlementStatusEnum } from '@api/finance/enums';
import type { DetailScreen } from './detail-screens';

/** What a notification is about. Numbers may arrive as texts. */
export type PushExtras = Partial<Record<'objectType' | 'id' | 'settlementNotificationType', unknown>>;

export interface PushNotification {
  title?: string;
  content?: string;
  extras?: PushExtras;
}

/** The push plugin's event; iOS puts the texts into `aps`. */
export interface PushEvent {
  title?: string;
  alert?: string;
  content?: string;
  extras?: PushExtras;
  aps?: { alert?: { title?: string; body?: string } };
}

export function readNotification(event: PushEvent, isAndroid: boolean): PushNotification {
  const { title, alert, content, extras, aps } = event;
  if (isAndroid) return { title, content: alert, extras };
  return aps ? { title: aps.alert?.title, content: aps.alert?.body, extras } : { content };
}

/** Asks for the settlements that were refused, in place of those that wait. */
const REFUSED = 7;

interface Detail {
  screen: DetailScreen;
  inputs: Record<string, unknown>;
}

/** The screen of the record, with the one input that it takes. Only settlements may be meant without a record. */
export function detailOf(extras?: PushExtras | null): Detail | undefined {
  const { objectType, id, settlementNotificationType } = extras ?? {};
  const isNull = id === null || id === 'null';
  if (id === undefined || id === '' || (isNull && Number(objectType) !== ObjectTypeEnum.Settlement)) return undefined;
  switch (Number(objectType)) {
    case ObjectTypeEnum.Offer:
      return { screen: 'offer', inputs: { recordId: id } };
    case ObjectTypeEnum.Bill:
      return { screen: 'bill', inputs: { recordId: id } };
    case ObjectTypeEnum.Settlement: {
      if (!isNull) return { screen: 'settlement', inputs: { recordId: id } };
      const { SettlementStatus13, SettlementStatus18 } = SettlementStatusEnum;
      const settlementStatus = Number(settlementNotificationType) === REFUSED ? SettlementStatus18 : SettlementStatus13;
      return { screen: 'settlementBills', inputs: { settlementStatus } };
    }
    case ObjectTypeEnum.AppointmentOrder:
      return { screen: 'appointmentOrder', inputs: { recordId: id } };
    case ObjectTypeEnum.Reimbursement:
      return { screen: 'reimbursement', inputs: { recordId: id } };
    default:
      return undefined;
  }
}
