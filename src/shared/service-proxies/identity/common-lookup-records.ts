/*
 * Declares the search input for finding users and the results that offer editions to choose from
 * or name the default one.
 */
import { flag, id, json, listResult, number, record, text } from '@api/core/record';

export class SubscribableEditionComboboxItemDto extends record({
  isFree: flag,
  value: json,
  displayText: text,
  isSelected: flag,
}) {}

export class ListResultDtoOfSubscribableEditionComboboxItemDto extends listResult(
  () => SubscribableEditionComboboxItemDto,
) {}

/**
 * The page is given as an offset in rows, so page 3 of 10 rows needs skipCount 20.
 */
export class FindUsersInput extends record({ tenantId: id, maxResultCount: number, skipCount: number, filter: text }) {}
export class GetDefaultEditionNameOutput extends record({ name: text }) {}
