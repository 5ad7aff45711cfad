/*
 * Turns an order of the freight platform into a partial trip to be entered over the form. Vehicle,
 * driver and remark are taken as they come; places, length, times and amounts are added if the
 * order has an agreement, the amounts also only if the caller allows them. A time or cost that
 * can't be told is left out, so that it overwrites nothing.
 */
import type { FreightOrder } from '@api/app-services/yun-man-man-records';
import { TransportationTypeEnum } from '@api/transport/enums';
import type { EditTransportationDto } from '@api/transport/transportation-edit';
import { sum } from '@kiv/format/sum';
import { readDate } from '@platform/date';

type Trip = Partial<EditTransportationDto>;
type Protocol = NonNullable<FreightOrder['protocolInfo']>;

/** Whether a trip's external number can be one of the freight platform's orders. */
export const isYmmOrderId = (number: unknown): boolean => /^[1-9]\d*$/.test(String(number ?? ''));

/** What an order of the freight platform says about its trip. */
export function tripOf(order: FreightOrder, type: TransportationTypeEnum | undefined, withCosts: boolean): Trip {
  const { truckNumber, driverName, driverMobile, remarks, cargoInfo, protocolInfo } = order;
  return {
    transportationName: truckNumber,
    contact: driverName,
    mobilePhone: driverMobile,
    senderRemark: cargoInfo ? cargoInfo.description : remarks,
    ...(protocolInfo && agreed(protocolInfo)),
    ...(protocolInfo && withCosts && costs(protocolInfo, type)),
  };
}

/**
 * A missing part of a place is joined as nothing. A length in words, such as "九米六", is NaN and
 * becomes 0.
 */
function agreed(protocol: Protocol): Trip {
  return {
    startingPlace: [protocol.startName, protocol.loadAddress].join(''),
    endPlace: [protocol.endName, protocol.unLoadAddress].join(''),
    length: Number(protocol.agreementTruckLength) || 0,
    ...arrival('sd', protocol.loadTime),
    ...arrival('ed', protocol.unLoadTime),
  };
}

/**
 * A missing, zero or unreadable time gives no fields instead of a false flag, which would undo an
 * arrival already noted.
 */
function arrival(point: 'sd' | 'ed', time: number | string | undefined): Trip {
  const arrivalTime = time ? readDate(time) : undefined;
  return arrivalTime?.isValid() ? { [point + 'Arrived']: true, [point + 'ArrivalTime']: arrivalTime } : {};
}

/** Air transport has a single cost to hold both amounts. */
function costs({ arriveMoney, receiptMoney }: Protocol, type: TransportationTypeEnum | undefined): Trip {
  // Adding before dividing keeps 10 and "20" at exactly 0.3, where 0.1 + 0.2 would be slightly
  // more.
  const money = (...hundredths: unknown[]): number => sum(hundredths) / 100;
  if (type === TransportationTypeEnum.Highway) return { cost2: money(arriveMoney), cost3: money(receiptMoney) };
  return type === TransportationTypeEnum.Airway ? { cost19: money(arriveMoney, receiptMoney) } : {};
}
