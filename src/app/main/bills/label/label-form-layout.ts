import type { KivFormElement } from '@kiv/form/definition';
import { sum } from '@kiv/format/sum';

/** A piece of a table row: the title of an item or the place of its value. */
export interface LaidOutCell {
  type: 'title' | 'field';
  item: KivFormElement;
  /** In columns. */
  width: number;
}

const TABLE_WIDTH = 24;
const TITLE_WIDTH = 6;

/** Packs items into rows. Where the next one doesn't fit, the last value of the row takes the columns that are left. */
export class LabelFormLayout {
  processedItems: LaidOutCell[][] = [];

  processSettings(items: readonly KivFormElement[]): void {
    let row: LaidOutCell[] | undefined;
    let left = TABLE_WIDTH;
    for (const item of items) {
      const width = Math.min(item.width ?? TABLE_WIDTH, TABLE_WIDTH);
      const titleWidth = Math.min(item.titleWidth ?? TITLE_WIDTH, width);
      if (!row || width > left) {
        this.processedItems.push((row = []));
        left = TABLE_WIDTH;
      }
      if (titleWidth) row.push({ type: 'title', item, width: titleWidth });
      row.push({ type: 'field', item, width: width - titleWidth });
      left -= width;
    }
    for (const cells of this.processedItems) cells.at(-1)!.width += TABLE_WIDTH - sum(cells.map(({ width }) => width));
  }
}
