/*
 * Checks sums, rounding and margin of the offer prices with two decimals. The total of the fees is
 * worked out first and merged into the offer, because profitOf reads the amounts and not the
 * single prices.
 */
import { priceTotal, profitOf } from './offer-prices';

/**
 * In the first case 10 + 2.5 makes 12.5, less 8 leaves 4.5, and 4.5 / 12.5 is 0.36. Without fees
 * the margin is 0, which avoids a division by zero.
 */
const cases = [
  {
    why: 'hidden prices count too',
    fee1UnitPrice: 10,
    fee16UnitPrice: 2.5,
    costAmountUnitPrice: 8,
    is: [12.5, 4.5, 0.36],
  },
  { why: 'costs above the fees', fee1UnitPrice: 10, costAmountUnitPrice: 12, is: [10, -2, -0.2] },
  { why: 'no fees at all', costAmountUnitPrice: 5, is: [0, -5, 0] },
  { why: 'halves go up', fee1UnitPrice: 0.125, is: [0.13, 0.13, 1] },
  { why: 'halves go up below zero too', fee1UnitPrice: -0.125, is: [-0.12, -0.12, 1] },
  { why: 'the margin stays unrounded', fee1UnitPrice: 3, costAmountUnitPrice: 2, is: [3, 1, 1 / 3] },
];

test.each(cases)('$why', ({ is: [feeAmountUnitPrice, grossProfitUnitPrice, grossProfitMargin], ...offer }) => {
  const total = priceTotal('fee', offer, 2);
  expect(total).toEqual({ feeAmountUnitPrice });
  expect(profitOf({ ...offer, ...total }, 2)).toEqual({ grossProfitUnitPrice, grossProfitMargin });
});
