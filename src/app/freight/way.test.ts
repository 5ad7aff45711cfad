/*
 * Checks that a missing place takes its arrow with it.
 */
import { wayOf } from './way';

it('a way shows an arrow only between two places', () => {
  expect([wayOf('上海', '广州'), wayOf('上海', ''), wayOf()]).toEqual(['上海 →\u00a0广州', '上海', '']);
});
