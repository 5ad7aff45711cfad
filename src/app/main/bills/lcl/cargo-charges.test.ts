/*
 * Pins down how the figures of a cargo line follow from one another: charge amount, fees, unit
 * prices and totals. Each case starts from a stored line, plays a series of entries through the
 * rules and compares the line that comes out last. The entries are passed on as a history, because
 * the result of a change can depend on what was typed before it. Separate tests cover the
 * conversion of weights, tenants without a precision and the sums over several lines.
 */
import { ChargeUnitEnum } from '@api/waybills/enums';
import { CargoCharges, type CargoStep, type CargoValues } from './cargo-charges';

/**
 * The unit decides which field the charge amount is taken from: the number of packages, the gross
 * weight for tons and kilograms, or the volume. Trucks have no such field in these cases; their
 * amount is entered by hand or kept from the unit before. With 8 packages at 50 each, a change to
 * trucks keeps the amount 8 and the fee 400.
 */
const {
  ChargeUnit1: packages,
  ChargeUnit2: tons,
  ChargeUnit3: volume,
  ChargeUnit4: kilograms,
  ChargeUnit5: trucks,
} = ChargeUnitEnum;
/**
 * Weights are in kilograms unless a test says otherwise. Two decimals for unit prices turn a fee
 * of 100 for 3 packages into 33.33 each, and two for money turn 31.25 × 0.5 = 15.625 into 15.63.
 */
const charges = (weightUnitIsTon = false): CargoCharges =>
  new CargoCharges({ weightUnitIsTon, numberPrecision: 3, monetaryPrecision: 2, unitPricePrecision: 2 });

/**
 * One entry of the user. The value is unknown because the cases enter numbers, texts such as '4',
 * and null or an empty text for a field that was emptied.
 */
type Change = [field: string, value: unknown];
/**
 * Plays the changes one by one, each as an entry with a single field. The steps are kept newest
 * first, starting with an empty entry beside the stored line, and enter() gets the steps before
 * the new one is added to them. The whole history is needed: after a unit price of 1.2 and then a
 * fee of 420, the line holds null as its unit price, yet deleting the 420 has to bring the 1.2
 * back. Without changes the given line is returned as it is.
 */
const apply = (changes: Change[], line: CargoValues = {}, rules = charges()): CargoValues =>
  changes
    .map(([field, value]) => ({ [field]: value }))
    .reduce<CargoStep[]>(
      (steps, entry) => [{ entry, line: rules.enter(steps, entry) }, ...steps],
      [{ entry: {}, line }],
    )[0].line;

