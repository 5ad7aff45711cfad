import { flag, id, json, number, paged, record, text } from '@api/core/record';
import {
  actorNames,
  auditFilters,
  auditTrail,
  deleterFilters,
  exportFields,
  pagingFields,
} from '@api/common/field-groups';

/** Cargo names and packings have the same fields. */
const queryFields = {
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  exactMatch: flag,
  displaySequence: number,
  alphabetCode: text,
  value: json,
  ...exportFields,
  filter: text,
  ...pagingFields,
};

const listFields = {
  tenantId: id,
  branchId: id,
  row: json,
  ...actorNames,
  rowNumber: number,
  displaySequence: number,
  alphabetCode: text,
  value: json,
  ...auditTrail,
};

const editFields = {
  tenantId: id,
  branchId: id,
  row: json,
  ...actorNames,
  displaySequence: number,
  alphabetCode: text,
  value: json,
  ...auditTrail,
};

const savedFields = {
  tenantId: id,
  branchId: id,
  row: json,
  displaySequence: number,
  alphabetCode: text,
  value: json,
  id,
};

export class GetCargoNamesInput extends record(queryFields) {}
export class CargoNameListDto extends record(listFields) {}
export class PagedResultDtoOfCargoNameListDto extends paged(() => CargoNameListDto) {}
export class EditCargoNameDto extends record(editFields) {}
export class CreateOrUpdateCargoNameDto extends record(savedFields) {}

export class GetPackingsInput extends record(queryFields) {}
export class PackingListDto extends record(listFields) {}
export class PagedResultDtoOfPackingListDto extends paged(() => PackingListDto) {}
export class EditPackingDto extends record(editFields) {}
export class CreateOrUpdatePackingDto extends record(savedFields) {}
