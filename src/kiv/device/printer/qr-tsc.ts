import { Injectable } from '@angular/core';

export interface LabelCell {
  value?: unknown;
  /** The part of the table's width. */
  width: number;
}
interface LabelTable {
  pageWidth: number;
  startY: number;
  padding?: number;
  lineFontHeight?: number;
  contents: LabelCell[][];
}

/** A line break in a remark would end the command, and what follows would be one. */
const oneLine = (argument: unknown): string => String(argument ?? '').replace(/\r\n|\p{Cc}/gu, ' ');

/** Writes the commands that label printers understand (CPCL). Lengths are dots, 200 to the inch. */
@Injectable({ providedIn: 'root' })
export class QrTSC {
  readonly print = this.generate('PRINT');
  readonly gapSense = this.generate('GAP-SENSE') + this.generate('FORM');
  readonly left = this.generate('LEFT');
  readonly center = this.generate('CENTER');
  readonly right = this.generate('RIGHT');

  /** One command: a line of its own. */
  generate(...parts: unknown[]): string {
    return parts.map(oneLine).join(' ') + '\n';
  }

  initiate(width: number, height: number, quantity?: number): string {
    return this.$initiate(height, quantity) + this.pageWidth(width);
  }
  $initiate(height: number, quantity = 1, offset = 0, horizontal = 200, vertical = 200): string {
    return this.generate('!', offset, horizontal, vertical, height, quantity);
  }
  pageWidth(width: number): string {
    return this.generate('PAGE-WIDTH', width);
  }
  setmag(width: number, height: number): string {
    return this.generate('SETMAG', width, height);
  }
  postFeed(length: number): string {
    return this.generate('POSTFEED', length);
  }

  text(x: number, y: number, data: unknown, command = 'TEXT', font = 0, size = 0): string {
    return this.generate(command, font, size, x, y, data);
  }
  line(x0: number, y0: number, x1: number, y1: number, thickness = 1): string {
    return this.generate('LINE', x0, y0, x1, y1, thickness);
  }
  /** `data` is hexadecimal: one bit a dot, row by row. */
  graphics(command: string, widthInBytes: number, height: number, x: number, y: number, data: string): string {
    return this.generate(command, widthInBytes, height, x, y, data);
  }

  barcode(height: number, x: number, y: number, data: unknown, command = 'BARCODE', type = 128, width = 1, ratio = 1) {
    return this.generate(command, type, width, ratio, height, x, y, data);
  }
  barcodeText(offset = 5, font = 0, size = 0): string {
    return this.generate('BARCODE-TEXT', font, size, offset);
  }
  qrcode(x: number, y: number, data: string, model = 2, unitSize = 6, command = 'BARCODE'): string {
    return (
      this.generate(command, 'QR', x, y, 'M', model, 'U', unitSize) +
      this.generate('MA,' + data) +
      this.generate('ENDQR')
    );
  }

  /** Cuts a text into lines: a Chinese character takes two columns of 8 dots, a Latin one takes one. */
  split(text: string, width: number): string[] {
    const columns = Math.floor(width / 8);
    const lines: string[] = [];
    let used = columns;
    for (const character of text) {
      const size = character.codePointAt(0)! > 255 ? 2 : 1;
      if (used + size > columns) {
        lines.push('');
        used = 0;
      }
      lines[lines.length - 1] += character;
      used += size;
    }
    return lines;
  }

  /** Rules around every cell. A long value runs on over the next cell. */
  table({ pageWidth, startY, padding, lineFontHeight, contents }: LabelTable): string {
    const gap = padding || 5;
    const height = (lineFontHeight || 16) + gap;
    const rows = contents.map((cells, index) => this.row(cells, startY + index * height, height, gap, pageWidth));
    const end = startY + contents.length * height;
    return contents.length ? rows.join('') + this.line(0, end, pageWidth, end) : '';
  }

  private row(cells: LabelCell[], y: number, height: number, gap: number, pageWidth: number): string {
    let x = 0;
    let commands = this.line(0, y, pageWidth, y);
    for (const { value, width } of cells) {
      commands += this.line(x, y, x, y + height) + this.text(x + gap, y + gap, String(value ?? '').trim());
      x += Math.round(pageWidth * width);
    }
    return cells.length ? commands + this.line(pageWidth, y, pageWidth, y + height) : commands;
  }
}
