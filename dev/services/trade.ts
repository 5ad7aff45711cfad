/*
 * Offers the services for offers and appointment orders. Both kinds get their list, save and
 * deletion from records; offers add the check and approvals, orders a reply and a reminder.
 */
import { records, showing, type Kind } from './records';
import { find, ladder, Refusal, stamp, type Row, type Services } from './service';

/**
 * A new offer with id 12 and no number gets BJ260012, or the next free one if that is taken.
 */
const offerKind: Kind = {
  table: 'offers',
  number: ['offerNumber', 'BJ'],
  required: ['cargoName'],
  named: {
    carrierType: 'CarrierTypeEnum',
    transportationMode: 'TransportationModeEnum',
    routeType: 'RouteTypeEnum',
    conveyanceType: 'ConveyanceTypeEnum',
    deliveryMode: 'DeliveryModeEnum',
    paymentMode: 'PaymentModeEnum',
    deliveryUnit: 'DeliveryUnitEnum',
    chargeUnit: 'ChargeUnitEnum',
  },
};

const mark = (flag: unknown): string => (flag ? '√' : '');

const orderKind: Kind = {
  table: 'appointmentOrders',
  named: { appointmentOrderType: 'AppointmentOrderTypeEnum' },
  // showing puts these after the stored fields, so a mark that a form sent back and save stored
  // can't show an old state.
  shown: (order) => ({
    passThroughSDLString: mark(order['passThroughSD']),
    passThroughEDLString: mark(order['passThroughED']),
    hasReceiptsLString: mark(order['hasReceipts']),
  }),
};

export const tradeServices: Services = {
  ...records('Offer', offerKind),
  ...ladder('Offer', 'offers', showing(offerKind)),
  ...records('AppointmentOrder', orderKind),
  'AppointmentOrder/ReplyAppointmentOrder': (call) => {
    const order = find(call, 'appointmentOrders', call.query.get('id'));
    // The new stamp makes a form opened before the reply outdated.
    return showing(orderKind)(stamp(Object.assign(order, { reply: call.query.get('reply') ?? '' })), call);
  },
  'AppointmentOrder/SendAppointmentOrderTemplateMessage': ({ body }) => {
    const { senderName, senderMobilePhone } = body as Row;
    if (!senderMobilePhone) throw new Refusal('提醒发送失败', '下单人没有手机号码。');
    return `已向${senderName}发送预约订单提醒`;
  },
};
