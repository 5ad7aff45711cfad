import { memberOf, number, paged, record, text } from '@api/core/record';
import type { TransportationServiceTypeEnum } from '@api/transport/enums';
import { transportationFigures } from '@api/transport/transportation-fields';

export class TransportationStatistic extends record({
  rowNumber: number,
  netWeight: number,
  grossWeight: number,
  count: number,
  transportationServiceType: memberOf<typeof TransportationServiceTypeEnum>(),
  transportationCount: number,
  startingPlace: text,
  endPlace: text,
  ...transportationFigures,
  senderName: text,
  receiverName: text,
  transportationServiceTypeName: text,
}) {}
export class PagedResultDtoOfTransportationStatistic extends paged(() => TransportationStatistic) {}
