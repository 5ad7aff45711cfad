import { flag, id, json, number, paged, record, text } from '@api/core/record';
import { actorNames, auditTrail } from '@api/common/field-groups';
import { cargoFields } from './cargo-fields';

export class CargoListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...actorNames,
  rowNumber: number,
  ...cargoFields,
  carrierTypeName: text,
  cargoTypeName: text,
  deliveryUnitName: text,
  chargeUnitName: text,
  loadFee1: number,
  loadFee2: number,
  loadFee3: number,
  loadFee4: number,
  loadFee5: number,
  loadFee6: number,
  loadFee7: number,
  loadFee8: number,
  loadFee9: number,
  loadFee10: number,
  loadFee11: number,
  loadFee12: number,
  loadFee13: number,
  loadFee14: number,
  loadFee15: number,
  loadFee16: number,
  loadFeeAmount: number,
  ...auditTrail,
}) {}
export class PagedResultDtoOfCargoListDto extends paged(() => CargoListDto) {}
