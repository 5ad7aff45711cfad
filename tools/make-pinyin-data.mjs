// Writes the pinyin initials out of the Unihan readings, which Debian's package "unicode-data" holds.
// bzcat /usr/share/unicode/Unihan_Readings.txt.bz2 | node tools/make-pinyin-data.mjs
import { readFileSync, writeFileSync } from 'node:fs';

const FIRST = 0x4e00;
const LAST = 0x9fa5;
/** Their first letter is the one that they have in people's names. */
const inNames = lettersOf('仇Q 區O 区O 單S 单S 晟S 曾Z 查Z 繁P 翟Z 覃Q 解X 長C 长C 靓L');
/** Unihan's customary reading is out of date: the dictionary of 2013 has this one. */
const outdated = lettersOf('傀K 喔W 彷P 椎Z 焘T 豉C 蹒P 辗Z 阚K 隗W 龈Y');
/** Without a Mandarin reading: measures by their names, the two others by their Cantonese cognates. */
const unread = lettersOf('兙S 兡B 嗧J 桛L 烪G 瓧S 瓰F 瓱M 瓼L 甅L');

function lettersOf(text) {
  return Object.fromEntries(text.split(' ').map((pair) => [...pair]));
}

const readings = {};
for (const line of readFileSync(0, 'utf8').split('\n')) {
  const [code, kind, value] = line.split('\t');
  if (value) (readings[kind] ??= {})[String.fromCodePoint(parseInt(code.slice(2), 16))] = value;
}
const letters = (kind, character) =>
  (readings[kind][character] ?? '')
    .split(' ')
    .flatMap((entry) => entry.replace(/^.*:/, '').split(','))
    .filter(Boolean)
    .map((reading) => reading.normalize('NFD')[0].toUpperCase());
const frequency = (character) =>
  (readings.kHanyuPinlu[character]?.match(/\d+/g) ?? []).reduce((sum, count) => sum + Number(count), 0);

let initials = '';
const candidates = [];
for (let code = FIRST; code <= LAST; code++) {
  const character = String.fromCodePoint(code);
  const usual = letters('kMandarin', character);
  initials += usual[0] ?? unread[character];
  const today = new Set(letters('kTGHZ2013', character));
  const all = new Set([inNames[character] ?? usual[0], ...usual, ...today, ...letters('kXHC1983', character)]);
  if (all.size < 2 || outdated[character]) continue;
  const rank = (inNames[character] ? 2e6 : 0) + (today.size > 1 ? 1e6 : 0) + frequency(character);
  candidates.push({ character, letters: [...all].join(''), rank });
}
candidates.sort((a, b) => b.rank - a.rank);
const most = (length, count) => candidates.filter((one) => one.letters.length === length).slice(0, count);
const several = [...most(2, 346), ...most(3, 13)].map((one) => [one.character, one.letters]);
const polyphones = Object.fromEntries([...several, ...Object.entries(outdated)].sort(([a], [b]) => (a < b ? -1 : 1)));

const complete = /^[A-Z]{20902}$/.test(initials) && Object.keys(polyphones).length === 370;
if (!complete) throw new Error('The readings are incomplete.');
const file = new URL('../src/assets/data/pinyin.json', import.meta.url);
writeFileSync(file, JSON.stringify({ initials, polyphones }, null, 1) + '\n');
