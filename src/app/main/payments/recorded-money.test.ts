import { mayBeRecorded } from './recorded-money';

it.each([
  [100, 100, 100, false],
  [40, 100, 100, false],
  [100, 100, 0, true],
  [100, 100, 60, true],
  [60, 100, 60, false], // the rest
  [0.2, 0.3, 0.1, true],
  [50, 100, 50, true], // both have recorded a half, or the same one
  [0.3, 0.6, 0.3, true],
])('%d of %d that were offered, with %d open by now', (amount, offered, open, expected) => {
  expect(mayBeRecorded(amount, offered, open)).toBe(expected);
});
