import { NameValueDto } from '@api/common/results';
import { id, listOf, listResult, mapOf, nested, number, owned, record, text } from '@api/core/record';

export class EditionListDto extends record({
  name: text,
  displayName: text,
  dailyPrice: number,
  weeklyPrice: number,
  monthlyPrice: number,
  annualPrice: number,
  waitingDayAfterExpire: number,
  expiringEditionDisplayName: text,
  id,
}) {}
export class ListResultDtoOfEditionListDto extends listResult(() => EditionListDto) {}

export class EditionEditDto extends record({ id, displayName: text, expiringEditionId: id }) {}

/** The check that a feature's value must pass. */
export class IValueValidator extends record({ name: text, attributes: mapOf<unknown>() }) {}

export class LocalizableComboboxItemDto extends record({ value: text, displayText: text }) {}
export class LocalizableComboboxItemSourceDto extends record({ items: listOf(() => LocalizableComboboxItemDto) }) {}

/** How a feature's value is entered. */
export class FeatureInputTypeDto extends record({
  name: text,
  attributes: mapOf<unknown>(),
  validator: nested(() => IValueValidator),
  itemSource: nested(() => LocalizableComboboxItemSourceDto),
}) {}

/** One feature of the tree, which is sent flat: each names its parent. */
export class FlatFeatureDto extends record({
  parentName: text,
  name: text,
  displayName: text,
  description: text,
  defaultValue: text,
  inputType: nested(() => FeatureInputTypeDto),
}) {}

export class GetEditionEditOutput extends record({
  edition: nested(() => EditionEditDto),
  featureValues: listOf(() => NameValueDto),
  features: listOf(() => FlatFeatureDto),
}) {}

export class EditionCreateDto extends record({
  id,
  displayName: text,
  dailyPrice: number,
  weeklyPrice: number,
  monthlyPrice: number,
  annualPrice: number,
  waitingDayAfterExpire: number,
  expiringEditionId: id,
}) {}

export class CreateEditionDto extends record({
  edition: owned(() => EditionCreateDto),
  featureValues: listOf(() => NameValueDto),
}) {}

export class UpdateEditionDto extends record({
  edition: owned(() => EditionEditDto),
  featureValues: listOf(() => NameValueDto),
}) {}

export class MoveTenantsToAnotherEditionDto extends record({ sourceEditionId: id, targetEditionId: id }) {}
