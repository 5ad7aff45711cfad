import { KivEnum } from '@kiv/enum/enum';
import { formatTime } from '@kiv/format/time';
import { isDate } from '@platform/date';
import { isSection, type KivFormElement, type KivFormOption, type KivRowAction } from './definition';
import { isSame } from './form-group';

/** A section or row as it is drawn now: its definition with what the screen has marked. */
export interface DrawnElement extends Omit<KivFormElement, 'content' | 'options'> {
  show: boolean;
  disabled?: boolean;
  action?: KivRowAction;
  options?: readonly KivFormOption[];
  content?: DrawnElement[];
}

export function drawElements(elements: readonly KivFormElement[]): DrawnElement[] {
  return elements.map((element) => ({
    ...element,
    show: !element.hide,
    options: optionsOf(element),
    content: element.content && drawElements(element.content),
  }));
}

function optionsOf({ options = [] }: KivFormElement): readonly KivFormOption[] {
  return Array.isArray(options) ? options : KivEnum.getEnumItems(options as object | string);
}

/** The rows of a form, with or without sections. */
export function rowsOf<T extends { content?: T[]; contentTpl?: string }>(elements: readonly T[]): T[] {
  return isSection(elements[0]) ? elements.flatMap((section) => section.content ?? []) : [...elements];
}

/** The sections or rows that begin within so many rows. */
export function firstRows(elements: DrawnElement[], rows: number): DrawnElement[] {
  let count = 0;
  return elements.filter(({ content }) => {
    const begins = count < rows;
    count += content?.length ?? 1;
    return begins;
  });
}

/** A value of a row as a text. */
export function textOf({ options = [] }: DrawnElement, value: unknown): string {
  if (options.length) return options.find((option) => isSame(option.value, value))?.displayName ?? '';
  if (typeof value === 'boolean') return value ? '是' : '否';
  return isDate(value) ? formatTime(value) : String(value ?? '');
}

/** What an empty row asks for. Nobody is asked to fill in what is locked. */
export function placeholderOf({ disabled, placeholder }: DrawnElement, usual: string): string {
  return disabled ? '' : placeholder || usual;
}
