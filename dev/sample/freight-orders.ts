import type { Row } from '../services/service';
import { hour } from './stored';

/** Orders of the freight platform by their numbers. Its amounts are in hundredths. */
export const freightOrders: Record<string, Row> = {
  10086001: {
    truckNumber: '沪A·D8826',
    driverName: '周大勇',
    driverMobile: '13817260001',
    remarks: '到仓前一小时电话联系',
    cargoInfo: { description: '纸箱 120 件，怕潮' },
    protocolInfo: {
      startName: '上海市青浦区',
      loadAddress: '华新镇嘉松中路 1688 号',
      endName: '广州市白云区',
      unLoadAddress: '太和镇大源中路 52 号',
      agreementTruckLength: '9.6',
      arriveMoney: 450000,
      receiptMoney: '50000',
      loadTime: Date.now() - 5 * hour,
      unLoadTime: Date.now() + 30 * hour,
    },
  },
  10086002: { truckNumber: '粤A·K1190', driverName: '黄志明', driverMobile: '13926400002', remarks: '' },
};
