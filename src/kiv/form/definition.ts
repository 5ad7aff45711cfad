import type { Type } from '@angular/core';
import type { EnumSource } from '@kiv/enum/enum';

export interface KivFormOption {
  value?: unknown;
  displayName?: string;
}

/**
 * A section (with `content` or `contentTpl`) or an item of a form. A list holds only sections or only items. The title
 * is a localization key, and the element's id.
 */
export interface KivFormElement {
  title: string;
  /** Starts in the layout's hidden list; shown by a layout, it starts invisible. */
  hide?: boolean;
  configurable?: boolean;

  titleTpl?: string;
  content?: KivFormElement[];
  contentTpl?: string;
  collapse?: boolean;

  field?: string;
  fields?: string[];
  /** Without one: a line of text. */
  type?: 'number' | 'select' | 'textarea' | 'checkbox';
  options?: readonly KivFormOption[] | EnumSource;
  required?: boolean;
  readonly?: boolean;
  placeholder?: string;
  /** The keyboard for a line of text. */
  inputMode?: 'tel' | 'numeric';
  /** Localization key of the unit behind the value. */
  fieldAppend?: string;
  fieldTpl?: string;
  fieldTplParams?: unknown;
  fieldComponent?: Type<unknown>;
  fieldsComponent?: Type<unknown>;
  fieldComponentParams?: unknown;
  fieldsComponentParams?: unknown;
  /** Columns of 24 and a height, for the label that is printed. */
  titleWidth?: number;
  width?: number;
  height?: number;
}

/** A screen's own form. `update` is the time of its last change, compared with that of a customized layout. */
export interface KivFormDefinition {
  update: string;
  settings: KivFormElement[];
}

export function isSection(element?: Pick<KivFormElement, 'contentTpl'> & { content?: unknown }): boolean {
  return !!(element?.content || element?.contentTpl);
}

/** Gives each item without a field the one that is named like its title. */
export function addFields(elements: KivFormElement[]): void {
  for (const element of elements) {
    if (element.content) addFields(element.content);
    else element.field ||= element.title.charAt(0).toLowerCase() + element.title.slice(1);
  }
}
