import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { BillFeeEnum, CargoTypeEnum, ChargeUnitEnum, TransportationModeEnum } from '@api/waybills/enums';

const priceFields = {
  startingStationId: id,
  endStationId: id,
  startingPlace: text,
  endPlace: text,
  transportationMode: memberOf<typeof TransportationModeEnum>(),
  cargoType: memberOf<typeof CargoTypeEnum>(),
  chargeUnit: memberOf<typeof ChargeUnitEnum>(),
  billFee: memberOf<typeof BillFeeEnum>(),
  unitPrice: number,
  attachNote: text,
  remark: text,
};

export class LinePriceListDto extends record({
  tenantId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  displaySequence: number,
  ...priceFields,
  transportationModeName: text,
  cargoTypeName: text,
  chargeUnitName: text,
  billFeeName: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfLinePriceListDto extends paged(() => LinePriceListDto) {}

export class EditLinePriceDto extends record({
  tenantId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  displaySequence: number,
  ...priceFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateLinePriceDto extends record({
  tenantId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  displaySequence: number,
  ...priceFields,
  id,
}) {}

export class GetLinePricesInput extends record({
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  ...priceFields,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
