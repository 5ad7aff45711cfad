import { flag, json, listOf, listResult, memberOf, number, paged, plainList, record, text } from '@api/core/record';
import type { AggregateTypeEnum, AlignTypeEnum, FormatTypeEnum } from './enums';

/** A file that an export made on the server. */
export class FileDto extends record({ fileName: text, fileType: text, fileToken: text }) {}

/** One option of an enumeration; its name is also its localization key. */
export class EnumItem extends record({ value: number, name: text, displayName: text }) {}

export class NameValueDto extends record({ name: text, value: json }) {}
export class PagedResultDtoOfNameValueDto extends paged(() => NameValueDto) {}
export class ListResultDtoOfNameValueDto extends listResult(() => NameValueDto) {}

export class NameValue extends record({ name: text, value: json }) {}
export class NameValueOfString extends record({ name: text, value: json }) {}
export class ComboboxItemDto extends record({ value: json, displayText: text, isSelected: flag }) {}

export class MergeTitle extends record({ title: json, sortField: json, rowspan: json, colspan: json }) {}

/** A table column, as an export or a statistic describes it. */
export class CustomizedColumn extends record({
  mergeTitle: json,
  rowspan: json,
  colspan: json,
  titles: listOf(() => MergeTitle),
  title: json,
  field: json,
  sortField: json,
  hide: json,
  align: memberOf<typeof AlignTypeEnum>(),
  aggregate: memberOf<typeof AggregateTypeEnum>(),
  format: memberOf<typeof FormatTypeEnum>(),
  header: json,
  body: json,
  footer: json,
}) {}

/** A page of ids. */
export class PagedResultDtoOfGuid extends record({ totalCount: number, items: plainList<string>() }) {}

/** A page of statistics whose columns the server decides. */
export class DynamicPagedResultDtoOfObject extends record({
  total: json,
  mergeTitles: plainList<unknown>(),
  customizedColumns: listOf(() => CustomizedColumn),
  totalCount: number,
  items: plainList<Record<string, unknown>>(),
}) {}

export class EntityDto extends record({ id: json }) {}
export class EntityDtoOfInt64 extends record({ id: json }) {}
export class EntityDtoOfGuid extends record({ id: json }) {}
export class EntityDtoOfString extends record({ id: json }) {}
