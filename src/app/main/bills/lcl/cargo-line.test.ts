import { CreateOrUpdateCargoDto } from '@api/waybills/cargo-edit-records';
import { ChargeUnitEnum } from '@api/waybills/enums';
import { isAlike } from '@kiv/form/values';
import { CargoCharges, type CargoValues } from './cargo-charges';
import { CargoLine } from './cargo-line';

const { ChargeUnit1: packages, ChargeUnit4: kilograms, ChargeUnit5: trucks } = ChargeUnitEnum;
const charges = new CargoCharges({
  weightUnitIsTon: false,
  numberPrecision: 2,
  monetaryPrecision: 2,
  unitPricePrecision: 4,
});

const agreed = { fee1: 3000, fee1UnitPrice: 0.24, feeAmount: 3000, feeAmountUnitPrice: 0.24 };
const lines: [string, Partial<CreateOrUpdateCargoDto>][] = [
  ['a new one', { chargeUnit: packages }],
  ['an agreed fee', { id: 1, chargeUnit: kilograms, grossWeight: 12345, chargeAmount: 12345, ...agreed }],
  ['a lump sum', { id: 1, chargeUnit: kilograms, fee1: 3000, feeAmount: 3000 }],
  ['an agreed total', { id: 1, chargeUnit: trucks, chargeAmount: 2, ...agreed, feeAmount: 2800 }],
];
const entries = Object.entries({
  numberOfPackage: [8, null],
  grossWeight: [12000, null],
  chargeUnit: [packages, kilograms, trucks],
  chargeAmount: [20],
  fee1UnitPrice: [0.3, null],
  fee1: [100, null],
  fee2UnitPrice: [2],
  feeAmount: [90],
}).flatMap(([field, values]) => values.map((value) => ({ [field]: value })));

// After any two entries anything is entered and taken back. In between another row is filled, and somebody else fills one.
it.each(lines)('a slip in a cargo line leaves no trace: %s', (_name, stored) => {
  const remark = { remark: '易碎' };
  const fill = (...steps: readonly CargoValues[]): CargoValues => {
    const line = new CargoLine(new CreateOrUpdateCargoDto(stored), charges);
    for (const step of steps) {
      line.form.enter(step);
      line.takeEntries();
      if (step === remark && line.isStored) line.renew(new CreateOrUpdateCargoDto({ ...stored, packing: '纸箱' }), 0);
    }
    return line.current;
  };
  const traces: string[] = [];
  for (const first of entries)
    for (const second of entries) {
      const before = fill(first, second, remark);
      for (const slip of entries) {
        const [field] = Object.keys(slip);
        // A unit that measures nothing and had no amount keeps that of the wrong one.
        if (field === 'chargeUnit' && before[field] === trucks && !before['chargeAmount']) continue;
        const after = fill(first, second, slip, remark, { [field]: before[field] });
        const changed = Object.keys(after).filter((one) => !isAlike(after[one], before[one]));
        if (changed.length) traces.push([first, second, slip, changed].map((one) => JSON.stringify(one)).join());
      }
    }
  expect(traces).toEqual([]);
});
