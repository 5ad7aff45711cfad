import { totalsOf } from './offer-prices';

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

test.each(cases)(
  'changed fees: $why',
  ({ is: [feeAmountUnitPrice, grossProfitUnitPrice, grossProfitMargin], ...offer }) => {
    expect(totalsOf('fee', offer, 2)).toEqual({ feeAmountUnitPrice, grossProfitUnitPrice, grossProfitMargin });
  },
);

test('changed costs leave the total of the fees as it is stored', () => {
  const offer = { fee1UnitPrice: 1, feeAmountUnitPrice: 20, cost2UnitPrice: 5 };
  expect(totalsOf('cost', offer, 2)).toEqual({
    costAmountUnitPrice: 5,
    grossProfitUnitPrice: 15,
    grossProfitMargin: 0.75,
  });
});
