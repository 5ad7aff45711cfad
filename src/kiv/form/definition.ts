import type { Type } from '@angular/core';
import type { CustomizedFormSettingEnum } from '@api/app-services/enums';
import type { EnumSource } from '@kiv/enum/enum';
import type { KivFieldBase } from './fields/field-base';

export interface KivFormOption {
  value?: unknown;
  displayName?: string;
}

/** A button behind a value or in a section's title. It works in a read-only form too. */
export interface KivRowAction {
  icon: string;
  /** One of the theme's, where the usual one would not tell it from its neighbour. */
  color?: string;
  /** Its name for screen readers. */
  label: string;
  run: () => unknown;
}

/**
 * A section (with `content` or `contentTpl`) or a row of a form. A list holds only sections or only rows. The title is a
 * localization key, and the element's id. `rows.ts` makes the rows of each kind.
 */
export interface KivFormElement {
  title: string;
  /** Shown by customized layouts only. */
  hide?: boolean;
  configurable?: boolean;
  /** Not drawn at present. */
  invisible?: boolean;
  action?: KivRowAction;

  titleTpl?: string;
  content?: KivFormElement[];
  contentTpl?: string;
  collapse?: boolean;

  field?: string;
  /** Further fields that the row writes. */
  fields?: readonly string[];
  /** What a row of several fields says of them. */
  say?: (values: Readonly<Record<string, unknown>>) => string;
  /** What the row is made of, where each part is a value for itself. */
  parts?: readonly KivFormElement[];
  /** Without one: a text, or whatever the component makes of it. */
  type?: 'number' | 'checkbox' | 'select';
  /** Draws the row, with `params` for what is its own. */
  component?: Type<KivFieldBase>;
  params?: unknown;
  options?: readonly KivFormOption[] | EnumSource;
  required?: boolean;
  readonly?: boolean;
  /** A disabled field is no part of the form's value. */
  disabled?: boolean;
  placeholder?: string;
  /** The keyboard for a line of text. */
  inputMode?: 'tel' | 'numeric' | 'decimal';
  /** Localization key of the unit behind the value. */
  fieldAppend?: string;
  /** The screen's own template. */
  fieldTpl?: string;
  /** Columns of 24 and a height, for the label that is printed. */
  titleWidth?: number;
  width?: number;
  height?: number;
}

/** A screen's own form. `update` is the time of its last change, compared with that of a customized layout. */
export interface KivFormDefinition {
  /** Under this name the tenant or the user keeps a layout of their own. */
  setting: CustomizedFormSettingEnum;
  update: string;
  settings: KivFormElement[];
}
