import type { Data, Row } from '../services/service';
import { sampleBills } from './bills';
import { sampleCargoes } from './cargoes';
import { sampleDrivers, sampleTrucks } from './fleet';
import { sampleReimbursements, settleSamples } from './money';
import { sampleOutsourcingBills } from './outsourcing-bills';
import { sampleAppointmentOrders, sampleOffers } from './trade';
import { sampleTransportations } from './transportations';
import { sampleWarehouses } from './warehouses';

/** A fresh set of records, with times that end today. */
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
    messages: sampleMessages(bills),
    notificationSettings: [sampleNotificationSettings()],
  };
  data['outsourcingBills'] = sampleOutsourcingBills(data);
  settleSamples(data);
  return data;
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

const sampleMessages = (bills: Row[]): Row[] =>
  bills.slice(0, 25).map((bill, index) => ({
    id: index + 1,
    title: `运单 ${bill['billNumber']} ${index % 2 ? '已到达' : '待审核'}`,
    extras: JSON.stringify({ objectType: 12000, id: bill['id'] }),
    creationTime: bill['operationTime'],
  }));

function sampleNotificationSettings(): Row {
  const notifications = ['新运单', '运单审核', '预约单', '结算提醒'].map((displayName, index) => ({
    displayName,
    name: 'App.Notification' + index,
    isSubscribed: index < 2,
  }));
  return { receiveNotifications: true, notifications };
}
