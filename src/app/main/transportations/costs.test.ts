/*
 * Pins the three cost helpers down with tables: which run of costs a type of transport shows, how
 * the total is rounded, and which row keeps a trip from being stored.
 */
import { TransportationTypeEnum as Type } from '@api/transport/enums';
import { costTotal, lackingAtCosts, shownCosts } from './costs';

describe('costs of a trip', () => {
  it.each<[Type | undefined, number, number]>([
    [Type.None, 1, 24],
    [Type.Highway, 1, 5],
    [Type.Railway, 7, 7],
    [Type.Waterway, 13, 13],
    [Type.Airway, 19, 19],
    [undefined, 1, 12],
    [99 as Type, 1, 12],
  ])('type %s shows %i to %i', (type, first, last) => {
    // First, last and length together show that the run has no gaps: a highway gives 1, 5 and 5. A
    // missing type and the unlisted 99 fall back to 1 to 12.
    const shown = shownCosts(type);
    expect([shown[0], shown.at(-1), shown.length]).toEqual([first, last, last - first + 1]);
  });

  it('adds up all of them, also hidden ones, as on paper', () => {
    expect(costTotal({ cost1: 0.1, cost2: 0.2, cost24: 10 }, NaN)).toBe(10.3);
    expect(costTotal({ cost1: 1.234, cost2: undefined }, 2)).toBe(1.23);
  });

  // Costs 7 and 9 both lack a payer, so 7 is found first. Once cost 7 is 0, only 9 is left, whose
  // row isShown hides, and the result is undefined.
  const costs = { cost1: 5, paymentUnit1: 2, cost7: 1, cost9: 1, costAmount: 7, costRemark: '油费' };
  it.each<[string, object, boolean, string | undefined]>([
    ['the first amount that nobody pays', {}, true, 'TransportationPaymentUnit7'],
    ['nothing where nobody has to be named', {}, false, undefined],
    ['nothing without a total', { costAmount: 0 }, true, undefined],
    ['a remark on the first cost', { costRemark: '' }, false, 'TransportationCostRemark'],
    ['nothing that isn’t shown', { cost7: 0 }, true, undefined],
  ])('lack %s', (_name, change, unitIsRequired, row) => {
    const isShown = (title: string): boolean => title !== 'TransportationPaymentUnit9';
    expect(lackingAtCosts({ ...costs, ...change }, unitIsRequired, isShown)?.row).toBe(row);
  });
});
