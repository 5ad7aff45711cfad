import { KivEnum, type EnumSource } from '@kiv/enum/enum';
import type { Span } from '@kiv/format/period';
import { KivRegionFieldComponent } from '@kiv/region/region-field.component';
import { regionFields, regionText } from '@kiv/region/region-value';
import { lowerFirst } from '@platform/first-letter';
import type { KivFormElement } from './definition';
import { KivActFieldComponent } from './fields/act-field.component';
import { KivBoundsFieldComponent } from './fields/bounds-field.component';
import { KivChoicesFieldComponent } from './fields/choices-field.component';
import { KivDateTimeFieldComponent } from './fields/date-time-field.component';
import { KivInputFieldComponent } from './fields/input-field.component';
import { KivPeriodFieldComponent, periodText } from './fields/period-field.component';
import { KivSelectFieldComponent } from './fields/select-field.component';
import { KivTagsFieldComponent, type KivTag } from './fields/tags-field.component';
import { KivTextareaFieldComponent } from './fields/textarea-field.component';

/** What a row says beyond its title. Without a field it has the one that is named like its title. */
export type RowOptions = Partial<Omit<KivFormElement, 'title' | 'content'>>;

const kind =
  (own: RowOptions) =>
  (title: string, options?: RowOptions): KivFormElement => ({ title, field: lowerFirst(title), ...own, ...options });

/** The kinds of row that forms and query drawers are made of. Titles are localization keys. */
export const text = kind({ component: KivInputFieldComponent });
export const phone = kind({ component: KivInputFieldComponent, inputMode: 'tel' });
export const number = kind({ component: KivInputFieldComponent, inputMode: 'decimal', type: 'number' });
export const longText = kind({ component: KivTextareaFieldComponent });
export const flag = kind({ component: KivInputFieldComponent, type: 'checkbox' });
export const time = kind({ component: KivDateTimeFieldComponent });
/** From one amount to another: the fields "…From" and "…To". */
export const bounds = (title: string): KivFormElement => {
  const [field, ...fields] = ['From', 'To'].map((end) => lowerFirst(title) + end);
  return text(title, { component: KivBoundsFieldComponent, field, fields });
};

/** One of an enumeration's members, or of options that the screen gives. */
export const choice = (title: string, choices: EnumSource | KivFormElement['options'], options?: RowOptions) =>
  text(title, { component: KivSelectFieldComponent, type: 'select', options: choices, ...options });

/** Any number of an enumeration's members; the field is a list of them. */
export const choices = (title: string, source: EnumSource, options?: RowOptions): KivFormElement =>
  text(title, { component: KivChoicesFieldComponent, params: KivEnum.getEnumItems(source, false), ...options });

/** Choices that stand open as tags. */
export const tags = (title: string, params: readonly KivTag[]): KivFormElement => {
  const [field, ...fields] = params.flatMap(({ values }) => Object.keys(values));
  return text(title, { component: KivTagsFieldComponent, field, fields, params });
};

/** From one day to another: the fields "…From" and "…To". */
export const period = (title: string, name: string, span?: Span): KivFormElement => {
  const [field, end] = [name + 'From', name + 'To'];
  const say: KivFormElement['say'] = (values) => periodText([values[field], values[end]]);
  return text(title, { component: KivPeriodFieldComponent, field, fields: [end], params: span, say });
};

/** Province, city and county. `prefix` is what the names of their fields begin with, such as "sender". */
export const region = (title: string, prefix = '', options?: RowOptions): KivFormElement => {
  const [field, ...fields] = regionFields(prefix);
  const say: KivFormElement['say'] = (values) => regionText((name) => values[name], prefix);
  return text(title, { component: KivRegionFieldComponent, field, fields, params: prefix, say, ...options });
};

/** Who made or changed the record, and when. */
export const act = kind({ component: KivActFieldComponent, configurable: false, readonly: true });
export const creation = act('Creation', { field: 'creator', params: { time: 'creationTime' } });
export const lastModification = act('LastModification', {
  field: 'lastModifier',
  params: { time: 'lastModificationTime' },
});

/** A row, or the content of a section, that the screen draws with its template of this name. */
export const drawn = (title: string, fieldTpl: string, options?: RowOptions): KivFormElement => ({
  title,
  fieldTpl,
  ...options,
});
export const section = (title: string, content: KivFormElement[] | string, options?: RowOptions): KivFormElement => ({
  title,
  ...(typeof content === 'string' ? { contentTpl: content } : { content }),
  ...options,
});
