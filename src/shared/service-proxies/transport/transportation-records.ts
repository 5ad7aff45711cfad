import { actorNames, auditTrail } from '@api/common/field-groups';
import { dateTime, flag, id, json, number, paged, record, text } from '@api/core/record';
import { transportationContent } from '@api/transport/transportation-fields';

export class TransportationListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...actorNames,
  rowNumber: number,
  ...transportationContent,
  transportationTypeName: text,
  transportationServiceTypeName: text,
  conveyanceTypeName: text,
  sdArrivedLString: text,
  sdDepartedLString: text,
  ssArrivedLString: text,
  ssDepartedLString: text,
  esArrivedLString: text,
  esDepartedLString: text,
  edArrivedLString: text,
  edDepartedLString: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfTransportationListDto extends paged(() => TransportationListDto) {}

/** What a driver gets to see of a trip. */
export class AppTransportationListDto extends record({
  tenantId: id,
  branchId: id,
  operationTime: dateTime,
  netWeight: number,
  grossWeight: number,
  ...actorNames,
  rowNumber: number,
  startingPlace: text,
  endPlace: text,
  transportationName: text,
  weight: number,
  ratedLoad: number,
  capacity: number,
  length: number,
  senderRemark: text,
  receiverRemark: text,
  lineNumber: number,
  numberOfPackage: number,
  volume: number,
  deliveryAmount: number,
  chargeAmount: number,
  ...auditTrail,
}) {}
export class PagedResultDtoOfAppTransportationListDto extends paged(() => AppTransportationListDto) {}
