import { Injectable } from '@angular/core';

const FIRST_CHARACTER = 0x4e00;

interface PinyinTable {
  /** One letter for each Chinese character from U+4E00 on. */
  initials: string;
  /** The letters of characters with several readings, the usual one first; they stand over `initials`. */
  polyphones: Record<string, string>;
}

/** Turns names into the initials of their pinyin. */
@Injectable({ providedIn: 'root' })
export class KivAlphabetCode {
  /** The codes that the text can have, the usual one first. Who needs only that one asks for one. */
  async convert(text: string | null | undefined, most = 1000): Promise<string[]> {
    if (!text) return [];
    const { default: table } = await import('../../assets/data/pinyin.json');
    const units = text.trim().split('');
    const letters = units.map((unit) => initial(unit, table));
    return combination(letters, most);
  }
}

/** The letters that one UTF-16 unit can stand for; what isn't a Chinese character stands for itself. */
function initial(character: string, { initials, polyphones }: PinyinTable): string {
  return polyphones[character] ?? initials[character.charCodeAt(0) - FIRST_CHARACTER] ?? character;
}

/**
 * The texts made of one letter from each element, the first element's letters changing fastest. Their number doubles
 * with every character of two readings, so no more than `most` are made.
 */
export function combination(list: string[], most: number): string[] {
  const count = list.reduce((product, letters) => Math.min(product * letters.length, most), 1);
  return Array.from({ length: count }, (_, index) =>
    list.reduce((text, letters) => {
      const letter = letters[index % letters.length];
      index = Math.floor(index / letters.length);
      return text + letter;
    }, ''),
  );
}
