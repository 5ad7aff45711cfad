import type { KivFormElement } from '@kiv/form/definition';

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
  private row: LaidOutCell[] = [];
  private used = 0;

  processSettings(items: readonly KivFormElement[]): void {
    for (const item of items) this.place(item);
    this.closeRow();
  }

  private place(item: KivFormElement): void {
    const width = Math.min(item.width ?? TABLE_WIDTH, TABLE_WIDTH);
    const titleWidth = Math.min(item.titleWidth ?? TITLE_WIDTH, width);
    if (this.used + width > TABLE_WIDTH) this.closeRow();
    if (titleWidth) this.row.push({ type: 'title', item, width: titleWidth });
    this.row.push({ type: 'field', item, width: width - titleWidth });
    this.used += width;
  }

  private closeRow(): void {
    if (!this.row.length) return;
    this.row.at(-1)!.width += TABLE_WIDTH - this.used;
    this.processedItems.push(this.row);
    this.row = [];
    this.used = 0;
  }
}
