import { TransportationServiceTypeEnum as Service } from '@api/transport/enums';

/** Goods are picked up for the branch and delivered from it: only other trips are looked at from either side. */
export function tripSide(service?: Service, side?: boolean): boolean | undefined {
  if (service === Service.AcceptGoods) return true;
  return service === Service.DeliverGoods ? false : side;
}
