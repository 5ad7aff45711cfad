import type { KivFormElement } from '../definition';

/** Two lists in display order. */
export interface Layout<T> {
  show: T[];
  hide: T[];
}

/** An element whose content is divided into shown and hidden items too. */
type LaidOutElement = Omit<KivFormElement, 'content'> & { content?: Layout<LaidOutElement> };
export type ProcessedLayout = Layout<LaidOutElement>;

/** What a layout keeps of an element: a section its content, an item its sizes and whether it is required. */
interface SavedElement {
  title: string;
  collapse?: boolean;
  required?: boolean;
  titleWidth?: number | string;
  width?: number | string;
  height?: number | string;
  content?: Partial<SavedLayout>;
}
export type SavedLayout = Layout<SavedElement>;

const sizes = ['titleWidth', 'width', 'height'] as const;

function layOut(element: KivFormElement): LaidOutElement {
  return { ...element, content: element.content && processDefaultSettings(element.content) };
}

export function processDefaultSettings(defaults: KivFormElement[]): ProcessedLayout {
  return combineDefaultSettingAndCustomizedSettings(defaults, {});
}

/** The defaults in the order of the customized layout; elements that it doesn't know follow at the end. */
export function combineDefaultSettingAndCustomizedSettings(
  defaults: KivFormElement[],
  saved: Partial<SavedLayout>,
): ProcessedLayout {
  const left = new Map(defaults.map((element) => [element.title, element]));
  const result: ProcessedLayout = { show: [], hide: [] };
  for (const list of ['show', 'hide'] as const) {
    for (const entry of saved[list] ?? []) {
      const element = left.get(entry.title);
      if (element) result[list].push(customize(element, entry));
      left.delete(entry.title);
    }
  }
  for (const element of left.values()) result[element.hide ? 'hide' : 'show'].push(layOut(element));
  return result;
}

function customize(element: KivFormElement, entry: SavedElement): LaidOutElement {
  const content = element.content && combineDefaultSettingAndCustomizedSettings(element.content, entry.content ?? {});
  const result = { ...element, collapse: entry.collapse, required: entry.required, content };
  for (const size of sizes) if (entry[size] !== undefined) result[size] = Number(entry[size]);
  return result;
}

/** The shown elements, as the form draws them. */
export function convertProcessedSettings({ show }: ProcessedLayout): KivFormElement[] {
  return show.map((element) => ({ ...element, content: element.content && convertProcessedSettings(element.content) }));
}

export function convertToSave({ show, hide }: ProcessedLayout): SavedLayout {
  const save = (element: LaidOutElement): SavedElement => {
    const { title, collapse, required, titleWidth, width, height, content } = element;
    return { title, collapse, required, titleWidth, width, height, content: content && convertToSave(content) };
  };
  return { show: show.map(save), hide: hide.map(save) };
}
