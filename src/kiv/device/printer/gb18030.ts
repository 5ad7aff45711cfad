type Bytes = readonly number[];

/** The codes have numbers. Of those with four bytes the first ones are for the basic plane, later ones for all others. */
const TWO_BYTES = 23940;
const BASIC = 39420;
const OTHERS = 189000;

function twoBytes(number: number): Bytes {
  const second = 0x40 + (number % 190);
  return [0x81 + Math.floor(number / 190), second < 0x7f ? second : second + 1];
}

function fourBytes(number: number): Bytes {
  const digit = (unit: number, count: number): number => Math.floor(number / unit) % count;
  return [0x81 + digit(12600, 126), 0x30 + digit(1260, 10), 0x81 + digit(10, 126), 0x30 + digit(1, 10)];
}

/** The characters of the first codes. The web view reads this encoding but doesn't write it. */
function charactersOf(bytesOf: (number: number) => Bytes, count: number): string {
  const codes = Array.from({ length: count }, (_, number) => bytesOf(number));
  return new TextDecoder('gb18030').decode(Uint8Array.from(codes.flat()));
}

let common: string | undefined;
let rare: string | undefined;

function encodeCharacter(character: string): Bytes {
  const code = character.codePointAt(0)!;
  if (code < 0x80) return [code];
  if (code > 0xffff) return fourBytes(OTHERS + code - 0x10000);
  common ??= charactersOf(twoBytes, TWO_BYTES);
  if (common.includes(character)) return twoBytes(common.indexOf(character));
  rare ??= charactersOf(fourBytes, BASIC);
  return rare.includes(character) ? fourBytes(rare.indexOf(character)) : encodeCharacter('?');
}

/** The text in the Chinese national encoding, which label printers read. */
export function encodeGb18030(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from([...text].flatMap(encodeCharacter));
}
