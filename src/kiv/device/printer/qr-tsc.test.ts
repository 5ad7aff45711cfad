/*
 * Compares the written printer commands with their exact text, including line ends, defaults and
 * control characters inside values. Line cutting and table rules are checked by their computed
 * positions.
 */
import { QrTSC } from './qr-tsc';

const qr = new QrTSC();

it.each([
  [qr.initiate(568, 640), '! 0 200 200 640 1\nPAGE-WIDTH 568\n'],
  [qr.text(0, 96, '苏A', 'TEXT', 7), 'TEXT 7 0 0 96 苏A\n'],
  [qr.text(420, 376, undefined, 'VT', 7, 3), 'VT 7 3 420 376 \n'],
  [qr.barcode(50, 1, 2, 'B7'), 'BARCODE 128 1 1 50 1 2 B7\n'],
  [qr.barcodeText(), 'BARCODE-TEXT 0 0 5\n'],
  [qr.qrcode(80, 80, 'a\nPRINT', 2, 8), 'BARCODE QR 80 80 M 2 U 8\nMA,a PRINT\nENDQR\n'],
  [qr.text(0, 0, '轻放\r\nPRINT\tx\u0085'), 'TEXT 0 0 0 0 轻放 PRINT x \n'],
  [qr.gapSense + qr.print, 'GAP-SENSE\nFORM\nPRINT\n'],
])('writes %j', (commands, expected) => {
  expect(commands).toBe(expected);
});

it.each([
  ['', 96, []],
  ['abcdefghijklm', 96, ['abcdefghijkl', 'm']],
  ['一二三四五六七', 96, ['一二三四五六', '七']],
  ['a一二', 32, ['a一', '二']],
])('cuts %j for %i dots', (text, width, lines) => {
  expect(qr.split(text, width)).toEqual(lines);
});

it('rules a table', () => {
  const contents = [
    [
      { value: ' 重 ', width: 0.25 },
      { value: 12.5, width: 0.75 },
    ],
    [{ value: '\n', width: 1 }],
  ];
  // A padding of 0 falls back to 5, so a row is 16 + 5 = 21 high: 80, 101, 122. The inner rule
  // stands at 566 × 0.25 = 141.5, rounded to 142.
  expect(qr.table({ pageWidth: 566, startY: 80, padding: 0, contents }).split('\n')).toEqual([
    'LINE 0 80 566 80 1',
    'LINE 0 80 0 101 1',
    'TEXT 0 0 5 85 重',
    'LINE 142 80 142 101 1',
    'TEXT 0 0 147 85 12.5',
    'LINE 566 80 566 101 1',
    'LINE 0 101 566 101 1',
    'LINE 0 101 0 122 1',
    'TEXT 0 0 5 106 ',
    'LINE 566 101 566 122 1',
    'LINE 0 122 566 122 1',
    '',
  ]);
  expect(qr.table({ pageWidth: 566, startY: 80, contents: [] })).toBe('');
});
