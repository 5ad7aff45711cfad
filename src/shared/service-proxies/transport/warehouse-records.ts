import {
  actorNames,
  addressFields,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';
import { flag, id, json, memberOf, number, paged, record, text } from '@api/core/record';
import type { WarehouseTypeEnum } from '@api/transport/enums';

export const warehouseFields = {
  warehouseType: memberOf<typeof WarehouseTypeEnum>(),
  displaySequence: number,
  length: number,
  width: number,
  height: number,
  diameter: number,
  warehouseName: text,
  contact: text,
  mobilePhone: text,
  telephone: text,
  attachNote: text,
  remark: text,
};

export class WarehouseListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  isActive: flag,
  ...addressFields,
  ...actorNames,
  rowNumber: number,
  ...warehouseFields,
  warehouseTypeName: text,
  administrativeDivision: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfWarehouseListDto extends paged(() => WarehouseListDto) {}

export class GetWarehousesInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  isActive: flag,
  provinceCode: text,
  cityCode: text,
  countyCode: text,
  streetCode: text,
  warehouseType: memberOf<typeof WarehouseTypeEnum>(),
  warehouseName: text,
  contact: text,
  mobilePhone: text,
  telephone: text,
  attachNote: text,
  remark: text,
  ...exportFields,
  filter: text,
  ...pagingFields,
}) {}
