import { KivEnum, type EnumSource } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { isDate } from '@platform/date';
import type { KivFormElement, KivFormOption } from './definition';
import { isSame } from './values';

export const isSection = (element?: KivFormElement): boolean => !!(element?.content || element?.contentTpl);

/** The rows of a form, with or without sections. */
export function rowsOf(elements: readonly KivFormElement[]): readonly KivFormElement[] {
  return isSection(elements[0]) ? elements.flatMap((section) => section.content ?? []) : elements;
}

/** Every field that a row writes. */
export const fieldsOf = ({ field, fields = [], parts = [] }: KivFormElement): string[] => [
  ...new Set([...(field ? [field] : []), ...fields, ...parts.flatMap(fieldsOf)]),
];

/** The sections or rows that begin within so many rows. */
export function firstRows(elements: KivFormElement[], rows: number): KivFormElement[] {
  let count = 0;
  return elements.filter(({ content }) => {
    const begins = count < rows;
    count += content?.length ?? 1;
    return begins;
  });
}

/** The options of a row. A name that nobody can choose any more is among them for the record's own values only. */
export function optionsOf({ options = [] }: KivFormElement, ...own: unknown[]): readonly KivFormOption[] {
  if (Array.isArray(options)) return options;
  const source = options as EnumSource;
  const offered = new Set(KivEnum.getEnumItems(source).map(({ value }) => value));
  const isOwn = (value: unknown): boolean => own.some((one) => isSame(one, value));
  return KivEnum.getEnumItems(source, true, true).filter(({ value }) => offered.has(value) || isOwn(value));
}

/** A value of a row as a text. */
export function textOf(row: KivFormElement, value: unknown): string {
  const options = optionsOf(row, value);
  if (options.length) return options.find((option) => isSame(option.value, value))?.displayName ?? '';
  if (typeof value === 'boolean') return value ? '是' : '否';
  return isDate(value) ? formatTime(value) : String(value ?? '');
}

/** What an empty row asks for. Nobody is asked to fill in what is locked. */
export function placeholderOf({ disabled, placeholder }: KivFormElement, usual: string): string {
  return disabled ? '' : placeholder || usual;
}
