/*
 * Checks the conversion of names against the real table, the limit on the number of codes, and the
 * shape of the table itself.
 */
import table from '../../assets/data/pinyin.json';
import { combination, KivAlphabetCode } from './alphabet-code';

describe('pinyin initials', () => {
  const codes = new KivAlphabetCode();

  // Blank text still gives one empty code, since combining no letters makes one empty text. 龦 lies
  // just past the table's end and 𠀀 is two surrogate units, so both stay as they are.
  it.each([
    [undefined, []],
    ['', []],
    ['  ', ['']],
    [' 王小明 ', ['WXM']],
    ['Li 4号', ['Li 4H']],
    ['龦𠀀王', ['龦𠀀W']],
    ['王单明', ['WSM', 'WDM', 'WCM']],
    ['强万', ['QW', 'JW', 'QM', 'JM']],
  ])('%o gives %o', async (text, expected) => {
    expect(await codes.convert(text)).toEqual(expected);
  });

  it('gives the first code of a text with countless ones', async () => {
    expect(await codes.convert('长'.repeat(2000), 1)).toEqual(['C'.repeat(2000)]);
  });

  // Eight texts are possible. The third has index 2: 2 % 2 picks Q, then 1 % 2 picks M, then 0
  // picks A.
  it('stops at the number asked for, in the order of all', () => {
    expect(combination(['QJ', 'WM', 'AB'], 3)).toEqual(['QWA', 'JWA', 'QMA']);
  });

  it('has the letters of people in their names', async () => {
    const names = {
      曾庆红: 'ZQH',
      仇和: 'QH',
      单田芳: 'STF',
      沈长春: 'SCC',
      解晓东: 'XXD',
      查良镛: 'ZLY',
      区志强: 'OZQ',
      贾乐: 'JL',
    };
    for (const [name, code] of Object.entries(names)) expect(await codes.convert(name, 1)).toEqual([code]);
  });

  it('covers every character', () => {
    // One letter for each character from U+4E00 to U+9FA5; a missing one would shift all that
    // follow.
    expect(table.initials).toMatch(/^[A-Z]{20902}$/);
    const lengths = Object.values(table.polyphones).map((letters) => letters.length);
    expect([1, 2, 3].map((length) => lengths.filter((one) => one === length).length)).toEqual([11, 346, 13]);
  });
});
