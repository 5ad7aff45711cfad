import type { KivFormElement } from './definition';

/** What a screen changes about one of its rows or sections. */
type Mark = Pick<
  KivFormElement,
  'required' | 'readonly' | 'invisible' | 'disabled' | 'fieldAppend' | 'options' | 'action'
>;
/** Marks by the title of a row or section; a row of a section is "Section-Row". */
export type Marks = Readonly<Record<string, Mark | undefined>>;

export function mergeMarks(all: readonly Marks[]): Marks {
  const result: Record<string, Mark> = {};
  for (const marks of all) for (const [id, mark] of Object.entries(marks)) result[id] = { ...result[id], ...mark };
  return result;
}

/** The elements with their marks. What a section is marked with holds for its rows; unmarked ones stay as they are. */
export function applyMarks(elements: KivFormElement[], marks: Marks, section = ''): KivFormElement[] {
  return elements.map((element) => {
    const mark = marks[section + element.title];
    const content = element.content && applyMarks(element.content, marks, element.title + '-');
    if (!mark && !content?.some((row, index) => row !== element.content![index])) return element;
    const locked = content?.map((row) => ({ ...row, readonly: true }));
    return { ...element, ...mark, content: mark?.readonly ? locked : content };
  });
}
