/*
 * Makes the bills on which the other samples build: 120 of the Shanghai branch and 40 of
 * Guangzhou. Everything is worked out from the index by remainders, so the mixture is the same
 * each time and only the times follow the clock. The Guangzhou bills are made from Shanghai ones
 * by replacing what differs. Within each branch the newest bill comes first.
 */
import { round } from '../services/figures';
import type { Row } from '../services/service';
import { checkedBy, hoursAgo, pick } from './stored';

const cargoes = ['电子元件', '服装', '机械配件', '家具', '日用百货', '建材', '茶叶', '汽车配件', '医疗器械', '图书'];
const senders = ['上海明远电子有限公司', '华东服饰厂', '陈国强', '青浦五金机电', '沪南家具城'];
const receivers = ['广州天河贸易行', '李秀兰', '成都蓉城商贸有限公司', '双流建材市场', '张伟'];
const packings = ['纸箱', '木箱', '编织袋', '托盘'];
/**
 * Indexed by the warning of a bill; 0 stands for none.
 */
const warnings = ['', '成本超过运费\r\n请核对配送费', '毛利率低于10%', '回单未按时返回'];

/**
 * The ids are 1000 to 1119 and 500 to 539, so the two ranges don't meet. Shanghai comes first, and
 * code that takes the first bills of the list relies on that.
 */
export const sampleBills = (): Row[] => [
  ...Array.from({ length: 120 }, (_, index) => bill(index)),
  ...Array.from({ length: 40 }, (_, index) => billOfGuangzhou(index)),
];

/** A smaller branch, which sends to Chengdu only and is mostly paid later. */
function billOfGuangzhou(index: number): Row {
  const time = hoursAgo(1 + index * 46);
  // A multiple of 3 always gives a bill to Chengdu, which saves setting the destination here. The
  // highest is 117.
  const { feeAmount, ...rest } = bill(index * 3);
  // The whole fee moves to the charge of the payment mode. For index 1, bill(3) has a fee of 291:
  // the mode is 3, charge1 and charge2 are emptied, and charge3 is 291. The computed key must come
  // last, or the null would wipe out charge2.
  return {
    ...rest,
    id: 500 + index,
    branchId: 2,
    billNumber: 'GZ' + String(260000 + count(index)),
    operationTime: time,
    creationTime: time,
    creator: '黄志明',
    startingStationId: 2,
    startingPlace: '广州市白云区',
    senderName: pick(receivers, index),
    receiverName: pick(senders, index),
    feeAmount,
    paymentMode: 2 + (index % 2),
    charge1: null,
    charge2: null,
    ['charge' + (2 + (index % 2))]: feeAmount,
  };
}

function bill(index: number): Row {
  const toChengdu = index % 3 === 0;
  // From 2 to 19. It must not be less than lineNumber, since each cargo line gets at least one
  // package.
  const numberOfPackage = 2 + (index % 18);
  const volume = round(numberOfPackage * 0.12);
  // Spreads the fees between 180 and 1079 without a visible order: index 1 gives 217, index 25
  // gives 205.
  const feeAmount = 180 + ((index * 37) % 900);
  // The share runs from 60% to 92%, so the gross profit stays above zero. Index 1 costs 217 × 0.68
  // = 147.56.
  const costAmount = round(feeAmount * (0.6 + (index % 5) * 0.08));
  // Loading is part of the cost, not on top of it: at index 2 the cost of 193.04 splits into
  // cost21 of 153.04 and cost6 of 40. With 0, the spread below adds no loading fields.
  const loading = index % 5 === 2 ? 40 : 0;
  // Bills 4, 13 and 22 get the levels 1, 2 and 3, then it starts again, so that no level is empty.
  const warning = index % 9 === 4 ? 1 + (Math.floor(index / 9) % 3) : 0;
  const time = hoursAgo(index * 5);
  // The charges may stay below the fee: at index 0 the fee is 180, charge1 is 100 and charge2 is
  // 60, which leaves 20 open.
  return {
    id: 1000 + index,
    tenantId: 3,
    row: '1',
    branchId: 1,
    billNumber: 'SH' + String(260000 + count(index)),
    operationTime: time,
    creationTime: time,
    creator: '王小明',
    startingStationId: 1,
    endStationId: toChengdu ? 3 : 2,
    startingPlace: '上海市青浦区',
    endPlace: toChengdu ? '成都市双流区' : index % 7 === 5 ? '' : '广州市白云区',
    senderName: pick(senders, index),
    senderMobilePhone: '1380000' + String(1000 + index),
    receiverName: pick(receivers, index + 1),
    receiverMobilePhone: '1390000' + String(1000 + index),
    customerCode: 'KH' + String(100 + (index % 20)),
    transportationMode: index % 4 || 1,
    isCompleted: index % 2 === 0,
    // Every other bill was entered with its cargo lines.
    lineNumber: index % 2 ? 1 + (index % 3) : 0,
    cargoName: pick(cargoes, index),
    packing: pick(packings, index),
    size: index % 4 === 1 ? '2.4×1.2×1.1' : '0',
    numberOfPackage,
    netWeight: round(numberOfPackage * 0.05),
    volume,
    chargeUnit: 3,
    chargeAmount: volume,
    feeAmount,
    fee1: feeAmount - 30,
    fee3: 30,
    paymentMode: toChengdu ? 0 : 1,
    // In Chengdu the receivers pay a part.
    charge1: feeAmount - (index % 5 ? 0 : 20) - (toChengdu ? 60 : 0),
    charge2: toChengdu ? 60 : null,
    // Some receivers pay for the goods as well: the senders get that.
    charge6: index % 30 === 16 ? 1500 + index * 10 : null,
    cost21: costAmount - loading,
    paymentUnit21: 1,
    partner21: '远方专线',
    ...(loading && { cost6: loading, paymentUnit6: 2, partner6: '华新装卸队' }),
    carrierType: index % 2 ? 1 : 2,
    routeType: 1 + (index % 4),
    deliveryMode: 1 + (index % 4),
    offerId: index % 4 === 0 ? 1 : null,
    hasReceipts: index % 2 === 0,
    receiptAmount: 1,
    receiptCopy: 3,
    receiptNumber: 'HD' + String(5000 + index),
    receiptIsTakenBackFromReceiver: index % 4 === 0,
    costAmount,
    apportionedCostAmount: round(costAmount * 0.2),
    grossProfit: round(feeAmount - costAmount),
    grossProfitMargin: (feeAmount - costAmount) / feeAmount,
    billWarningType: warning,
    billWarningLevel: warning,
    isWarningConfirmed: index % 27 === 13,
    warningTip: warnings[warning],
    ...(index % 6 === 0 && checkedBy(time)),
    isApproved1: index % 12 === 0,
  };
}

/**
 * Counts down because index 0 is the newest: it gets SH260999, and index 18 gets SH260981, which a
 * sample expense mentions.
 */
const count = (index: number): number => 999 - index;
