import { dateTime, flag, id, json, memberOf, nested, number, paged, record, text } from '@api/core/record';
import { actorNames, approvalFields, approvalInputs, auditTrail } from '@api/common/field-groups';
import { BillListDto } from './bill-records';
import type { CargoLossTypeEnum } from './enums';

const lossFields = {
  operationTime: dateTime,
  billId: id,
  cargoLossType: memberOf<typeof CargoLossTypeEnum>(),
  cargoLossCount: number,
  cargoLossCount1: number,
  cargoLossCount2: number,
  cargoLossCount3: number,
  cargoLossIndemnity: number,
  cargoLossIndemnity1: number,
  cargoLossIndemnity2: number,
  cargoLossIndemnity3: number,
  responsibleObject: text,
  description: text,
  analysis: text,
  processingResult: text,
  correctiveMeasure: text,
  remark: text,
};

export class CargoLossListDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalFields,
  ...actorNames,
  rowNumber: number,
  ...lossFields,
  cargoLossTypeName: text,
  isCheckedLString: text,
  isApproved1LString: text,
  isApproved2LString: text,
  isApproved3LString: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfCargoLossListDto extends paged(() => CargoLossListDto) {}

export class CargoLossAndBillListDto extends record({
  cargoLoss: nested(() => CargoLossListDto),
  bill: nested(() => BillListDto),
}) {}
export class PagedResultDtoOfCargoLossAndBillListDto extends paged(() => CargoLossAndBillListDto) {}

export class EditCargoLossDto extends record({
  tenantId: id,
  branchId: id,
  row: json,
  ...approvalFields,
  isAnyAuditedPropertyChanged: flag,
  ...actorNames,
  ...lossFields,
  ...auditTrail,
}) {}

export class CreateOrUpdateCargoLossDto extends record({
  tenantId: id,
  branchId: id,
  isAnyAuditedPropertyChanged: flag,
  row: json,
  ...approvalInputs,
  ...lossFields,
  id,
}) {}
