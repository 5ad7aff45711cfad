import { sampleBills } from './bills';
import { sampleCargoes } from './cargoes';
import { sampleWarehouses } from './warehouses';
import type { Data } from '../services/service';

/** A fresh set of records, with times that end today. */
export function sampleData(): Data {
  const bills = sampleBills();
  const messages = bills.slice(0, 25).map((bill, index) => ({
    id: index + 1,
    title: `运单 ${bill['billNumber']} ${index % 2 ? '已到达' : '待审核'}`,
    extras: JSON.stringify({ objectType: 12000, id: bill['id'] }),
    creationTime: bill['operationTime'],
  }));
  const offers = [
    {
      id: 1,
      offerNumber: 'BJ260001',
      operationTime: bills[0]['operationTime'],
      feeAmountUnitPrice: 210,
      fee1UnitPrice: 180,
      fee3UnitPrice: 30,
      costAmountUnitPrice: 130,
      cost1UnitPrice: 130,
    },
  ];
  const notifications = ['新运单', '运单审核', '预约单', '结算提醒'].map((displayName, index) => ({
    displayName,
    name: 'App.Notification' + index,
    isSubscribed: index < 2,
  }));
  const notificationSettings = [{ receiveNotifications: true, notifications }];
  return {
    bills,
    cargoes: sampleCargoes(bills),
    messages,
    offers,
    notificationSettings,
    warehouses: sampleWarehouses(),
  };
}
