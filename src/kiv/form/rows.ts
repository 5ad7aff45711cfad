import { KivEnum, type EnumSource } from '@kiv/enum/enum';
import type { Span } from '@kiv/format/period';
import { KivRegionRowComponent, type RegionParams } from '@kiv/region/region-row.component';
import type { KivFormElement } from './definition';
import { KivActRowComponent } from './fields/act-row.component';
import { KivBoundsRowComponent } from './fields/bounds-row.component';
import { KivChoicesRowComponent } from './fields/choices-row.component';
import { KivDateTimeRowComponent } from './fields/date-time-row.component';
import { KivPeriodRowComponent } from './fields/period-row.component';
import { KivTagsRowComponent, type KivTag } from './fields/tags-row.component';

/** What a row says beyond its title. Without a field it has the one that is named like its title. */
export type RowOptions = Partial<Omit<KivFormElement, 'title' | 'content'>>;

export const lowerFirst = (name: string): string => name.charAt(0).toLowerCase() + name.slice(1);

/** The kinds of row that forms and query drawers are made of. Titles are localization keys. */
export const text = (title: string, options?: RowOptions): KivFormElement => ({
  title,
  field: lowerFirst(title),
  ...options,
});
export const phone = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { inputMode: 'tel', ...options });
export const number = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { type: 'number', ...options });
export const longText = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { type: 'textarea', ...options });
export const flag = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { type: 'checkbox', ...options });
export const time = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { component: KivDateTimeRowComponent, ...options });

/** One of an enumeration's members, or of options that the screen gives. */
export const choice = (title: string, choices: EnumSource | KivFormElement['options'], options?: RowOptions) =>
  text(title, { type: 'select', options: choices, ...options });

/** Any number of an enumeration's members; the field is a list of them. */
export const choices = (title: string, source: EnumSource, options?: RowOptions): KivFormElement =>
  text(title, { component: KivChoicesRowComponent, params: KivEnum.getEnumItems(source, false), ...options });

/** Choices that stand open as tags. */
export const tags = (title: string, params: readonly KivTag[], options?: RowOptions): KivFormElement =>
  text(title, { component: KivTagsRowComponent, params, ...options });

/** Whether a list shows what leaves the branch or what arrives there. */
export const esQuery = tags('网点类型', [
  { text: 'SSQuery', values: { esQuery: false }, isDefault: true },
  { text: 'ESQuery', values: { esQuery: true } },
]);

/** Tags that ask for a flag to be false, or for nothing. */
export const missing = (title: string, fields: Readonly<Record<string, string>>): KivFormElement =>
  tags(
    title,
    Object.entries(fields).map(([field, text]) => ({
      text,
      values: { [field]: false },
      otherwise: { [field]: undefined },
    })),
  );

/** From one day to another: the fields "…From" and "…To". */
export const period = (title: string, field: string, span?: Span, options?: RowOptions): KivFormElement =>
  text(title, { component: KivPeriodRowComponent, field, params: span, ...options });

/** From one amount to another: the fields "…From" and "…To". */
export const bounds = (title: string, options?: RowOptions): KivFormElement =>
  text(title, { component: KivBoundsRowComponent, ...options });

/** Province, city and county. `prefix` is what the names of their fields begin with, such as "sender". */
export const region = (title: string, params: RegionParams = {}, options?: RowOptions): KivFormElement =>
  text(title, {
    component: KivRegionRowComponent,
    field: params.prefix ? params.prefix + 'ProvinceCode' : 'provinceCode',
    params,
    ...options,
  });

/** Who made or changed the record, and when. */
export const creation: KivFormElement = {
  title: 'Creation',
  component: KivActRowComponent,
  configurable: false,
  params: { person: 'creator', time: 'creationTime' },
};
export const lastModification: KivFormElement = {
  title: 'LastModification',
  component: KivActRowComponent,
  configurable: false,
  params: { person: 'lastModifier', time: 'lastModificationTime' },
};

/** A row, or the content of a section, that the screen draws with its template of this name. */
export const drawn = (title: string, fieldTpl: string, options?: RowOptions): KivFormElement => ({
  title,
  fieldTpl,
  ...options,
});
export const section = (
  title: string,
  content: KivFormElement[] | string,
  options?: Partial<KivFormElement>,
): KivFormElement => ({
  title,
  ...(typeof content === 'string' ? { contentTpl: content } : { content }),
  ...options,
});
