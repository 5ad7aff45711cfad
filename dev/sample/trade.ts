/*
 * Makes sample offers and appointment orders. Every varying value is worked out from the record's
 * index by remainders and cyclic picks, so a restart gives the same records with only the times
 * moved. The finished rows go through stored, which fills in ids and the common fields that a row
 * does not set itself.
 */
import { round } from '../services/figures';
import { nameOfBranch } from '../services/kinds';
import type { Row } from '../services/service';
import { approvedBy, checkedBy, hoursAgo, pick, stored } from './stored';

const cargoes = ['电子元件', '服装', '机械配件', '家具', '茶叶', '医疗器械'];
const senders = ['上海明远电子有限公司', '华东服饰厂', '青浦五金机电', '沪南家具城'];
const receivers = ['广州天河贸易行', '李秀兰', '', '成都蓉城商贸有限公司'];

/**
 * Index 0 is the newest offer, which gives it id 1.
 */
export const sampleOffers = (): Row[] => stored(Array.from({ length: 18 }, (_, index) => offer(index)));

function offer(index: number): Row {
  // The offers lie 1, 31, 61 hours back and so on.
  const operationTime = hoursAgo(1 + index * 30);
  // For index 1 the fee is 192, with the fixed 30 of fee3 it is 222, the cost is 144 and the gross
  // profit 78.
  const fee1UnitPrice = 180 + (index % 7) * 12;
  const cost1UnitPrice = 130 + (index % 5) * 14;
  const feeAmountUnitPrice = fee1UnitPrice + 30;
  // Indexes 0, 3, 6 and so on go to station 3, the others to station 2.
  const endStationId = index % 3 ? 2 : 3;
  const grossProfitUnitPrice = round(feeAmountUnitPrice - cost1UnitPrice);
  // True for indexes 1, 5, 9, 13 and 17; only these get the contract fields.
  const isContracted = index % 4 === 1;
  // Later spreads replace earlier fields, so index 7 ends with no station and a place of its own.
  // Checks fall on multiples of 3 and approvals on multiples of 6, so an approved offer is also a
  // checked one.
  return {
    operationTime,
    branchId: index % 6 === 5 ? 2 : 1,
    offerNumber: 'BJ' + (260001 + index),
    cargoName: pick(cargoes, index),
    packing: '纸箱',
    size: index % 3 ? '0' : '1.2×0.8×0.6',
    numberOfPackage: 5 + index,
    netWeight: round(0.18 * (5 + index)),
    grossWeight: round(0.2 * (5 + index)),
    volume: round(0.6 * (5 + index)),
    chargeAmount: round(0.6 * (5 + index)),
    chargeUnit: index === 4 ? 0 : 3,
    carrierType: 1,
    routeType: 1 + (index % 4),
    transportationMode: 1,
    conveyanceType: 0,
    deliveryMode: 1,
    paymentMode: 1 + (index % 3),
    startingStationId: 1,
    startingPlace: nameOfBranch(1),
    endStationId,
    endPlace: nameOfBranch(endStationId),
    ...(index === 7 && { endStationId: null, endPlace: '珠海' }),
    senderName: pick(senders, index),
    senderContact: '周经理',
    senderMobilePhone: '1380000' + (1000 + index),
    senderAddress: '青浦区华新镇',
    customerCode: 'KH' + (100 + index),
    receiverName: pick(receivers, index),
    isContracted,
    ...(isContracted && {
      contractTime: operationTime,
      contractTermFrom: operationTime,
      contractNumber: 'HT' + (300 + index),
    }),
    fee1UnitPrice,
    fee3UnitPrice: 30,
    feeAmountUnitPrice,
    cost1UnitPrice,
    costAmountUnitPrice: cost1UnitPrice,
    grossProfitUnitPrice,
    grossProfitMargin: grossProfitUnitPrice / feeAmountUnitPrice,
    remark: index === 2 ? '含送货上门\n不含卸车' : '',
    ...(index % 3 === 0 && checkedBy(operationTime)),
    ...(index % 6 === 0 && approvedBy(1, operationTime)),
  };
}

/**
 * These rows have no operationTime, so stored spaces them 20 hours apart. Their null branchId
 * replaces the default of stored. The acceptance time starts a day ahead for index 0, is 4 hours
 * ahead for index 1, missing for index 2 and 36 hours past for index 3.
 */
export const sampleAppointmentOrders = (): Row[] =>
  stored(
    Array.from({ length: 24 }, (_, index) => ({
      branchId: null,
      isActive: true,
      appointmentOrderType: 1 + (index % 2),
      cargoName: pick(cargoes, index),
      packing: '木箱',
      numberOfPackage: 3 + index,
      netWeight: round(0.1 * (3 + index)),
      volume: round(0.3 * (3 + index)),
      senderName: index === 3 ? '' : pick(senders, index + 1),
      senderMobilePhone: '1370000' + (2000 + index),
      senderAddress: '青浦区华新镇',
      receiverName: pick(receivers, index),
      receiverMobilePhone: '1360000' + (2000 + index),
      passThroughSD: index % 2 === 0,
      passThroughED: index % 3 === 0,
      acceptionTime: index % 4 === 2 ? null : hoursAgo(index * 20 - 24),
      hasReceipts: index % 2 === 1,
      receiptAmount: 1,
      receiptCopy: 2,
      collectionFee: index % 5 ? 0 : 1200,
      ...(index > 2 && index % 3 !== 0 && { reply: '已安排车辆，请提前备好货物。' }),
    })),
    20,
  );
