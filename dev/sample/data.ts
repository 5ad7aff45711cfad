/*
 * Puts together the records that a user starts with. Bills come first, because cargo lines, trips,
 * storages and messages are derived from them. Outsourcing bills and payments are added once the
 * object exists, since they read it as a whole. At the end the recent times are moved so that they
 * fit the current day.
 */
import { ObjectTypeEnum } from '../../src/shared/service-proxies/finance/enums';
import type { Data, Row } from '../services/service';
import { sampleBills } from './bills';
import { sampleCargoes } from './cargoes';
import { endingToday } from './day-at-work';
import { sampleDrivers, sampleTrucks } from './fleet';
import { sampleReimbursements, settleSamples } from './money';
import { sampleOutsourcingBills } from './outsourcing-bills';
import { sampleAppointmentOrders, sampleOffers } from './trade';
import { sampleTransportations } from './transportations';
import { sampleWarehouses } from './warehouses';

/** A fresh set of records, the newest of today. */
export function sampleData(): Data {
  const bills = sampleBills();
  const cargoes = sampleCargoes(bills);
  const { transportations, loads } = sampleTransportations(bills, cargoes);
  const data: Data = {
    bills,
    cargoes,
    transportations,
    loads,
    outsourcingBills: [],
    warehouses: sampleWarehouses(),
    storages: sampleStorages(bills),
    trucks: sampleTrucks(),
    drivers: sampleDrivers(),
    offers: sampleOffers(),
    appointmentOrders: sampleAppointmentOrders(),
    reimbursements: sampleReimbursements(),
    settlements: [],
    incomes: [],
    outgoes: [],
    messages: [],
    notificationSettings: [sampleNotificationSettings()],
  };
  // Takes the whole data, so the list must already be there, empty, when this runs.
  data['outsourcingBills'] = sampleOutsourcingBills(data);
  // Fills the incomes and outgoes, and marks settlements as checked, approved or invoiced.
  settleSamples(data);
  data['messages'] = sampleMessages(data);
  // Must stay last: it returns a copy with moved times, and what was added afterwards would keep
  // its old ones.
  return endingToday(data);
}

/** Two of the newest bills lie in the branch's first warehouses. */
const sampleStorages = (bills: Row[]): Row[] =>
  bills
    .filter((bill) => bill['lineNumber'])
    .slice(2, 4)
    .map((bill, index) => ({
      billId: bill['id'],
      warehouseId: 1 + index,
      branchId: 1,
      moveInTime: bill['operationTime'],
    }));

/** What happened to bills, and one message about each other kind of record that has a screen. */
function sampleMessages(data: Data): Row[] {
  // The 25 newest bills, all of Shanghai. Even ones wait for their check, odd ones have arrived.
  const ofBills = data['bills'].slice(0, 25).map((bill, index) => ({
    title: `运单 ${bill['billNumber']} ${index % 2 ? '已到达' : '待审核'}`,
    extras: { objectType: ObjectTypeEnum.Bill, id: bill['id'] },
    creationTime: bill['operationTime'],
  }));
  // They bear the time of the 25th bill, the oldest above, so the list stays in order with the
  // newest first. The last has no id, as it speaks of settlements in general and not of one
  // record.
  const others = [
    { title: '新的预约单', extras: { objectType: ObjectTypeEnum.AppointmentOrder, id: 1 } },
    { title: '报价单待审核', extras: { objectType: ObjectTypeEnum.Offer, id: 2 } },
    { title: '报销单待检查', extras: { objectType: ObjectTypeEnum.Reimbursement, id: 1 } },
    { title: '结算单待审核', extras: { objectType: ObjectTypeEnum.Settlement, id: 1 } },
    { title: '有到期未结清的结算单', extras: { objectType: ObjectTypeEnum.Settlement, id: null } },
  ].map((message) => ({ ...message, creationTime: data['bills'][24]['operationTime'] }));
  // Numbers the messages from 1 to 30. The extras travel as JSON text, not as an object.
  return [...ofBills, ...others].map((message, index) => ({
    ...message,
    id: index + 1,
    extras: JSON.stringify(message.extras),
  }));
}

function sampleNotificationSettings(): Row {
  // The first two kinds are subscribed and the others not, so both states of the switch occur.
  const notifications = ['新运单', '运单审核', '预约单', '结算提醒'].map((displayName, index) => ({
    displayName,
    name: 'App.Notification' + index,
    isSubscribed: index < 2,
  }));
  return { receiveNotifications: true, notifications };
}
