/*
 * Checks how label items are packed into rows of 24 columns, and how pixels become printer dots.
 */
import { LabelFormLayout } from './label-form-layout';
import { dotsOf } from './print-lcl-bill.service';

const half = { title: 'a', width: 12 };
const whole = { title: 'b', width: 24 };
/**
 * A title width of 0 yields a field cell only, with no title cell before it.
 */
const bare = { title: 'c', width: 12, titleWidth: 0 };

it.each([
  ['two halves', [half, half], [[6, 6, 6, 6]]],
  [
    'a half before a whole one',
    [half, whole],
    [
      [6, 18],
      [6, 18],
    ],
  ],
  ['a last half', [whole, bare], [[6, 18], [24]]],
  ['a narrow title', [{ ...half, titleWidth: 3 }, bare], [[3, 9, 12]]],
  ['an item wider than the table', [bare, { title: 'd', width: 30 }], [[24], [6, 18]]],
  ['nothing', [], []],
])('%s', (_, items, rows) => {
  const layout = new LabelFormLayout();
  layout.processSettings(items);
  expect(layout.processedItems.map((row) => row.map(({ width }) => width))).toEqual(rows);
});

it('a picture becomes one bit a dot, its rows whole bytes', () => {
  const [black, white, clear] = [
    [0, 0, 0, 255],
    [255, 255, 255, 255],
    [0, 0, 0, 0],
  ];
  // The nine dots 10000001 1 fill two bytes, 81 and 80; reversed they give c0 and 80. The clear
  // dot is black by colour but stays 0 through its alpha.
  const row = [black, white, clear, white, white, white, white, black, black];
  expect(dotsOf([...row, ...[...row].reverse()].flat(), 9)).toBe('8180c080');
});
