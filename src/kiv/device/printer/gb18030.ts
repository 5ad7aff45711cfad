type Bytes = readonly number[];

/** The codes of four bytes have numbers: the first ones for characters of the basic plane, later ones for all others. */
const BASIC = 39420;
const OTHERS = 189000;

function fourBytes(number: number): Bytes {
  const digit = (unit: number, count: number): number => Math.floor(number / unit) % count;
  return [0x81 + digit(12600, 126), 0x30 + digit(1260, 10), 0x81 + digit(10, 126), 0x30 + digit(1, 10)];
}

function twoByteCodes(): Bytes[] {
  const codes: Bytes[] = [];
  for (let first = 0x81; first <= 0xfe; first++)
    for (let second = 0x40; second <= 0xfe; second++) if (second !== 0x7f) codes.push([first, second]);
  return codes;
}

/** The web view reads this encoding but doesn't write it: what it reads is the table. */
function readTable(): Map<string, Bytes> {
  const table = new Map<string, Bytes>();
  const codes = [...twoByteCodes(), ...Array.from({ length: BASIC }, (_, number) => fourBytes(number))];
  const characters = new TextDecoder('gb18030').decode(Uint8Array.from(codes.flat()));
  // Where two codes stand for one character, the first is the usual one.
  [...characters].forEach((character, index) => {
    if (!table.has(character)) table.set(character, codes[index]);
  });
  return table;
}

let table: Map<string, Bytes> | undefined;

function encodeCharacter(character: string): Bytes {
  const code = character.codePointAt(0)!;
  if (code < 0x80) return [code];
  if (code > 0xffff) return fourBytes(OTHERS + code - 0x10000);
  table ??= readTable();
  return table.get(character) ?? encodeCharacter('?');
}

/** The text in the Chinese national encoding, which label printers read. */
export function encodeGb18030(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from([...text].flatMap(encodeCharacter));
}