// The order of the changes is part of each case. A fee of 3000 for 12345 kg gives a unit price of
// 0.243…, rounded to 0.24, and the fee itself stays 3000. Only a later weight of 12000 works from
// the rounded price and makes the fee 2880. A fee entered while there is no amount is a lump sum:
// 100 stays 100 when 8 packages arrive, while a second fee with a unit price of 2 becomes 16, so
// the total is 116, or 14.5 a package.
describe('charges of a cargo line', () => {
  // Each case holds a name, the stored line, the changes and the expected fields. In the expected
  // fields null and undefined differ: null is a field that was emptied, undefined one that must
  // hold nothing at all. With 2 packages a unit price of 5 makes a fee of 10; emptying the price
  // leaves it null, and the fee it had made becomes undefined. A fee of 420 stored before the
  // price is different: at 1.2 for 300 kg it turns into 360, and it returns to 420 once the price
  // is emptied.
  const cases: [string, CargoValues, Change[], CargoValues][] = [
    [
      'a unit price, then the packages',
      { chargeUnit: packages },
      [
        ['fee1UnitPrice', 5],
        ['numberOfPackage', 10],
      ],
      { chargeAmount: 10, fee1: 50, feeAmount: 50, feeAmountUnitPrice: 5 },
    ],
    [
      'a unit price without packages',
      { chargeUnit: packages },
      [['fee1UnitPrice', 5]],
      { fee1: 0, feeAmount: 0, feeAmountUnitPrice: 5 },
    ],
    [
      'a fee gives a rounded unit price and an exact total',
      { chargeUnit: packages, numberOfPackage: 3 },
      [['fee1', 100]],
      { fee1: 100, fee1UnitPrice: 33.33, feeAmount: 100, feeAmountUnitPrice: 33.33 },
    ],
    [
      'an agreed fee, whatever else is corrected',
      { chargeUnit: kilograms, grossWeight: 12345, chargeAmount: 12345, fee1: 3000, fee1UnitPrice: 0.24 },
      [
        ['numberOfPackage', 48],
        ['fee2UnitPrice', 0.1],
        ['volume', 31.5],
      ],
      { fee1: 3000, fee1UnitPrice: 0.24, fee2: 1234.5, feeAmount: 4234.5, feeAmountUnitPrice: 0.34 },
    ],
    [
      'a later weight works from the rounded unit price',
      { chargeUnit: kilograms, grossWeight: 12345 },
      [
        ['fee1', 3000],
        ['grossWeight', 12000],
      ],
      { chargeAmount: 12000, fee1: 2880, fee1UnitPrice: 0.24, feeAmount: 2880 },
    ],
    [
      'a fee that was emptied stays away',
      { chargeUnit: packages, numberOfPackage: 2 },
      [
        ['fee1', 50],
        ['fee2', 30],
        ['fee1', null],
        ['grossWeight', 3],
      ],
      { fee1: null, fee2: 30, feeAmount: 30, feeAmountUnitPrice: 15 },
    ],
    [
      'totals come from unrounded quotients',
      { chargeAmount: 3 },
      [
        ['fee1', 10],
        ['fee2', 10],
      ],
      { fee1UnitPrice: 3.33, fee2UnitPrice: 3.33, feeAmount: 20, feeAmountUnitPrice: 6.67 },
    ],
    [
      'figures as texts',
      { chargeUnit: String(volume), fee1UnitPrice: '2.5' },
      [['volume', '4']],
      { chargeAmount: 4, fee1: 10, feeAmount: 10 },
    ],
    [
      'fees without an amount are lump sums',
      { chargeUnit: trucks },
      [
        ['fee1', 200],
        ['fee2', 30.5],
      ],
      { chargeAmount: undefined, fee1UnitPrice: undefined, feeAmount: 230.5, feeAmountUnitPrice: undefined },
    ],
    [
      'an amount that arrives leaves a lump sum as it is',
      { chargeUnit: packages },
      [
        ['fee1', 100],
        ['fee2UnitPrice', 2],
        ['numberOfPackage', 8],
      ],
      { fee1: 100, fee1UnitPrice: undefined, fee2: 16, feeAmount: 116, feeAmountUnitPrice: 14.5 },
    ],
    [
      'a fee that is entered before there is an amount has no unit price',
      { chargeUnit: packages },
      [
        ['fee1UnitPrice', 2],
        ['fee1', 10],
        ['grossWeight', 3],
        ['fee2UnitPrice', 4],
      ],
      { fee1: 10, fee1UnitPrice: null, feeAmount: 10, feeAmountUnitPrice: 4 },
    ],
    [
      'a stored fee without a unit price stays in the total',
      { chargeUnit: volume, volume: 2, chargeAmount: 2, fee1: 180, feeAmount: 180 },
      [['volume', 2.5]],
      { chargeAmount: 2.5, fee1: 180, fee1UnitPrice: undefined, feeAmount: 180 },
    ],
    [
      'a fee that only a unit price had made goes with it',
      { chargeUnit: packages, numberOfPackage: 2 },
      [
        ['fee1UnitPrice', 5],
        ['fee2UnitPrice', 1],
        ['fee1UnitPrice', null],
      ],
      { fee1: undefined, fee1UnitPrice: null, fee2: 2, feeAmount: 2, feeAmountUnitPrice: 1 },
    ],
    [
      'also when the goods were weighed after it',
      { chargeUnit: kilograms },
      [
        ['fee2UnitPrice', 1.2],
        ['grossWeight', 300],
        ['fee2UnitPrice', null],
        ['fee1UnitPrice', 1.2],
      ],
      { fee1: 360, fee2: undefined, fee2UnitPrice: null, feeAmount: 360 },
    ],
    [
      'or the zero beside it was deleted, or what was typed there',
      { chargeUnit: kilograms },
      [
        ['fee1UnitPrice', 1.2],
        ['fee1', null],
        ['fee2UnitPrice', 1.2],
        ['fee2', 5],
        ['volume', 2],
        ['fee2', null],
        ['grossWeight', 300],
        ['fee1UnitPrice', null],
        ['fee2UnitPrice', null],
      ],
      { fee1: undefined, fee2: null, feeAmount: 0 },
    ],
    [
      'or once the line with it was stored',
      { chargeUnit: kilograms, fee1UnitPrice: 1.2 },
      [
        ['grossWeight', 300],
        ['fee1UnitPrice', null],
      ],
      { fee1: undefined, fee1UnitPrice: null, feeAmount: 0 },
    ],
    [
      'but not a lump sum that was stored or entered before it',
      { chargeUnit: kilograms, fee1: 420, feeAmount: 420 },
      [
        ['fee2', 80],
        ['fee1UnitPrice', 1.2],
        ['fee2UnitPrice', 1.2],
        ['grossWeight', 300],
        ['fee2UnitPrice', 2],
        ['fee1UnitPrice', null],
        ['fee2UnitPrice', null],
      ],
      { fee1: 420, fee2: 80, feeAmount: 500 },
    ],
    [
      'nor what a stored unit price makes of another weight',
      { chargeUnit: kilograms, grossWeight: 300, chargeAmount: 300, fee1: 420, fee1UnitPrice: 1.4, feeAmount: 420 },
      [
        ['fee1UnitPrice', 12],
        ['grossWeight', 400],
        ['fee1UnitPrice', null],
      ],
      { fee1: 560, fee1UnitPrice: null, feeAmount: 560 },
    ],
    [
      'also when a stored lump sum beside that was deleted',
      { chargeUnit: kilograms, fee1: 50, fee1UnitPrice: 0.24, feeAmount: 50 },
      [
        ['fee1', null],
        ['grossWeight', 12000],
        ['fee1UnitPrice', null],
      ],
      { fee1: 2880, fee1UnitPrice: null, feeAmount: 2880 },
    ],
    [
      'or the stored fee, when that price was one for trucks',
      { chargeUnit: trucks, chargeAmount: 2, fee1: 600, fee1UnitPrice: 300, feeAmount: 600 },
      [
        ['fee1UnitPrice', 1.2],
        ['chargeUnit', kilograms],
        ['grossWeight', 400],
        ['fee1UnitPrice', null],
      ],
      { fee1: 600, fee1UnitPrice: null, feeAmount: 600 },
    ],
    [
      'or what the stored price makes of the last amount of its own unit',
      { chargeUnit: kilograms, grossWeight: 12345, chargeAmount: 12345, fee1: 2962.8, fee1UnitPrice: 0.24 },
      [
        ['grossWeight', 300],
        ['fee1UnitPrice', 1.2],
        ['chargeUnit', tons],
        ['fee1UnitPrice', null],
      ],
      { fee1: 72, fee1UnitPrice: null, feeAmount: 72 },
    ],
    [
      'nor a stored fee that was agreed on',
      { chargeUnit: kilograms, grossWeight: 12345, chargeAmount: 12345, fee1: 3000, fee1UnitPrice: 0.24 },
      [
        ['fee1UnitPrice', 0.3],
        ['grossWeight', 12000],
        ['grossWeight', 12345],
        ['fee1UnitPrice', null],
      ],
      { fee1: 3000, fee1UnitPrice: null, feeAmount: 3000 },
    ],
    [
      'nor one that has lost its own unit price before',
      { chargeUnit: kilograms, grossWeight: 300, chargeAmount: 300, fee1: 420, fee1UnitPrice: 1.4, feeAmount: 420 },
      [
        ['fee1UnitPrice', null],
        ['fee1UnitPrice', 12],
        ['grossWeight', 400],
        ['fee1UnitPrice', null],
      ],
      { fee1: 420, fee1UnitPrice: null, feeAmount: 420 },
    ],
    [
      'a price that was typed into the wrong row first',
      { chargeUnit: kilograms, grossWeight: 12345, chargeAmount: 12345 },
      [
        ['fee1UnitPrice', 0.24],
        ['fee1UnitPrice', null],
        ['fee2UnitPrice', 0.24],
      ],
      { fee2: 2962.8, feeAmount: 2962.8 },
    ],
    [
      'a lump sum, through a weight that was a slip',
      { chargeUnit: kilograms },
      [
        ['fee1', 3000],
        ['grossWeight', 12345],
        ['grossWeight', null],
      ],
      { fee1: 3000, feeAmount: 3000 },
    ],
    [
      'a stored fee beside its unit price, once the goods are weighed',
      { chargeUnit: kilograms, fee1: 50, fee1UnitPrice: 0.24, feeAmount: 50 },
      [['grossWeight', 12345]],
      { fee1: 2962.8, fee1UnitPrice: 0.24, feeAmount: 2962.8 },
    ],
    [
      'a total that was agreed on, until a fee changes',
      { chargeUnit: volume, volume: 7, chargeAmount: 7, fee1: 217, fee1UnitPrice: 31, feeAmount: 200 },
      [['grossWeight', 850]],
      { fee1: 217, feeAmount: 200 },
    ],
    [
      'a total that was agreed on, beside a zero that is emptied',
      { chargeUnit: trucks, fee1: 217, fee2: 0, feeAmount: 200 },
      [['fee2', null]],
      { fee2: null, feeAmount: 200 },
    ],
    [
      'a lump sum, agreed on after a unit price, once the goods are weighed',
      { chargeUnit: kilograms },
      [
        ['fee1UnitPrice', 1.2],
        ['fee1', 420],
        ['grossWeight', 300],
      ],
      { fee1: 420, fee1UnitPrice: null, feeAmount: 420 },
    ],
    [
      'a unit price that is entered beside an older fee',
      { chargeUnit: kilograms },
      [
        ['fee1', 420],
        ['fee1UnitPrice', 1.2],
        ['grossWeight', 300],
      ],
      { fee1: 360, fee1UnitPrice: 1.2, feeAmount: 360 },
    ],
    [
      'a unit price, back once the lump sum after it was deleted',
      { chargeUnit: kilograms },
      [
        ['fee1UnitPrice', 1.2],
        ['fee1', 420],
        ['fee1', null],
        ['grossWeight', 300],
      ],
      { fee1: 360, fee1UnitPrice: 1.2, feeAmount: 360 },
    ],
    [
      'an amount that goes again',
      { chargeUnit: packages, numberOfPackage: 2 },
      [
        ['fee1', 50],
        ['numberOfPackage', null],
      ],
      { chargeAmount: null, fee1: 0, fee1UnitPrice: 25, feeAmount: 0 },
    ],
    [
      'a unit without a measure leaves the fees alone',
      { chargeUnit: packages, numberOfPackage: 2, chargeAmount: 2, fee1: 9, fee1UnitPrice: 4.5, feeAmount: 9 },
      [
        ['chargeUnit', trucks],
        ['volume', 7],
      ],
      { chargeAmount: 2, fee1: 9, feeAmount: 9 },
    ],
    [
      'a unit that measures nothing keeps the amount of the one before it',
      { chargeUnit: kilograms, grossWeight: 350, chargeAmount: 350, numberOfPackage: 8 },
      [
        ['chargeUnit', packages],
        ['fee1UnitPrice', 50],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 8, fee1: 400, feeAmount: 400 },
    ],
    [
      'also when it had none itself',
      { chargeUnit: trucks, numberOfPackage: 8 },
      [
        ['fee1UnitPrice', 50],
        ['chargeUnit', packages],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 8, fee1: 400, feeAmount: 400 },
    ],
    [
      'and when that was measured anew',
      { chargeUnit: packages, numberOfPackage: 10, chargeAmount: 10, fee1: 500, fee1UnitPrice: 50 },
      [
        ['chargeUnit', trucks],
        ['chargeUnit', packages],
        ['numberOfPackage', 12],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 12, fee1: 600, feeAmount: 600 },
    ],
    [
      'but has its own one back, entered',
      { chargeUnit: trucks, numberOfPackage: 8, fee1UnitPrice: 300 },
      [
        ['chargeAmount', 2],
        ['chargeUnit', packages],
        ['numberOfPackage', 12],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 2, fee1: 600, feeAmount: 600 },
    ],
    [
      'or stored',
      { chargeUnit: trucks, chargeAmount: 2, fee1UnitPrice: 300, fee1: 600, numberOfPackage: 8 },
      [
        ['chargeUnit', packages],
        ['numberOfPackage', 12],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 2, fee1: 600, feeAmount: 600 },
    ],
    [
      'but a wrong one that had none gives way to the one before that',
      { chargeUnit: packages, numberOfPackage: 8, chargeAmount: 8, fee1: 400, fee1UnitPrice: 50 },
      [
        ['chargeUnit', kilograms],
        ['fee2', 30],
        ['chargeUnit', trucks],
      ],
      { chargeAmount: 8, fee1: 400, fee2: 30, feeAmount: 430 },
    ],
    [
      'an amount that was emptied stays so',
      { chargeUnit: packages, numberOfPackage: 8, chargeAmount: 8, fee1: 400, fee1UnitPrice: 50 },
      [
        ['chargeUnit', trucks],
        ['chargeAmount', null],
        ['netWeight', 7],
      ],
      { chargeAmount: null, fee1: 0, feeAmount: 0 },
    ],
    [
      'also beside its measure and a new fee',
      { chargeUnit: packages, numberOfPackage: 8, chargeAmount: 8 },
      [
        ['chargeAmount', null],
        ['fee1', 80],
      ],
      { chargeAmount: null, fee1: 80, fee1UnitPrice: undefined },
    ],
    [
      'one that the server lacks comes with the first fee, not with an empty one',
      { chargeUnit: packages, numberOfPackage: 8 },
      [['fee1', '']],
      { chargeAmount: undefined },
    ],
    [
      'a total that was emptied stays so, until a fee changes',
      { chargeUnit: trucks, fee1: 200, feeAmount: 200 },
      [
        ['feeAmount', null],
        ['volume', 7],
      ],
      { fee1: 200, feeAmount: null },
    ],
    [
      'the unit price of all is none of rounded fees',
      { chargeUnit: volume, volume: 0.5 },
      [['fee1UnitPrice', 31.25]],
      { fee1: 15.63, feeAmountUnitPrice: 31.25 },
    ],
    [
      'nor of lump sums, as long as there is no amount',
      { chargeUnit: volume, fee1: 50 },
      [['fee1UnitPrice', 6]],
      { fee1: 50, feeAmountUnitPrice: 6 },
    ],
    [
      'a total that was entered alone',
      { chargeUnit: packages },
      [
        ['feeAmount', 500],
        ['numberOfPackage', 4],
      ],
      { chargeAmount: 4, feeAmount: 500 },
    ],
    [
      'an amount by hand',
      { chargeUnit: trucks, fee1UnitPrice: 300 },
      [['chargeAmount', 2]],
      { fee1: 600, feeAmount: 600 },
    ],
    [
      'an amount by hand, then a measure of another unit',
      { chargeUnit: packages, numberOfPackage: 3, fee1UnitPrice: 5 },
      [
        ['chargeAmount', 10],
        ['grossWeight', 2],
      ],
      { chargeAmount: 10, fee1: 50, feeAmount: 50 },
    ],
    [
      'a net weight',
      { chargeUnit: packages, numberOfPackage: 2, fee1UnitPrice: 5 },
      [['netWeight', 7]],
      { chargeAmount: undefined, fee1: undefined },
    ],
  ];
  // The name serves as the title of the test. Some names continue the sentence of the case above,
  // such as 'or stored', so the cases have to keep their order to be readable.
  it.each(cases)('%s', (_name, line, changes, expected) => {
    // Only the line after the last change is checked; what an earlier change does shows through
    // its effect on that one.
    const result = apply(changes, line);
    // Fields that a case doesn't list may hold anything. Those expected as undefined are taken out
    // here, because toMatchObject would demand that the property exists.
    expect(result).toMatchObject(
      Object.fromEntries(Object.entries(expected).filter(([, value]) => value !== undefined)),
    );
    // Passes for an absent field as well as for one set to undefined, but not for null. The field
    // name is given as the message, so that a failure tells which one was filled.
    for (const [field, value] of Object.entries(expected))
      if (value === undefined) expect(result[field], field).toBeUndefined();
    // Looks at the unlisted fields too: dividing a fee by an amount that is zero or absent must
    // not leave NaN or Infinity in the line.
    for (const value of Object.values(result)) if (typeof value === 'number') expect(Number.isFinite(value)).toBe(true);
  });

  // A weight is converted only where its unit differs from the charge unit. In tons, 1.2346 gives
  // 1234.6 kilograms; in kilograms, it gives 0.0012346 tons, which three decimals cut to 0.001.
  // Where both units agree, 1.2346 keeps its four decimals in spite of that precision.
  it.each([
    [packages, true, 12],
    [tons, true, 1.2346],
    [tons, false, 0.001],
    [volume, true, 3.5],
    [kilograms, true, 1234.6],
    [kilograms, false, 1.2346],
  ])('unit %i with weights in tons: %s', (chargeUnit, inTons, chargeAmount) => {
    // The three measures differ, so an amount taken from the wrong field can't pass by chance.
    const line = { numberOfPackage: 12, grossWeight: 1.2346, volume: 3.5 };
    // Choosing the unit is the only change, and it alone has to fill the amount. toBe compares
    // exactly, so a floating-point remainder in 1234.6 would fail.
    expect(apply([['chargeUnit', chargeUnit]], line, charges(inTons))['chargeAmount']).toBe(chargeAmount);
  });

  // NaN as a precision must mean no rounding, and must not spread into the figures.
  it('adds no digits where the tenant has no precision', () => {
    const settings = { weightUnitIsTon: false, numberPrecision: NaN, monetaryPrecision: NaN, unitPricePrecision: NaN };
    const line = apply([['grossWeight', 1001]], { chargeUnit: tons, fee1UnitPrice: 2 }, new CargoCharges(settings));
    // 1001 kg are 1.001 tons, and at a price of 2 they cost 2.002. With two decimals for money the
    // fee would be 2.
    expect(line).toMatchObject({ chargeAmount: 1.001, fee1: 2.002, feeAmount: 2.002 });
  });

  // The sums aren't cut to the precision of money: 1.005 keeps its third decimal although the
  // rules here round fees to two.
  it('sums up what is a number, with all its digits', () => {
    // A number written as text counts, while 'x', null and an absent field add nothing to the sum.
    const lines = [{ feeAmount: 31.88, volume: '1.005' }, { feeAmount: 45.05, volume: 'x' }, { feeAmount: null }];
    // 31.88 and 45.05 have to make exactly 76.93, without a floating-point remainder. No line has
    // a fee1, and its sum is still 0 instead of being left out.
    const sums = { feeAmount: 76.93, volume: 1.005, fee1: 0 };
    // The expected sums also name the fields to add up, so a new field is tested by adding it
    // there.
    expect(charges().sumUp(lines, Object.keys(sums))).toEqual(sums);
  });
});
