import type { KivFormOption, KivRowAction } from './definition';
import type { DrawnElement } from './drawn-element';

/** What a screen changes about one of its rows or sections. */
interface Mark {
  readonly?: boolean;
  invisible?: boolean;
  /** A disabled field is no part of the form's value. */
  disabled?: boolean;
  fieldAppend?: string;
  options?: readonly KivFormOption[];
  action?: KivRowAction;
}
/** Marks by the title of a row or section; a row of a section is "Section-Row". */
export type Marks = Readonly<Record<string, Mark | undefined>>;

export function mergeMarks(all: readonly Marks[]): Marks {
  const result: Record<string, Mark> = {};
  for (const marks of all)
    for (const [id, mark] of Object.entries(marks)) if (mark) result[id] = { ...result[id], ...mark };
  return result;
}

/** Marks are made anew with every change of a value: rows are drawn again only when theirs differ. */
function isSameMark(a: Mark = {}, b: Mark = {}): boolean {
  const names = new Set([...Object.keys(a), ...Object.keys(b)] as (keyof Mark)[]);
  return [...names].every((name) => a[name] === b[name] || (name === 'action' && a.action?.icon === b.action?.icon));
}
export function areSameMarks(a: Marks, b: Marks): boolean {
  return [...new Set([...Object.keys(a), ...Object.keys(b)])].every((id) => isSameMark(a[id], b[id]));
}

/** The elements with their marks. What a section is marked with holds for its rows; unmarked ones stay as they are. */
export function applyMarks(elements: DrawnElement[], marks: Marks, section = ''): DrawnElement[] {
  return elements.map((element) => {
    const mark = marks[section + element.title];
    const content = element.content && applyMarks(element.content, marks, element.title + '-');
    const isChanged = mark || content?.some((row, index) => row !== element.content![index]);
    if (!isChanged) return element;
    const { invisible, ...others } = mark ?? {};
    const locked = mark?.readonly;
    return {
      ...element,
      ...others,
      show: invisible === undefined ? element.show : !invisible,
      content: locked ? content?.map((row) => ({ ...row, readonly: true })) : content,
    };
  });
}
