import type { WFNotificationTypeEnum } from '@api/commerce/enums';
import { WorkFlowListDto } from '@api/commerce/workflow-records';
import { auditTrail } from '@api/common/field-groups';
import { flag, id, type Id, listOf, memberOf, number, paged, plainList, record, text } from '@api/core/record';

/** A kind of notification offered for selection. */
export class EnumItemSelect extends record({ value: number, name: text, displayName: text, isSelected: flag }) {}

/** A state offered for selection. */
export class AllWFStatesDto extends record({ name: text, isSelected: flag, id }) {}

/** The states of one workflow, which the key names. */
export class KeyValuePairOfInt64ListOfAllWFStatesDto extends record({ key: id, value: listOf(() => AllWFStatesDto) }) {}

export class EditWFNotificationSettingDto extends record({
  allWFNotificationTypes: listOf(() => EnumItemSelect),
  workFlows: listOf(() => WorkFlowListDto),
  allWFStates: listOf(() => KeyValuePairOfInt64ListOfAllWFStatesDto),
  selectedWFNotificationTypes: plainList<WFNotificationTypeEnum>(),
  selectedWFStateIds: plainList<Id>(),
}) {}

export class UpdateWFNotificationSettingDto extends record({
  selectedWFNotificationTypes: plainList<WFNotificationTypeEnum>(),
  selectedWFStateIds: plainList<Id>(),
}) {}

const templateFields = {
  wfNotificationType: memberOf<typeof WFNotificationTypeEnum>(),
  description: text,
  subject: text,
  body: text,
};

export class WFNotificationTemplateListDto extends record({
  rowNumber: number,
  ...templateFields,
  wfNotificationTypeName: text,
  ...auditTrail,
}) {}
export class PagedResultDtoOfWFNotificationTemplateListDto extends paged(() => WFNotificationTemplateListDto) {}

export class EditWFNotificationTemplateDto extends record({ ...templateFields, ...auditTrail }) {}
export class CreateOrUpdateWFNotificationTemplateDto extends record({ ...templateFields, id }) {}
