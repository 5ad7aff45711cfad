import { KivEnum } from '@kiv/enum/enum';
import { isSection, type KivFormElement, type KivFormOption } from './definition';

export type DisplayTypes = 'Text' | 'Number' | 'Select' | 'Textarea' | 'Checkbox' | 'Tpl' | 'Cmpt';

/** A section or item as it is drawn now: its definition with what the screen has changed since. */
export interface DrawnElement extends Omit<KivFormElement, 'content' | 'options'> {
  show: boolean;
  disabled?: boolean;
  displayType?: DisplayTypes;
  options?: readonly KivFormOption[];
  content?: DrawnElement[];
}

export function drawElements(elements: readonly KivFormElement[]): DrawnElement[] {
  if (!isSection(elements[0])) return elements.map(drawItem);
  return elements.map((section) => ({
    ...section,
    options: undefined,
    show: !section.hide,
    content: section.content?.map(drawItem),
  }));
}

export function drawItem(item: KivFormElement): DrawnElement {
  const displayType = displayTypeOf(item);
  const options = displayType === 'Select' ? optionsOf(item) : undefined;
  return { ...item, show: !item.hide, displayType, options, content: undefined };
}

function displayTypeOf(item: KivFormElement): DisplayTypes | undefined {
  if (item.fieldComponent || item.fieldsComponent) return 'Cmpt';
  if (item.fieldTpl) return 'Tpl';
  if (!item.field) return undefined;
  switch (item.type) {
    case 'number':
      return 'Number';
    case 'select':
      return 'Select';
    case 'textarea':
      return 'Textarea';
    case 'checkbox':
      return 'Checkbox';
    default:
      return 'Text';
  }
}

function optionsOf({ title, options }: KivFormElement): readonly KivFormOption[] {
  if (!options) console.error(title + '的配置缺少options属性');
  return Array.isArray(options) ? options : options ? KivEnum.getEnumItems(options) : [];
}

/** The sections or items that begin within so many rows. */
export function firstRows(elements: DrawnElement[], rows: number): DrawnElement[] {
  let count = 0;
  return elements.filter(({ content }) => {
    const begins = count < rows;
    count += content?.length ?? 1;
    return begins;
  });
}

/**
 * Sets an attribute of the element with this id: its title, or in a form with sections "section-item". Read-only goes
 * on to the items of a section. `tell` gets the changed element.
 */
export function changeAttribute(
  elements: DrawnElement[],
  id: string,
  name: string,
  value: unknown,
  tell?: (element: DrawnElement) => void,
): DrawnElement[] {
  type Change = (element: DrawnElement) => DrawnElement;
  const change = (list: DrawnElement[], title: string, changed: Change): DrawnElement[] =>
    list.map((element) => (element.title === title ? changed(element) : element));
  const set: Change = (element) => {
    const result = { ...element, [name]: value };
    if (name === 'readonly') result.content = element.content?.map((item) => ({ ...item, readonly: !!value }));
    tell?.(result);
    return result;
  };

  const [title, itemTitle] = isSection(elements[0]) ? id.split('-') : [id];
  if (itemTitle === undefined) return change(elements, title, set);
  return change(elements, title, (section) => ({
    ...section,
    content: section.content && change(section.content, itemTitle, set),
  }));
}

/** A number and its text choose the same option; absent, null and empty text choose the empty one. */
export function optionOf(item: DrawnElement, value: unknown): KivFormOption | undefined {
  const text = (of: unknown): string => String(of ?? '');
  return item.options?.find((option) => text(option.value) === text(value));
}

/** An item's value as read-only text. */
export function displayText(item: DrawnElement, value: unknown): string {
  switch (item.displayType) {
    case 'Select':
      return optionOf(item, value)?.displayName ?? '';
    case 'Checkbox':
      return value ? '是' : '否';
    default:
      return String(value ?? '');
  }
}
