import { Injectable } from '@angular/core';
import { combination, initial } from './initials';

/** Turns names into the initials of their pinyin. */
@Injectable({ providedIn: 'root' })
export class KivAlphabetCode {
  /** The codes that the text can have, the usual one first. Who needs only that one asks for one. */
  async convert(text: string | null | undefined, most = 1000): Promise<string[]> {
    if (!text) return [];
    const { default: table } = await import('../../assets/data/pinyin.json');
    const units = text.trim().split('');
    return combination(
      units.map((unit) => initial(unit, table)),
      most,
    );
  }
}
