import { dateTime, flag, id, listOf, memberOf, nested, number, record, text } from '@api/core/record';
import { approvalFilters, auditFilters, deleterFilters, exportFields, pagingFields } from '@api/common/field-groups';
import { EnumItem } from '@api/common/results';
import { GetBillsInput } from './bill-query';
import type { CargoLossTypeEnum } from './enums';

export class GetCargoLossesInput extends record({
  branchId: id,
  ...auditFilters,
  ...deleterFilters,
  operationTimeFrom: dateTime,
  operationTimeTo: dateTime,
  exactMatch: flag,
  ...approvalFilters,
  billId: id,
  cargoLossType: memberOf<typeof CargoLossTypeEnum>(),
  cargoLossTypes: listOf(() => EnumItem),
  cargoLossCountFrom: number,
  cargoLossCountTo: number,
  cargoLossCount1From: number,
  cargoLossCount1To: number,
  cargoLossCount2From: number,
  cargoLossCount2To: number,
  cargoLossCount3From: number,
  cargoLossCount3To: number,
  cargoLossIndemnityFrom: number,
  cargoLossIndemnityTo: number,
  cargoLossIndemnity1From: number,
  cargoLossIndemnity1To: number,
  cargoLossIndemnity2From: number,
  cargoLossIndemnity2To: number,
  cargoLossIndemnity3From: number,
  cargoLossIndemnity3To: number,
  responsibleObject: text,
  description: text,
  analysis: text,
  processingResult: text,
  correctiveMeasure: text,
  remark: text,
  ...exportFields,
  distinctPropertyName: text,
  filter: text,
  ...pagingFields,
}) {}

export class GetCargoLossAndBillsInput extends record({
  cargoLoss: nested(() => GetCargoLossesInput),
  bill: nested(() => GetBillsInput),
}) {}
