/*
 * Checks the encoder against fixed bytes, from plain ASCII to a lone surrogate that becomes a
 * question mark, and then against the platform's own decoder.
 */
import { encodeGb18030 } from './gb18030';

const hex = (bytes: Uint8Array): string => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

it.each([
  ['', ''],
  ['A1\n', '41 31 0a'],
  ['运单', 'd4 cb b5 a5'],
  ['　', 'a1 a1'],
  ['㐀', '81 39 ee 39'],
  ['😀', '94 39 fc 36'],
  ['\ud800', '3f'],
])('%j is written as %s', (text, bytes) => {
  expect(hex(encodeGb18030(text))).toBe(bytes);
});

it('every character outside the private and surrogate ranges can be read back', () => {
  const codes = Array.from({ length: 0xd800 }, (_, code) => code);
  const text = codes.map((code) => String.fromCharCode(code)).join('') + '！￥';
  // Comparing first keeps a failure from printing two texts of 55,298 characters.
  expect(new TextDecoder('gb18030').decode(encodeGb18030(text)) === text).toBe(true);
});
